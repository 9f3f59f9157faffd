#include "features/inventory/older/EquipContainer.h"

#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Portraits.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/Equipment.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/itemdetail/older/ItemDetailUIContainer.h"
#include "features/mapae/Tablets.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"
#include "world/control/PlayerControl.h"

void older::showHero(Widget& place) {
  place.noSprite();  // the layout's stand-in
  const std::string name = UIManager::GetCharSpineName(CharacterType::YOU, GameMain::MyOriginPcIndex);
  for (auto& former : place.object().children()) former->setActive(former->name == name + "(S)");
  UIManager::GetSpine(name, place.object(), 1, true, {});
}

void Button_Equip::ClickSlot() {
  if (GameMain::inventoryItems_New.contains(KeyUnique)) above<EquipContainer>(*this).ClickEquipItem(*this);
}

void EquipContainer::EquipOpen() {
  above<EquipStatUIContainer>(*this).SetTabBtn(CurrentTab == Tablets);
  SetTab(CurrentTab);
  older::showHero(Image_Char);
  DeSelect();
  EquipUpdate();
}
void EquipContainer::EquipUpdate() {
  Text_KillCnt = "처치 : " + grouped(PlayData::KillCnt);
  Text_Elile = "전과 : " + grouped(PlayData::ExConvictCnt);
  const bool first = GameMain::applyingItemSet == 0;
  Button_Set[0].look(first ? "choice.on" : "choice");
  Button_Set[1].look(first ? "choice" : "choice.on");
  for (size_t place = 0; place < Button_Equip.size(); ++place)
    SetEachItemSlot(place, GameMain::CheckEquipItem(ItemEquipPos_New(place)));
  for (size_t slot = 0; slot < tablets; ++slot)
    Icon_Mape[slot].show(cardKind(GachaType::MAPAE), ::tablets::inSlot(slot));
  select(GameMain::IsEquiped(SelectUnique, false) ? SelectUnique : 0);
}
void EquipContainer::SetEachItemSlot(size_t arr, uint64_t unique) {
  const ItemEquipPos_New place{int(arr)};
  const bool big = place == ItemEquipPos_New::ITEM_POS_WEAPON || place == ItemEquipPos_New::ITEM_POS_SUB_WEAPON;
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  Button_Equip[arr].KeyUnique = item ? unique : 0;
  Text_Place[arr].shown(!item);
  if (!item) return Button_Equip[arr].ItemIcon->Init();
  Button_Equip[arr].ItemIcon->SetItemIcon(item, ItemIcon::WornMark, big);
}

void EquipContainer::SetTab(int _Tab) {
  CurrentTab = _Tab;
  Widget* const pages[] = {&Page_01, &Page_02, &Page_Mape};
  if (size_t(_Tab) >= std::size(pages)) return;
  for (int page = Equipment; page <= Tablets; ++page) pages[page]->shown(page == _Tab);
}
void EquipContainer::GoMapeTab() {
  above<EquipStatUIContainer>(*this).SetTabBtn(true);
  SetTab(Tablets);
}
void EquipContainer::ClickMapaeSlot() { UIManager::UIOpen(enum_UICon::UICon_Mapae); }
void EquipContainer::SetClick(int iset) {
  if (iset != GameMain::applyingItemSet) NetworkProcess::SendEquipSetChange(iset);
}

void EquipContainer::select(uint64_t unique) {
  SelectUnique = unique;
  for (auto& place : Button_Equip) place->Image_Selected.shown(unique != 0 && place->KeyUnique == unique);
}
void EquipContainer::ClickEquipItem(class Button_Equip& place) {
  const uint64_t unique = place.KeyUnique;
  if (SelectUnique == unique) {
    if (!GameMain::IsEquiped(unique, false)) return;
    NetworkProcess::SendDequip_New(unique);
    return PlayerControl::LifeActionCancel();
  }
  if (auto* bag = older::shown<InvenUIContainer>()) bag->DeSelect();
  older::window<ItemDetailUIContainer>().ItemDetailOpen(unique, true);
  select(unique);
}
