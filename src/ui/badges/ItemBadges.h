#pragma once
#include "core/ItemLiveData.h"
#include "engine/Precompiled.h"

struct _TextData_MonsterDogamInfo;

// Marks that follow the player's items: what is new in the inventory, what the item book and the collections could
// take now, and what the monster book offers.
namespace BadgeManager_New {
// --- new in the inventory
extern State<std::vector<uint64_t>> List_InvenBadgeUnique;
bool IsContainsItem_Inven(uint64_t unique);
void Change_InventoryItem(uint64_t unique, bool IsDelete, bool NeedSujibUpdate = false);  // came or left
void Change_InventoryItem(const ItemLiveData_New& itemLive, bool IsDelete, bool NeedSujibUpdate = false);
void ClearList_InvenBadgeUnique(const std::vector<uint64_t>& RemovedListItem, bool NeedInvenUpdate);  // seen
void ClearList_InvenBadgeUnique(bool NeedInvenUpdate, bool needAllClear);
void Update_UICon_Inven();
// With nothing new the inventory's mark follows this: the last equipment in it that suits the player has a free place.
bool canWearMore();

// --- the item book and the collections; `bisListClear`: what is found replaces the list
using ItemRefs = std::vector<const ItemLiveData_New*>;
void SetSuJibRegisterable_Item();  // of all items
void SetSuJibRegisterable_Item(const ItemRefs& items, bool bisListClear);
void SetSuJibRegisterable_Item(const ItemLiveData_New& livedata, bool bisListClear, bool IsDelete);
void SetDogamRegisterable_Item();
void SetDogamRegisterable_Item(const ItemRefs& items, bool bisListClear);
void SetDogamRegisterable_Item(const ItemLiveData_New& livedata, bool bisListClear, bool IsDelete);
void Change_InventoryItem_All();  // after many changes: these and the monster book, of all items
void checkItemsSoon();            // the same, once all has come and gone that does so now
void Item_Equip(const ItemLiveData_New& itemLive, bool bisDequip);
void On_Lock_Item(bool IsLocked, uint64_t unique);
void SetDogamBadge();
void SetItemDogamBadge();                                  // by the item book alone
extern State<std::vector<uint64_t>> List_ItemIndex_Dogam;  // marked rows; none so far

// --- the monster book
void SetMonsterDogamRegisterable();  // of all items
void SetMonsterDogamRegisterable(const ItemRefs& items);
void SetMonsterDogamRegisterable(const ItemLiveData_New& livedata, bool bisListClear, bool IsDelete);
void SetMonsterDogamRefresh();                                 // the seasonal part has changed
void LoginMonsterBook_BadgeCheck(int collectedItemIdx);        // everything; 0: with all items that it collects
extern State<std::vector<int>> _List_MonsterDogam_Collect;     // those that it counted
bool monsterWaits(const _TextData_MonsterDogamInfo& monster);  // for a find that is there, or with its reward
bool monsterGroupWaits(int group);                             // one of its monsters, or its own reward
inline void Update_Book_Monster(int) {}                        // a kill alone is no news
void Update_Book_Monster_Remove(const OrderedMap<int, std::vector<int>>& Dic_iIndex);
}  // namespace BadgeManager_New
