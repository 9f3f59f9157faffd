#include "core/Items.h"

#include "data/items/TextData_ItemInfo.h"
#include "net/NetworkMain.h"

State<OrderedMap<uint64_t, ItemLiveData_New>> GameMain::inventoryItems_New = fresh;
State<OrderedMap<uint64_t, ItemLiveData_New>> GameMain::warehouseItems_New = fresh;
State<OrderedMap<uint64_t, ItemLiveData>> GameMain::inventoryItems = fresh;
State<OrderedMap<uint64_t, ItemLiveData>> GameMain::WarehouseItems = fresh;
State<std::vector<int>> GameMain::tradeFavorite = fresh;
State<OrderedMap<int, EquipedItems>> GameMain::equipedSet_New = fresh;
State<OrderedMap<int, EquipedItems_Old>> GameMain::EquipedSet = fresh;
State<EquipedItems> GameMain::equipedItem = fresh;
State<int> GameMain::applyingItemSet = fresh;
State<std::array<int, 6>> GameMain::equipAndFortunePresetData = fresh;
State<int> GameMain::mainHpIndex = fresh, GameMain::mainMpIndex = fresh;
State<OrderedMap<int, int>> GameMain::dic_NpcShopInfo_Limit = fresh;

using GameMain::Owned;

namespace {
const _TextData_ItemInfo_New* rowOf(int index) { return TextDataHolder::GetTextData_ItemInfo().find(index); }

using Items = std::vector<const ItemLiveData_New*>;
Items stacksOf(int index) {
  Items stacks;
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    if (item.index == index) stacks.push_back(&item);
  return stacks;
}
template <class Test>
int sumOf(int index, Test counts) {
  int64_t sum = 0;
  for (const ItemLiveData_New* item : stacksOf(index))
    if (counts(*item)) sum += item->qtx;
  return int(std::clamp<int64_t>(sum, 0, std::numeric_limits<int>::max()));
}
bool isFree(const ItemLiveData_New& item) { return item.itemLock == ItemLock::UnLock; }
bool isWornNow(const ItemLiveData_New* item) { return GameMain::equipedItem.contains(item->unique); }

bool wears(const EquipedItems& preset, int index) {
  return std::any_of(preset.begin(), preset.end(), [&](const auto& place) {
    const ItemLiveData_New* item = GameMain::inventoryItems_New.find(place.first);
    return item && item->index == index;
  });
}
}  // namespace

Owned GameMain::owned(uint64_t unique, const OrderedMap<uint64_t, ItemLiveData_New>& where) {
  const ItemLiveData_New* item = where.find(unique);
  return {item, item ? rowOf(item->index) : nullptr};
}
const ItemLiveData_New* GameMain::ownedAnywhere(uint64_t unique) {
  const ItemLiveData_New* item = inventoryItems_New.find(unique);
  return item ? item : warehouseItems_New.find(unique);
}

int GameMain::GetInvenItemCount(int index) {
  return sumOf(index, [](const auto&) { return true; });
}
int GameMain::GetItemInvenCnt(int itemIndex, bool bCheckLock) {
  if (!rowOf(itemIndex)) return 0;
  return bCheckLock ? sumOf(itemIndex, isFree) : GetInvenItemCount(itemIndex);
}
int GameMain::GetInvenItemCountLock(int index) {
  return sumOf(index, [](const auto& item) { return isFree(item) && !CheckEquipItem(item.unique); });
}
int GameMain::GetItemInvenCnt(ItemDetailType itemDetailType) {
  int sum = 0;
  for (const auto& [unique, item] : inventoryItems_New)
    if (const auto* row = rowOf(item.index); row && row->iItem_DetailType == int(itemDetailType)) sum += item.qtx;
  return sum;
}
int64_t GameMain::FindTotalInvenCount(int itemIndex, ItemLiveData_New* any) {
  const auto* row = rowOf(itemIndex);
  if (!row) return Log::error("존재하지 않는 아이템 인덱스입니다:{}", itemIndex), 0;
  if (row->iItem_EquipType == int(enum_Item_EquipType::Equip))
    return Log::error("장비아이템은 총 개수를 세지 않습니다{}", itemIndex), 0;
  int64_t sum = 0;
  for (const ItemLiveData_New* item : stacksOf(itemIndex)) {
    sum += item->qtx;
    if (any) *any = *item;
  }
  return sum;
}
int GameMain::GetMainItemInvenCnt_AmountItem(int iIndex) {
  const Items stacks = stacksOf(iIndex);
  return stacks.empty() || !rowOf(iIndex) ? 0 : stacks.front()->qtx;
}
int GameMain::CheckInvenItemCnt(int index) {
  const Items stacks = stacksOf(index);
  return int(
      std::count_if(stacks.begin(), stacks.end(), [](const auto* item) { return !CheckEquipItem(item->unique); }));
}

bool GameMain::CheckInvenItem(int index) { return GetItemUnique(index) != 0; }
uint64_t GameMain::GetItemUnique(int idx) {
  const Items stacks = stacksOf(idx);
  return stacks.empty() ? 0 : stacks.front()->unique;
}
int GameMain::GetItemInvenRein(int iIndex) {
  const Owned first = owned(GetItemUnique(iIndex));
  return first ? first.item->reinforcement : 0;
}
const ItemLiveData_New* GameMain::FindInvenItemIndex(int index) {
  const Items stacks = stacksOf(index);
  const auto free = std::find_if_not(stacks.begin(), stacks.end(), isWornNow);
  return free == stacks.end() ? nullptr : *free;
}
uint64_t GameMain::CheckInvenItemUniuqe(int index) {
  const ItemLiveData_New* item = FindInvenItemIndex(index);
  return item ? item->unique : 0;
}
std::vector<uint64_t> GameMain::CheckAllInvenItemUniuqe(int index) {
  std::vector<uint64_t> uniques;
  for (const ItemLiveData_New* item : stacksOf(index))
    if (!isWornNow(item)) uniques.push_back(item->unique);
  return uniques;
}
uint64_t GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int index) {
  const Items stacks = stacksOf(index);
  const auto least = std::min_element(stacks.begin(), stacks.end(), [](auto* a, auto* b) { return a->qtx < b->qtx; });
  return least == stacks.end() ? 0 : (*least)->unique;
}

bool GameMain::IsEquiped(uint64_t unique, bool Check_PreSet) {
  if (equipedItem.contains(unique)) return true;
  return Check_PreSet && std::any_of(equipedSet_New.begin(), equipedSet_New.end(),
                                     [&](const auto& preset) { return preset.second.contains(unique); });
}
bool GameMain::CheckEquipItem(uint64_t unique) {
  return inventoryItems_New.contains(unique) && IsEquiped(unique, true);
}
bool GameMain::CheckEquipItem(int index) {
  return std::any_of(equipedSet_New.begin(), equipedSet_New.end(),
                     [&](const auto& preset) { return wears(preset.second, index); });
}
bool GameMain::CheckEquipItemCurPreset(int index) { return wears(equipedItem, index); }
uint64_t GameMain::CheckEquipItem(ItemEquipPos_New equipLoc) {
  for (const auto& [unique, place] : equipedItem)
    if (place == equipLoc) return unique;
  return 0;
}

// The worn set stands twice: by its number, and as what is worn.
void GameMain::wear(uint64_t unique, ItemEquipPos_New place) {
  EquipedItems& set = equipedSet_New[applyingItemSet];
  set.eraseIf([&](uint64_t other, ItemEquipPos_New at) { return at == place || other == unique; });
  set.add(unique, place);
  equipedItem = set;
}
void GameMain::takeOff(uint64_t unique) {
  equipedSet_New[applyingItemSet].erase(unique);
  equipedItem.erase(unique);
}
void GameMain::wearSet(int number) {
  applyingItemSet = number;
  equipedItem = equipedSet_New[number];
}

void GameMain::ItemDelete_Wherehouse(uint64_t unique, bool NeedUpdate) {
  if (warehouseItems_New.erase(unique) && NeedUpdate) ItemDelete_Wherehouse_Update();
}
void GameMain::ItemDelete_Wherehouse_Update() { putInOrder(warehouseItems_New); }

bool GameMain::Check_inventoty_Storage_UniqueOverLap(std::string_view From) {
  bool both = false;
  for (const auto& [unique, item] : inventoryItems_New) {
    if (!warehouseItems_New.contains(unique)) continue;
    both = true;
    NetworkMain::ServerLog("Item Unique duplicates", fmt::format("Item Unique - {}, From - {}", unique, From),
                           LogType::Error);
  }
  return both;
}

void GameMain::putInOrder(OrderedMap<uint64_t, ItemLiveData_New>& items, std::span<const uint64_t> first) {
  OrderedMap<uint64_t, ItemLiveData_New> ordered;
  ordered.reserve(items.size());
  for (uint64_t unique : first)
    if (ItemLiveData_New* item = items.find(unique); item && !ordered.contains(unique))
      ordered.add(unique, std::move(*item));
  for (auto& [unique, item] : items)
    if (unique != 0 && !ordered.contains(unique)) ordered.add(unique, std::move(item));
  items = std::move(ordered);
}
