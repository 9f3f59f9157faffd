#include "features/crafting/older/ItemMakeDetailView.h"

#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/Helpers.h"

namespace {
// A ring's row names one of the two fingers; so does a bracelet's.
bool goesThere(ItemEquipPos_New ofItem, ItemEquipPos_New worn) {
  using enum ItemEquipPos_New;
  const auto both = [&](ItemEquipPos_New one, ItemEquipPos_New other) { return ofItem == one && worn == other; };
  return ofItem == worn || both(ITEM_POS_NOMAL_BRACELET, ITEM_POS_CASH_BRACELET) ||
         both(ITEM_POS_NOMAL_RING, ITEM_POS_CASH_RING);
}
uint64_t wornInPlaceOf(const _TextData_ItemInfo_New& item) {
  if (item.iItem_EquipType != int(enum_Item_EquipType::Equip)) return 0;
  for (const auto& [unique, place] : GameMain::equipedItem)
    if (goesThere(ItemEquipPos_New(item.iItem_EquipLoc), place)) return unique;
  return 0;
}
}  // namespace

void ItemMakeDetailView::MadeItem::Close() { above<ItemMakeDetailView>(*this).Close(); }

void ItemMakeDetailView::Open(int idx) {
  const auto* item = items().find(idx);
  if (!item) return;
  Open();
  MakeItemDetailUIContainer->DetailOpen(idx);
  EquipItemDetailUIContainer->hide();
  compareUid = wornInPlaceOf(*item);
  Button_Type1_Compare.shown(bool(GameMain::owned(compareUid)));
}
void ItemMakeDetailView::Compare() {
  const GameMain::Owned worn = GameMain::owned(compareUid);
  worn ? EquipItemDetailUIContainer->DetailOpen(worn.item->index) : EquipItemDetailUIContainer->hide();
}
