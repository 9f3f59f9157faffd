#include "features/inventory/older/EquipStatUIContainer.h"

#include "core/PlayData.h"
#include "features/inventory/older/OlderCells.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "ui/framework/OlderWindows.h"

void EquipStatUIContainer::fill() {
  SetTabBtn(false);
  OpenEquip();
}
void EquipStatUIContainer::onFrame() {  // a new level brings points
  if (!StatContainer->activeSelf()) Image_Badge_StatTab.shown(PlayData::_Stat.BonusStatPoint > 0);
}
void EquipStatUIContainer::SetTabBtn(bool bMape) {
  Text_Mape.shown(bMape);
  for (Widget* name : {&Text_OpenEquip, &Text_OpenAccessories, &Text_OpenStat}) name->shown(!bMape);
}
void EquipStatUIContainer::light(int tab) {
  lightTab({&Text_OpenEquip, &Text_OpenAccessories, &Text_OpenStat}, Image_Tab, tab);
}
void EquipStatUIContainer::page(int tab) {
  light(tab);
  StatContainer->DetailClose();
  StatContainer->object().hide();
  EquipContainer->CurrentTab = tab;
  EquipContainer->object().show();
  EquipContainer->EquipOpen();
}
void EquipStatUIContainer::OpenStat() {
  constexpr int stats = 2;
  SetTabBtn(false);
  light(stats);
  EquipContainer->object().hide();
  StatContainer->object().show();
  StatContainer->StatOpen();
  if (auto* const item = older::shown<ItemDetailUIContainer>()) item->Close();  // it would cover what they come to
}

void EquipStatUIContainer::OnItemsChanged() {
  if (EquipContainer->activeSelf()) EquipContainer->EquipUpdate();
}
void EquipStatUIContainer::leave() {
  EquipContainer->activeSelf() && EquipContainer->Page_Mape.shown() ? fill() : Close();
}
void EquipStatUIContainer::Close() {
  if (auto* detail = older::shown<ItemDetailUIContainer>(); detail && detail->ofEquipment()) detail->Close();
  UICon::Close();
}
