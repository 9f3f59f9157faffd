#include "features/upgrade/rows/ListItem_Upgrade.h"

#include "core/Texts.h"
#include "features/upgrade/UICon_Upgrade.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
constexpr Color red{1, 0, 0, 1}, green{0, 1, 0, 1};
struct Telling {
  const char* text;
  float size;
  Color color;
};
const Telling& tellingOf(State_Type state) {
  static const Telling all[] = {{"UI.ListItem.Upgrade.Destroy", 28, red},  {"UI.ListItem.Upgrade.Down.1", 24, red},
                                {"UI.ListItem.Upgrade.Down.2", 24, red},   {"UI.ListItem.Upgrade.Down.3", 24, red},
                                {"UI.ListItem.Upgrade.Reset", 26, red},    {"UI.ListItem.Upgrade.Fail", 28, red},
                                {"UI.ListItem.Upgrade.Success", 28, green}};
  return all[size_t(state)];
}
}  // namespace

void ListItem_Upgrade::SetItem(const ItemLiveData_New* item) {
  ItemIcon->SetItemIcon(item, enum_ItemIcon_Type::Equip);
  DataKey = int64_t(unique());
}

void ListItem_Upgrade::ClickListItem() {
  if (ItemIcon->LiveData && ItemIcon->LiveData->itemLock != ItemLock::Lock)
    above<UICon_Upgrade>(*this).ClickListItem(object());
}
void ListItem_Upgrade::Click_UpgradeProbButton() {
  if (ItemIcon->LiveData)
    UIManager::Confirm_UpgradeProb(*ItemIcon->LiveData, above<UICon_Upgrade>(*this).tab().stone());
}

void ListItem_Upgrade::StateChange(State_Type state, float delayTime, float effectTime, float standTime) {
  constexpr float gone = 0.1f;
  StopEffect();
  telling_ = start(tell(state, delayTime, effectTime + (state == State_Type::Destory ? gone : standTime)));
}
Routine ListItem_Upgrade::tell(State_Type state, float delay, float lasts) {
  if (delay > 0) co_await seconds(delay);
  const Telling& how = tellingOf(state);
  txt_State = tr(how.text);
  txt_State.fontSize(how.size);
  txt_State.textColor(how.color);
  txt_State.show();
  Widget& effect = state == State_Type::Destory   ? Effect_Destroy
                   : state == State_Type::Success ? Effect_Up
                                                  : Effect_Fail;
  effect.show();
  co_await seconds(lasts);
  effect.hide();
  txt_State.hide();
  if (state == State_Type::Destory) SetItem(nullptr);
}
void ListItem_Upgrade::StopEffect() {
  telling_.stop();
  for (Widget* part : {&Effect_Fail, &Effect_Destroy, &Effect_Up, &txt_State}) part->hide();
}
void ListItem_Upgrade::ItemInit() {
  StopEffect();
  SetItem(nullptr);
}
