#include "features/upgrade/older/UpgradeInvenListItem.h"

#include "engine/ui/Layouts.h"
#include "engine/ui/Taps.h"
#include "features/inventory/older/ItemIcon.h"
#include "features/upgrade/older/ItemMultiUpgradeUIContainer.h"

void UpgradeInvenListItem::onAttached() {
  object().onCanvas = true;
  Layouts::build(layoutName(), object());
  object().descendant("ItemIcon")->need<::ItemIcon>();
  ListItem_Upgrade::onAttached();
}
void UpgradeInvenListItem::SetItem(const ItemLiveData_New* item) {
  ListItem_Upgrade::SetItem(item);
  static_cast<::ItemIcon&>(*ItemIcon).SetItemIcon(item, ::ItemIcon::Nothing, false);
}
void UpgradeInvenListItem::SelectCheck(DataAction dataAction) {
  ActiveCheck(dataAction == DataAction::Select || dataAction == DataAction::FirstSelect);
  Blur(dataAction == DataAction::SelectDisable);
}
void UpgradeInvenListItem::StateChange(State_Type state, float delayTime, float effectTime, float standTime) {
  const auto tenths = [](float time) { return std::ceil(time * 10 - 0.001f) / 10; };
  ListItem_Upgrade::StateChange(state, tenths(delayTime), tenths(effectTime), tenths(standTime));
}
void UpgradeInvenListItem::ClickListItem() {
  if (unique()) above<ItemMultiUpgradeUIContainer>(*this).EquipItemSelect(unique());
  Taps::comesUp(object());  // who taps twice by habit doesn't take it out again
}

void TargetUpgradeLevel::HideCheck(int highest, int safeLevel) {
  const bool open = level > highest;
  levelText = fmt::format("+{}", level);
  UIManager::SetTextColor(open && level <= safeLevel ? enum_TextColor::Green : enum_TextColor::White, levelText);
  noneImageButton.touchable(open);
  hideImage.shown(!open);
}
void TargetUpgradeLevel::SelectLevel() {
  above<ItemMultiUpgradeUIContainer>(*this).TargetLevelSelected(selectImage.shown() ? 0 : level);
}
