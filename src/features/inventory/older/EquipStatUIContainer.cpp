#include "features/inventory/older/EquipStatUIContainer.h"

#include "core/PlayData.h"
#include "features/inventory/Equipment.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "ui/framework/OlderWindows.h"

void EquipContainer::onBuilt() {
  UICon_EquipMent::onBuilt();
  for (Widget& tab : TextMainTab) tab.hide();  // the window around it has its own, and its own way out
  _Obj_CloseBtn.hide();
  object().descendant("Sets")->hide();  // and buttons for these, too
  older::stand(*Buttons, {1, 0.5f}, {-150, 0});
  Buttons->show();
}
void EquipContainer::EquipOpen() {
  show();
  DeSelect();
  UpdateInfo(true);
  SetSipne();
  Buttons->Text_KillCnt = "처치 : " + grouped(PlayData::KillCnt);
}
void EquipContainer::DeSelect() {
  SelectUnique = 0;
  SetSelectIcon(ItemEquipPos_New::ITEM_POS_MAX);
}
void EquipButtons::SetClick(int set) {
  if (set + 1 != GameMain::applyingItemSet) NetworkProcess::SendEquipSetChange(set + 1);
}
// The first tap tells about it, the second one takes it off.
void EquipContainer::ClickListItem(SceneObject& slot) {
  const uint64_t unique = slot.get<ListItem_Item_S>()->UlDataKey;
  const ItemEquipPos_New* place = GameMain::equipedItem.find(unique);
  if (!place) return;
  if (unique == SelectUnique) {
    DeSelect();
    return NetworkProcess::SendDequip_New(unique);
  }
  if (auto* bag = older::shown<InvenUIContainer>()) bag->DeSelect();
  older::window<ItemDetailUIContainer>().ItemDetailOpen(unique, true);
  SelectUnique = unique;
  SetSelectIcon(*place);
}

void EquipStatUIContainer::page(int tab) {
  constexpr int stats = 2;
  lightTab({&Text_OpenEquip, &Text_OpenAccessories, &Text_OpenStat}, tab);
  EquipContainer->setActive(tab != stats);
  StatContainer->setActive(tab == stats);
  if (tab == stats) return StatContainer->StatOpen();
  EquipContainer->EquipOpen();
  EquipContainer->SetTab(tab);
}
void EquipStatUIContainer::Close() {
  if (auto* detail = older::shown<ItemDetailUIContainer>(); detail && EquipContainer->SelectUnique) detail->Close();
  UICon::Close();
}
