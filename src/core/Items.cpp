#include "core/Items.h"

#include "data/items/TextData_ItemInfo.h"

State<OrderedMap<uint64_t, ItemLiveData_New>> GameMain::InventoryItems_New = fresh,
                                              GameMain::inventoryItems_New = InventoryItems_New;
State<OrderedMap<uint64_t, ItemLiveData_New>> GameMain::WarehouseItems_New = fresh,
                                              GameMain::warehouseItems_New = WarehouseItems_New;
State<OrderedMap<uint64_t, ItemLiveData>> GameMain::InventoryItems = fresh, GameMain::inventoryItems = InventoryItems;
State<OrderedMap<uint64_t, ItemLiveData>> GameMain::WarehouseItems = fresh, GameMain::warehouseItems = WarehouseItems;
State<std::vector<int>> GameMain::TradeFavorite = fresh, GameMain::tradeFavorite = TradeFavorite;
State<OrderedMap<int, EquipedItems>> GameMain::EquipedSet_New = fresh, GameMain::equipedSet_New = EquipedSet_New;
State<OrderedMap<int, EquipedItems_Old>> GameMain::EquipedSet = fresh, GameMain::equipedSet = EquipedSet;
State<EquipedItems> GameMain::EquipedItem = fresh, GameMain::equipedItem = EquipedItem;
State<int> GameMain::ApplyingItemSet = fresh, GameMain::applyingItemSet = ApplyingItemSet;
State<std::array<int, 6>> GameMain::EquipAndFortunePresetDatas = fresh,
                          GameMain::equipAndFortunePresetData = EquipAndFortunePresetDatas;
State<int> GameMain::MainHpIndex = fresh, GameMain::mainHpIndex = MainHpIndex, GameMain::MainMpIndex = fresh,
           GameMain::mainMpIndex = MainMpIndex;
State<int> GameMain::iSaveSummonIndex = fresh, GameMain::isaveSummonindex = iSaveSummonIndex;
State<uint64_t> GameMain::iSaveSummonUnique = fresh, GameMain::isaveSummonUnique = iSaveSummonUnique;
State<OrderedMap<int, int>> GameMain::Dic_NpcShopInfo_Limit = fresh,
                            GameMain::dic_NpcShopInfo_Limit = Dic_NpcShopInfo_Limit;

int GameMain::GetItemInvenCnt(int itemIndex, bool bCheckLock) {
  if (!TextDataHolder::GetTextData_ItemInfo().find(itemIndex)) return 0;
  int count = 0;
  for (const auto& [unique, item] : InventoryItems_New)
    if (item.index == itemIndex && !(bCheckLock && item.itemLock != ItemLock::UnLock)) count += item.qtx;
  return count;
}

int GameMain::GetMainItemInvenCnt_AmountItem(int iIndex) {
  if (!TextDataHolder::GetTextData_ItemInfo().find(iIndex)) return 0;
  for (const auto& [unique, item] : InventoryItems_New)
    if (item.index == iIndex) return item.qtx;
  return 0;
}
