#pragma once
#include "core/ItemLiveData.h"
#include "engine/Precompiled.h"

enum class ItemEquipPos_New : int;
enum class ItemEquipPos : int;
using EquipedItems = OrderedMap<uint64_t, ItemEquipPos_New>;
using EquipedItems_Old = OrderedMap<uint64_t, ItemEquipPos>;

// What the player owns and wears. Items are kept by their unique number.
namespace GameMain {
// Sorting puts the items into a new order: look an item up again afterwards.
extern State<OrderedMap<uint64_t, ItemLiveData_New>> InventoryItems_New, inventoryItems_New;
extern State<OrderedMap<uint64_t, ItemLiveData_New>> WarehouseItems_New, warehouseItems_New;
extern State<OrderedMap<uint64_t, ItemLiveData>> InventoryItems, inventoryItems;  // of the older screens
extern State<OrderedMap<uint64_t, ItemLiveData>> WarehouseItems, warehouseItems;
extern State<std::vector<int>> TradeFavorite, tradeFavorite;  // marked in the player exchange

extern State<OrderedMap<int, EquipedItems>> EquipedSet_New, equipedSet_New;  // by preset
extern State<OrderedMap<int, EquipedItems_Old>> EquipedSet, equipedSet;      // of the older screens
extern State<EquipedItems> EquipedItem, equipedItem;                         // in the preset that is worn
extern State<int> ApplyingItemSet, applyingItemSet;                          // its number
extern State<std::array<int, 6>> EquipAndFortunePresetDatas, equipAndFortunePresetData;

extern State<int> MainHpIndex, mainHpIndex, MainMpIndex, mainMpIndex;  // the potions on the HUD
// The last draw, to be offered again.
extern State<int> iSaveSummonIndex, isaveSummonindex;
extern State<uint64_t> iSaveSummonUnique, isaveSummonUnique;
extern State<OrderedMap<int, int>> Dic_NpcShopInfo_Limit, dic_NpcShopInfo_Limit;  // purchases left

int GetItemInvenCnt(int itemIndex, bool bCheckLock);  // of all stacks; locked ones are left out if `bCheckLock`
int GetMainItemInvenCnt_AmountItem(int iIndex);       // of the first stack
}  // namespace GameMain
