#include "features/itemdetail/older/ItemDetailUIContainer.h"

#include "core/Jobs.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/older/EquipStatUIContainer.h"
#include "features/inventory/older/InvenUIContainer.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "ui/Helpers.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/Offers.h"

namespace {
bool equips(const _TextData_ItemInfo_New& row) { return row.iItem_EquipType == int(enum_Item_EquipType::Equip); }

// What he wears in its place, where it would suit him.
uint64_t rivalOf(const GameMain::Owned& item) {
  const bool compares = equips(*item.row) && !GameMain::IsEquiped(item.item->unique, false) &&
                        GameMain::CheckJobBit_New(item.row->iItem_Job);
  const uint64_t worn = compares ? GameMain::CheckEquipItem(ItemEquipPos_New(item.row->iItem_EquipLoc)) : 0;
  return GameMain::owned(worn) ? worn : 0;
}
}  // namespace

void ItemDetailUIContainer::ItemDetailOpen(uint64_t keyUnique, bool bEquipOpen) {
  const GameMain::Owned item = GameMain::owned(keyUnique);
  if (!item) return Log::error("ItemDetailOpen Error : 없는 아이템을 열었다?..");
  const bool closedPane =
      activeSelf() && ItemUnique == keyUnique && CompareEquipUnique != 0 && !CompareContainer->activeSelf();
  if (!activeSelf()) Open();
  bEquip = bEquipOpen;
  if (std::exchange(ItemUnique, keyUnique) != keyUnique) {
    bSetInfo = false;
    readFromTop(*this);
  }
  ItemIcon->SetItemIcon(keyUnique);
  older::nameItem(Text_Name, item);
  CompareEquipUnique = rivalOf(item);
  Button_Compare.shown(CompareEquipUnique != 0);
  compare(CompareEquipUnique != 0 && !closedPane);
  BaseScreenUI::SetMainPotionState(keyUnique);  // its place on the main screen is marked
  Button_Regist.shown(item.row->CheckCanPotionRegist());
  SetInfoBtn(item);
  showButtons(item);
  offerSlots(BaseScreenUI::offersItem() && item.row->iItem_EquipType != int(enum_Item_EquipType::ETC));
}
// The bag and this window lie over the main screen's slots.
void ItemDetailUIContainer::offerSlots(bool offers) {
  constexpr float margin = 20, gap = 8;
  QuickSlots->setActive(offers);
  QuickSlots->go(QuickSlots->page());
  SceneObject& panel = Window.object();
  const float below = offers ? QuickSlots->object().height() + gap : 0;
  panel.setOffsets({panel.offsetMin().x, margin + below}, panel.offsetMax());
}

void ItemDetailUIContainer::onFrame() {
  if (QuickSlots->activeSelf() && !BaseScreenUI::offersItem()) Close();  // it lies there now
}

void ItemDetailUIContainer::ItemExplain(const GameMain::Owned& item) { Text_TopExplain = older::explainItem(item); }
void ItemDetailUIContainer::SetInfoBtn(const GameMain::Owned& item) {
  Button_SetInfo.shown(item.row->iItem_SetInfoID != 0);
  Button_SetInfo.look(bSetInfo ? "choice.on" : "button.plain");
  Text_SetInfo = "세트효과";
  bSetInfo ? void(Text_TopExplain = older::explainSet(*item.row)) : ItemExplain(item);
}
void ItemDetailUIContainer::ClickSetInfo() {
  const GameMain::Owned item = GameMain::owned(ItemUnique);
  if (!item) return;
  bSetInfo = item.row->iItem_SetInfoID != 0 && !bSetInfo;
  SetInfoBtn(item);
  readFromTop(*this);
}

void CompareContainer::Close() { above<ItemDetailUIContainer>(*this).CompareClose(); }
void ItemDetailUIContainer::compare(bool on) {
  on = on && GameMain::inventoryItems_New.contains(CompareEquipUnique);
  Button_Compare.look(on ? "choice.on" : "button.plain");
  on ? CompareContainer->DetailOpen_Inven(CompareEquipUnique) : CompareContainer->hide();
}

void ItemDetailUIContainer::OnItemsChanged() {
  const bool takenOff = bEquip && !GameMain::IsEquiped(ItemUnique, false);
  takenOff || !GameMain::inventoryItems_New.contains(ItemUnique) ? Close() : ItemDetailUpdate();
}
void ItemDetailUIContainer::Close() {
  if (activeSelf()) {
    if (auto* bag = older::shown<InvenUIContainer>()) bag->DeSelect();
    if (auto* worn = older::shown<EquipStatUIContainer>()) worn->EquipContainer->DeSelect();
    BaseScreenUI::SetMainPotionState(0);
  }
  UICon::Close();
}
