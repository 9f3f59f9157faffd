#pragma once
#include "core/ItemLiveData.h"
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

struct _TextData_ItemInfo_New;
struct SP_MyCharacterInfo_New;
enum class ItemDetailType : int;

// Where equipment is worn: the table's iItem_EquipLoc, and the place on the equipment screen. A preset has 34 places;
// the others have no name.
NAMED_ENUM(ItemEquipPos_New, int, ITEM_POS_CAP = 0, ITEM_POS_TOP = 1, ITEM_POS_BOTTOM = 2, ITEM_POS_SHOES = 3,
           ITEM_POS_WEAPON = 4, ITEM_POS_SUB_WEAPON = 5, ITEM_POS_NECKLACE = 6, ITEM_POS_NOMAL_BRACELET = 7,
           ITEM_POS_CASH_BRACELET = 8, ITEM_POS_NOMAL_RING = 9, ITEM_POS_CASH_RING = 10, ITEM_POS_BELT = 11,
           ITEM_POS_SHOULDER = 12, ITEM_POS_GLOVE = 13, ITEM_POS_NORIGAE = 14, ITEM_POS_PALTOSHI = 15,
           ITEM_POS_MAX = 34)
enum class ItemEquipPos : int;
using EquipedItems = OrderedMap<uint64_t, ItemEquipPos_New>;
using EquipedItems_Old = OrderedMap<uint64_t, ItemEquipPos>;

// What the player owns and wears. Items are kept by their unique number.
namespace GameMain {
// Sorting puts the items into a new order: look an item up again afterwards.
extern State<OrderedMap<uint64_t, ItemLiveData_New>> inventoryItems_New;
extern State<OrderedMap<uint64_t, ItemLiveData_New>> warehouseItems_New;
extern State<OrderedMap<uint64_t, ItemLiveData>> inventoryItems;  // of the older screens
extern State<OrderedMap<uint64_t, ItemLiveData>> WarehouseItems;
extern State<std::vector<int>> tradeFavorite;  // marked in the player exchange

extern State<OrderedMap<int, EquipedItems>> equipedSet_New;  // by preset
extern State<OrderedMap<int, EquipedItems_Old>> EquipedSet;  // of the older screens
extern State<EquipedItems> equipedItem;                      // in the preset that is worn
extern State<int> applyingItemSet;                           // its number
extern State<std::array<int, 6>> equipAndFortunePresetData;

extern State<int> mainHpIndex, mainMpIndex;                // the potions on the HUD
extern State<OrderedMap<int, int>> dic_NpcShopInfo_Limit;  // how many were bought in this period

// --- look-ups in the inventory, in its order
struct Owned {  // none: it has left, or no table knows it
  const ItemLiveData_New* item = nullptr;
  const _TextData_ItemInfo_New* row = nullptr;
  explicit operator bool() const { return item && row; }
};
Owned owned(uint64_t unique, const OrderedMap<uint64_t, ItemLiveData_New>& where = inventoryItems_New);
const ItemLiveData_New* ownedAnywhere(uint64_t unique);  // in the inventory or the storage

// How many of an item: of all its stacks; without locked ones; without locked and worn ones.
int GetInvenItemCount(int index);
int GetItemInvenCnt(int itemIndex, bool bCheckLock);
int GetInvenItemCountLock(int index);
int GetItemInvenCnt(ItemDetailType itemDetailType);                           // of all items of a kind
int64_t FindTotalInvenCount(int itemIndex, ItemLiveData_New* any = nullptr);  // not of equipment; `any` of them
int GetMainItemInvenCnt_AmountItem(int iIndex);                               // in the first stack
int CheckInvenItemCnt(int index);                                             // stacks that no preset wears

bool CheckInvenItem(int index);
uint64_t GetItemUnique(int idx);   // the first one; 0: none
int GetItemInvenRein(int iIndex);  // its reinforcement
// Those that aren't worn now: the first, and all.
const ItemLiveData_New* FindInvenItemIndex(int index);
uint64_t CheckInvenItemUniuqe(int index);
std::vector<uint64_t> CheckAllInvenItemUniuqe(int index);
uint64_t GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int index);  // the smallest stack; 0: none

// --- what is worn
bool IsEquiped(uint64_t unique, bool Check_PreSet);  // now; or in any preset
bool CheckEquipItem(uint64_t unique);                // in any preset, and still in the inventory
bool CheckEquipItem(int index);                      // the same for any item of this index
bool CheckEquipItemCurPreset(int index);
uint64_t CheckEquipItem(ItemEquipPos_New equipLoc);  // what is worn there; 0: nothing
// Each change of what is worn goes through these. Another item at the place is taken off.
void wear(uint64_t unique, ItemEquipPos_New place);
void takeOff(uint64_t unique);
void wearSet(int number);

// What a player means by using an item of his: puts it on or takes it off, uses it, or opens its screen.
void EquipAndUse(uint64_t unique);

// --- changes, as the server tells them
void takeOver(const SP_MyCharacterInfo_New& info);               // everything, at the entry into the world
void InvenItemUpdate_New(std::span<const ::ItemInfo_New> list);  // the whole inventory
// An item leaves the inventory and all presets. Who removes many updates once, at the end.
void ItemDelete_New(uint64_t unique, bool NeedUpdate = true);
void ItemDelete_Update();
void ItemDelete_Wherehouse(uint64_t unique, bool NeedUpdate = true);
void ItemDelete_Wherehouse_Update();
bool Check_inventoty_Storage_UniqueOverLap(std::string_view From);  // is an item in both? Tells the operator

void fillQuickSlots(std::span<const QuickSlotServerInfo> slots);

// Those listed come first, in this order; the others stay behind them. Without a list it only closes the gaps, so that
// what is new comes last.
void putInOrder(OrderedMap<uint64_t, ItemLiveData_New>& items, std::span<const uint64_t> first = {});
inline void InventoryOrganize() { putInOrder(inventoryItems_New); }
}  // namespace GameMain

// What small widgets ask the server for.
namespace NetworkMain {
void ItemLock(uint64_t uid);  // to lock or unlock it
}
namespace NetworkProcess {
void SendPreset(int PresetNumber);  // to wear this set
void SendPresetOpen();              // to open one more
}  // namespace NetworkProcess
