#include "ui/badges/ItemBadges.h"

#include "core/Collections.h"
#include "core/Items.h"
#include "core/Jobs.h"
#include "core/TableHooks.h"
#include "data/books/TextData_ItemDogam.h"
#include "data/books/TextData_MonsterDogamInfo.h"
#include "data/books/TextData_SuJibInfo.h"
#include "data/books/TextData_SuJibInfo_Item.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Lists.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/Hooks.h"
#include "ui/framework/OlderWindows.h"

namespace BadgeManager_New {
State<std::vector<uint64_t>> List_InvenBadgeUnique = fresh;
State<std::vector<uint64_t>> List_ItemIndex_Dogam = fresh;
State<std::vector<int>> _List_MonsterDogam_Collect = fresh;
}  // namespace BadgeManager_New

namespace {
using BadgeManager_New::ItemRefs, BadgeManager_New::OnOffMeNuIcon;
using Icon = enum_MenuIcon_New;
using ItemRow = _TextData_ItemInfo_New;
constexpr int equipment = 0;  // of iItem_EquipType

const ItemRow* rowOf(const ItemLiveData_New& item) { return TextDataHolder::GetTextData_ItemInfo().find(item.index); }

ItemRefs allItems() {
  ItemRefs all;
  for (const auto& [unique, item] : GameMain::inventoryItems_New) all.push_back(&item);
  return all;
}

// Null for what has left the inventory, is locked or unknown.
const ItemRow* usableRow(const ItemLiveData_New* item) {
  if (!item || item->itemLock == ItemLock::Lock || !GameMain::inventoryItems_New.contains(item->unique)) return nullptr;
  return rowOf(*item);
}

bool isWorn(uint64_t unique) {
  if (GameMain::equipedItem.contains(unique)) return true;
  return std::any_of(GameMain::equipedSet_New.begin(), GameMain::equipedSet_New.end(),
                     [&](const auto& preset) { return preset.second.contains(unique); });
}

// Books take only what is neither worn nor bound.
const ItemRow* registrableRow(const ItemLiveData_New* item) {
  const ItemRow* row = usableRow(item);
  return row && !item->boundType && !isWorn(item->unique) ? row : nullptr;
}

bool fills(const _TextData_SuJibInfo_Item& place, const ItemLiveData_New& item, const ItemRow& row) {
  const size_t count = std::min(place.List_iSuJibItem_ItemIndex.size(), place.List_iSuJibItem_Var.size());
  for (size_t p = 0; p < count; ++p) {
    if (place.List_iSuJibItem_ItemIndex[p] != item.index) continue;
    const int needed = place.List_iSuJibItem_Var[p];
    if (row.iItem_EquipType == equipment ? item.reinforcement == needed
                                         : GameMain::GetItemInvenCnt(item.index, false) >= needed)
      return true;
  }
  return false;
}

void takeOver(std::vector<int>& list, const std::vector<int>& found, bool replace) {
  if (replace) list.clear();
  for (int index : found) addOnce(list, index);
  BadgeManager_New::SetDogamBadge();
  for (const auto book : {enum_UICon::UICon_New_ItemBook, enum_UICon::UICon_Book_Item}) BadgeManager_New::redraw(book);
  older::tellBadgesChanged();
}

// Every monster of a group is done, and the group's own reward waits.
bool groupRewardWaits(int group) {
  const bool* const taken = GameMain::monsterDogamGroupInfo.find(group);
  const auto monsters = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(group);
  return taken && !*taken && !monsters.empty() &&
         std::all_of(monsters.begin(), monsters.end(), [](const auto* monster) { return monster->bReceive; });
}
}  // namespace

void hud::SetDogamRegisterable_Item() { BadgeManager_New::SetDogamRegisterable_Item(); }

// --- the inventory

bool BadgeManager_New::IsContainsItem_Inven(uint64_t unique) { return holds(List_InvenBadgeUnique, unique); }
void BadgeManager_New::Update_UICon_Inven() { redraw(enum_UICon::UICon_Inven); }

void BadgeManager_New::Change_InventoryItem(uint64_t unique, bool IsDelete, bool) {
  if (IsDelete) {
    auto mark = std::find(List_InvenBadgeUnique.begin(), List_InvenBadgeUnique.end(), unique);
    if (mark != List_InvenBadgeUnique.end()) {
      List_InvenBadgeUnique.erase(mark);
      ClearList_InvenBadgeUnique(true, false);
    }
    return checkItemsSoon();  // it may still be there when this is told
  }
  List_InvenBadgeUnique.push_back(unique);
  Update_UICon_Inven();
  OnOffMeNuIcon(Icon::Inventory, true);
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item) return SetMonsterDogamRefresh();
  SetSuJibRegisterable_Item({item}, false);
  SetDogamRegisterable_Item({item}, false);
  SetMonsterDogamRegisterable({item});
}
void BadgeManager_New::Change_InventoryItem(const ItemLiveData_New& itemLive, bool IsDelete, bool) {
  Change_InventoryItem(itemLive.unique, IsDelete);
}

void BadgeManager_New::ClearList_InvenBadgeUnique(const std::vector<uint64_t>& RemovedListItem, bool NeedInvenUpdate) {
  removeAll(List_InvenBadgeUnique, RemovedListItem);
  std::erase_if(List_InvenBadgeUnique, [](uint64_t unique) {
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
    return !item || item->qtx <= 0;
  });
  ClearList_InvenBadgeUnique(NeedInvenUpdate, false);
}
void BadgeManager_New::ClearList_InvenBadgeUnique(bool NeedInvenUpdate, bool needAllClear) {
  if (needAllClear) List_InvenBadgeUnique.clear();
  if (!List_InvenBadgeUnique.empty()) return;
  if (NeedInvenUpdate) Update_UICon_Inven();
  OnOffMeNuIcon(Icon::Inventory, canWearMore());
}
bool BadgeManager_New::canWearMore() {
  const EquipedItems* worn = GameMain::equipedSet_New.find(GameMain::applyingItemSet);
  const auto isFree = [&](int place) {
    return !worn || std::none_of(worn->begin(), worn->end(), [&](const auto& one) { return int(one.second) == place; });
  };
  bool can = false;
  for (const auto& [unique, item] : GameMain::inventoryItems_New) {
    const ItemRow* row = rowOf(item);
    if (row && row->iItem_EquipType == equipment && GameMain::CheckJobBit_New(row->iItem_Job))
      can = isFree(row->iItem_EquipLoc);
  }
  return can;
}

// --- the item book and the collections

void BadgeManager_New::SetSuJibRegisterable_Item() { SetSuJibRegisterable_Item(allItems(), true); }
void BadgeManager_New::SetSuJibRegisterable_Item(const ItemRefs& items, bool bisListClear) {
  const auto& places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item;
  const auto& collections = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo;
  std::vector<int> found;
  for (const ItemLiveData_New* item : items) {
    const ItemRow* row = registrableRow(item);
    const auto* taking = row && row->iItem_UseSuJib != 0 ? places.find(item->index) : nullptr;
    if (!taking) continue;
    for (const _TextData_SuJibInfo_Item* place : *taking)
      if (fills(*place, *item, *row) && collections.contains(place->iSuJibItem_SID) &&
          !holds(GameMain::listSuJibAttain_Item, place->iSuJibItem_Index))  // a long list, so last
        found.push_back(place->iSuJibItem_Index);
  }
  takeOver(GameMain::listSuJibRegisterable_Item, found, bisListClear);
}
void BadgeManager_New::SetSuJibRegisterable_Item(const ItemLiveData_New& livedata, bool bisListClear, bool IsDelete) {
  IsDelete ? SetSuJibRegisterable_Item() : SetSuJibRegisterable_Item({&livedata}, bisListClear);
}

void BadgeManager_New::SetDogamRegisterable_Item() { SetDogamRegisterable_Item(allItems(), true); }
void BadgeManager_New::SetDogamRegisterable_Item(const ItemRefs& items, bool bisListClear) {
  TextData_ItemDogam& book = TextDataHolder::GetTextData_ItemDogam();
  std::vector<int> found;
  for (const ItemLiveData_New* item : items) {
    const bool* registered = registrableRow(item) ? book.dic_AttainItemDogam.find(item->index) : nullptr;
    if (registered && !*registered) found.push_back(item->index);
  }
  takeOver(book.list_CanRegist_DogamItemIndex, found, bisListClear);
}
void BadgeManager_New::SetDogamRegisterable_Item(const ItemLiveData_New& livedata, bool bisListClear, bool IsDelete) {
  IsDelete ? SetDogamRegisterable_Item() : SetDogamRegisterable_Item({&livedata}, bisListClear);
}

void BadgeManager_New::Change_InventoryItem_All() {
  SetSuJibRegisterable_Item();
  SetDogamRegisterable_Item();
  SetMonsterDogamRegisterable();
}
void BadgeManager_New::checkItemsSoon() { checkLater("Change_InventoryItem_All", 0, Change_InventoryItem_All); }

void BadgeManager_New::Item_Equip(const ItemLiveData_New& itemLive, bool bisDequip) {
  if (!bisDequip) return Change_InventoryItem_All();
  SetSuJibRegisterable_Item({&itemLive}, false);
  SetDogamRegisterable_Item({&itemLive}, false);
}

void BadgeManager_New::On_Lock_Item(bool, uint64_t unique) {
  if (GameMain::inventoryItems_New.contains(unique)) Change_InventoryItem_All();
}

void BadgeManager_New::SetDogamBadge() {
  OnOffMeNuIcon(Icon::ItemDogam, !GameMain::listSuJibRegisterable_Item.empty() ||
                                     !TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex.empty());
}
void BadgeManager_New::SetItemDogamBadge() {
  OnOffMeNuIcon(Icon::ItemDogam, !TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex.empty());
}

// --- the monster book

void BadgeManager_New::SetMonsterDogamRegisterable() { SetMonsterDogamRegisterable(allItems()); }
void BadgeManager_New::SetMonsterDogamRefresh() { SetMonsterDogamRegisterable(ItemRefs{}); }
void BadgeManager_New::SetMonsterDogamRegisterable(const ItemLiveData_New& livedata, bool, bool IsDelete) {
  SetMonsterDogamRegisterable(IsDelete ? allItems() : ItemRefs{&livedata});
}
void BadgeManager_New::SetMonsterDogamRegisterable(const ItemRefs& items) {
  const auto& book = TextDataHolder::GetTextData_MonsterDogamInfo();
  std::vector<int> collected;
  for (const ItemLiveData_New* item : items)
    if (usableRow(item) && holds(book.list_monsterItemInfo, item->index)) addOnce(collected, item->index);
  const auto& monsters = book.m_dicTextData_MonsterInfo;
  const bool wanted = std::any_of(monsters.begin(), monsters.end(), [&](const auto& row) {
    return !row.second.bReceive && holds(collected, row.second.iCollection_ItemIndex);
  });
  if (wanted || (!isOn(Icon::NPCDogam) && badges::seasonBookHasBadge())) OnOffMeNuIcon(Icon::NPCDogam, true);
  redraw(enum_UICon::UICon_Book_NPC);
}

void BadgeManager_New::LoginMonsterBook_BadgeCheck(int collectedItemIdx) {
  std::vector<int>& held = _List_MonsterDogam_Collect;
  held.clear();
  if (collectedItemIdx != 0)
    held.push_back(collectedItemIdx);
  else
    for (const auto& [unique, item] : GameMain::inventoryItems_New) addOnce(held, item.index);

  const auto& monsters = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo;
  const auto& groups = GameMain::monsterDogamGroupInfo;
  OnOffMeNuIcon(
      Icon::NPCDogam,
      std::any_of(monsters.begin(), monsters.end(), [](const auto& row) { return monsterWaits(row.second); }) ||
          std::any_of(groups.begin(), groups.end(), [](const auto& row) { return groupRewardWaits(row.first); }) ||
          badges::seasonBookHasBadge());
}
bool BadgeManager_New::monsterWaits(const _TextData_MonsterDogamInfo& monster) {
  if (monster.iCollectedCount >= monster.iCollection_NeedCount) return !monster.bReceive;
  return holds(_List_MonsterDogam_Collect, monster.iCollection_ItemIndex);
}
bool BadgeManager_New::monsterGroupWaits(int group) {
  const auto monsters = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(group);
  return groupRewardWaits(group) ||
         std::any_of(monsters.begin(), monsters.end(), [](const auto* monster) { return monsterWaits(*monster); });
}
void BadgeManager_New::Update_Book_Monster_Remove(const OrderedMap<int, std::vector<int>>&) {
  LoginMonsterBook_BadgeCheck(0);
  SetMonsterDogamRefresh();
}
