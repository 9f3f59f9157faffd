#include "features/itemdetail/older/WarehouseDetailUIContainer.h"

#include "features/itemdetail/older/ItemExplain.h"

void WarehouseDetailUIContainer::DetailOpen(uint64_t keyUnique) {
  const GameMain::Owned item = GameMain::owned(keyUnique, GameMain::warehouseItems_New);
  if (!item) return Log::error("WarehouseDetailUIOpen Error : 없는아이템..");
  older::nameItem(Text_Name, item);
  Text_TopExplain = older::explainKind(*item.row);
  Text_BotExplain_Stats = "";
  Text_BotExplain_Etc = older::explainWorth(item);
  show();
}
