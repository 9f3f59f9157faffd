#include "features/itemdetail/older/InnerDetailUIContainer.h"

#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "ui/Helpers.h"

void InnerDetailUIContainer::DetailOpen(int index) {
  if (const auto* row = items().find(index)) SetDetail(*row, nullptr);
}
void InnerDetailUIContainer::DetailOpen_Inven(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  item ? SetDetail(*item.row, item.item) : Log::error("InventoryItems Error : 없는아이템..");
}
void InnerDetailUIContainer::DetailOpen_Warehouse(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique, GameMain::warehouseItems_New);
  item ? SetDetail(*item.row, item.item) : Log::error("WarehouseDetailUIOpen Error : 없는아이템..");
}

void InnerDetailUIContainer::SetDetail(const _TextData_ItemInfo_New& row, const ItemLiveData_New* item) {
  if (item)
    ItemIcon->SetItemIcon(item, ItemIcon::Nothing, false);
  else
    ItemIcon->SetItemIcon(row.iItem_Index, 0, true);
  older::nameItem(Text_Name, {item, &row});
  Text_TopExplain = older::explainItem({item, &row});
  show();
  readFromTop(*this);
}
