#include "features/inventory/older/WarehouseListItem.h"

#include "core/Items.h"
#include "features/inventory/older/WarehouseUIContainer.h"
#include "features/itemdetail/older/ItemExplain.h"
#include "ui/Helpers.h"

void WarehouseListItem::SetListItem(const ItemLiveData_New* item, bool bInActive) {
  KeyUnique = item ? item->unique : 0;
  Image_InActive.shown(item && bInActive);
  if (!item) return ItemIcon->Init();
  ItemIcon->SetItemIcon(item, ItemIcon::Nothing, false);
  older::nameItem(Text_Name, GameMain::owned(KeyUnique, GameMain::warehouseItems_New));
  Text_Coin = grouped(fee);
}
void WarehouseListItem::ClickListItem() {
  if (!Image_InActive.shown() && GameMain::warehouseItems_New.contains(KeyUnique))
    above<WarehouseUIContainer>(*this).ClickWarehouseItem(*this);
}
void WarehouseListItem::ClickInfo() { above<WarehouseUIContainer>(*this).WarehouseDetailUIContainerOpen(KeyUnique); }
