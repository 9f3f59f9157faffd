#include "features/inventory/BagMessages.h"

#include <set>

#include "core/Capacity.h"
#include "core/Counts.h"
#include "core/HudHooks.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "core/ServerTime.h"
#include "data/ENUM_ALL_ERROR.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/QuickSlots.h"
#include "features/inventory/UICon_Storage.h"
#include "net/Handler.h"
#include "ui/Helpers.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/ItemBadges.h"
#include "ui/dialogs/ScreenOpeners.h"
#include "ui/framework/Refresh.h"

namespace {
const net::Handler onItem(&NetworkProcess::ReceiveItem), onDel(&NetworkProcess::ReceiveItemDel);
const net::Reply onInven(&NetworkProcess::ReceiveItemInven), onScrap(&NetworkProcess::ReceiveItemScrapBundle),
    onSort(&NetworkProcess::ReceiveItemSort), onStorageSort(&NetworkProcess::ReceiveStorageSort),
    onLock(&NetworkProcess::ReceiveItemLock), onMove(&NetworkProcess::ReceiveStorageTrade),
    onMoves(&NetworkProcess::ReceiveSrorageTradeMany), onSlots(&NetworkProcess::ReceiveIncreaceInventory),
    onBujeog(&NetworkProcess::ReceiveBujeogAuto);

using Bag = OrderedMap<uint64_t, ItemLiveData_New>;
constexpr int equipment = int(enum_Item_EquipType::Equip);

// What the last request to take things out of the storage named: the reply doesn't.
State<std::vector<ItemStorageSlot>> takenOut = fresh;

void closeIfOpen(enum_UICon screen) {
  if (UIManager::CheckUIActive(screen)) UIManager::UIClose(screen);
}

void tellGain(const ItemLiveData_New& item, const _TextData_ItemInfo_New& row, int gain) {
  constexpr int systemLine = 7;
  const std::string name = UIManager::RichTextColor(
      UIManager::Get_enum_TextColor_Rank(row.iItem_ItemRank),
      TextDataHolder::GetTextData_ItemInfo().GetItemName(item.index, item.boundType, item.reinforcement, false));
  const bool piles = row.iItem_EquipType != equipment && row.iItem_OverlapMaxCnt > 1;
  hud::systemChat(piles ? tr("UI.EARN.ITEM.QUANTITY.MSG", {{"<ITEM>", name}, {"<ITEM_QUANTITY>", std::to_string(gain)}})
                        : tr("UI.EARN.ITEM.MSG", {{"<ITEM>", name}}),
                  systemLine);
}

// New equipment alone marks the bag only where its place is free.
void markForEquipment() {
  const std::vector<uint64_t>& news = BadgeManager_New::List_InvenBadgeUnique;
  const auto isOther = [](uint64_t unique) {
    const GameMain::Owned item = GameMain::owned(unique);
    return item && item.row->iItem_EquipType != equipment;
  };
  if (std::none_of(news.begin(), news.end(), isOther))
    BadgeManager_New::OnOffMeNuIcon(enum_MenuIcon_New::Inventory, BadgeManager_New::canWearMore());
}

// Gives false when the item stays. `NeedUpdate` false: the caller brings the rest up to date.
bool applyCount(Bag& bag, uint64_t unique, int count, bool NeedUpdate) {
  ItemLiveData_New* item = bag.find(unique);
  if (!item) return Log::log("ItemDelete Error : 없는 아이템을 지웠다?.."), false;
  if (count > 0) {
    item->qtx = countOf(count);
    BadgeManager_New::checkItemsSoon();  // what is left may be too little for a book
    return false;
  }
  if (&bag == &GameMain::warehouseItems_New)
    GameMain::ItemDelete_Wherehouse(unique, NeedUpdate);
  else
    GameMain::ItemDelete_New(unique, NeedUpdate);
  return true;
}
Bag* bagOf(int type) {
  return type == 0 ? &GameMain::inventoryItems_New : type == 1 ? &GameMain::warehouseItems_New : nullptr;
}
}  // namespace

void NetworkProcess::ReceiveItem(const SP_Item& Item) {
  enum Kind { New = 0, Refresh = 1, CountChange = 2 };
  const int kind = Item.iType >= 100 ? Item.iType - 100 : Item.iType;
  const ItemLiveData_New item = ItemLiveData_New::from(Item.item);
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
  if (!row) return;

  ItemLiveData_New* const held = GameMain::inventoryItems_New.find(item.unique);
  const bool comes = kind == New || kind == CountChange;
  if (kind != Refresh && item.unique != 0 && (held || comes)) {
    const int gain = item.qtx - (held ? held->qtx : 0);
    if (kind == New || (kind == CountChange && gain > 0)) tellGain(item, *row, gain);
    if (held && kind == New) {
      Log::error("Same key :{}", item.unique);
    } else if (held) {
      *held = item;
      if (item.qtx < 1) Log::error("아이템 삭제 되야하는 단계에 UpdateType 날라옴");
    } else {
      GameMain::ItemDelete_Wherehouse(item.unique);  // it may come from there
      GameMain::inventoryItems_New.add(item.unique, item);
      QuickSlotCheck(item.unique);
    }
    if (gain > 0) BadgeManager_New::Change_InventoryItem(item.unique, false);
    if (gain < 0) BadgeManager_New::checkItemsSoon();
  }
  if (row->iItem_EquipType == equipment) markForEquipment();

  UIManager::UpdateItem();
  BadgeManager_New::SetSuJibRegisterable_Item(item, false, false);
  if (UIManager::IsCoinType(item.index)) hud::SetCoin();
  if (row->iItem_DetailType == int(ItemDetailType::SkillUpgrade)) UIManager::UpdateSkill(false);
  if (UIManager::SaveModeCheck) hud::saveModeItem(item.index);
}

void NetworkProcess::ReceiveItemDel(const SP_Item_Del& ItemDel) {
  // Things go for many reasons: whoever waits for something else goes on waiting.
  for (const UILock asked : {UILock::ItemDelete, UILock::ItemDelete_Bundle}) UIManager::UILock_Off(asked);
  Bag* bag = bagOf(ItemDel.iType);
  if (!bag) return;
  const ItemLiveData_New item = bag->get(ItemDel.u64ItemUnique);
  const bool gone = applyCount(*bag, ItemDel.u64ItemUnique, ItemDel.i32Count, true);
  if (ItemDel.iResult != 0) return;  // the server tidies up without a word
  const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
  constexpr uint32_t clocksDiffer = 60;
  const bool isOver = item.delTimeStemp <= GameMain::GetTImestampNowRealTime() + clocksDiffer;
  if (gone && row && row->iItem_UsageType != 0 && isOver)  // not what was thrown away or stored
    toastGood(row->GetName(item.boundType) + tr("UI.FIXED.TERM.ITEM.DISAPPEAR"));
  UIManager::UpdateItem();
}
void NetworkProcess::ReceiveItemInven(const SP_Item_Inven& ItemInven) {
  GameMain::InvenItemUpdate_New(ItemInven.ItemLiveData);
}

void NetworkProcess::ItemDelete_New_Many(int iType, std::span<const ItemLeft> left) {
  Bag* bag = bagOf(iType);
  if (!bag) return;
  for (const ItemLeft& item : left)
    if (item.unique != 0) applyCount(*bag, item.unique, item.count, false);
  if (iType == 1) GameMain::ItemDelete_Wherehouse_Update();
  GameMain::ItemDelete_Update();
}
void NetworkProcess::ItemDelete_New(uint64_t unique) {
  const GameMain::Owned item = GameMain::owned(unique);
  const bool equips = !item || item.row->iItem_EquipType == equipment;
  if (unique == 0) return;
  GameMain::ItemDelete_New(unique);
  if (equips) QuickSlotDelete(unique);  // other slots wait for the next stack
}

void NetworkProcess::SendItemDelete(uint64_t unique, int count) {
  const ItemLiveData_New* item = GameMain::inventoryItems_New.find(unique);
  if (!item || count <= 0) return;
  count = std::min(count, item->qtx);
  Log::log("CM_ITEM_DEL : {} / {} / {} / {}", 0, item->index, unique, count);
  request(UILock::ItemDelete, CP_Item_Del{.iItemIndex = item->index, .u64ItemUnique = unique, .i32Item_Count = count});
}
void NetworkProcess::SendItemDeleteBundle(std::span<const ItemLeft> items) {
  CP_Item_Del_Bundle bundle;
  for (size_t i = 0; i < std::min(items.size(), bundle.itemDel.size()); ++i)
    bundle.itemDel[i] = {items[i].unique, items[i].count};
  Log::log("CM_ITEM_DEL_BUNDLE : {}", 0);
  request(UILock::ItemDelete_Bundle, bundle);
}
void NetworkProcess::SendItemScrapBundle(std::span<const ItemLeft> items) {
  CP_Item_Scrap_Bundle bundle;
  for (size_t i = 0; i < std::min(items.size(), bundle.u64ItemUnique.size()); ++i) {
    bundle.u64ItemUnique[i] = items[i].unique;
    bundle.i32ItemCount[i] = items[i].count ? items[i].count : GameMain::inventoryItems_New.get(items[i].unique).qtx;
  }
  Log::log("CP_Item_Scrap_Bundle : ");
  request(UILock::ItemScrap_Bundle, bundle);
}

void NetworkProcess::ReceiveItemScrapBundle(const SP_Item_Scrap_Bundle& result) {
  if (failed(result.iResult)) return;
  const bool earned = std::ranges::any_of(result.ScrapResult_ItemCount, [](int count) { return count > 0; });
  Log::log("분해결과 {}{}", earned ? "" : "아무것도 없다? ", fmt::join(result.ScrapResult_ItemCount, " / "));
  if (result.iSkillBookExp > 0) toastGood(tr("UI.ITEMSCRAP.RESULT.SKILLEXP", {{"#", grouped(result.iSkillBookExp)}}));

  std::vector<ItemLeft> gone;  // stacks are counted down by messages of their own
  for (uint64_t unique : result.u64_Removed_Unique)
    if (const GameMain::Owned item = GameMain::owned(unique);
        item && item.row->iItem_EquipType == equipment && item.item->qtx <= 1)
      gone.push_back({unique, 0});
  ItemDelete_New_Many(0, gone);

  std::vector<int> gained, counts;
  for (size_t i = 0; i < result.ScrapResult_ItemID.size(); ++i) {
    if (result.ScrapResult_ItemCount[i] <= 0) continue;
    if (!TextDataHolder::GetTextData_ItemInfo().find(result.ScrapResult_ItemID[i])) continue;
    gained.push_back(result.ScrapResult_ItemID[i]);
    counts.push_back(result.ScrapResult_ItemCount[i]);
  }
  if (gained.empty() || !UIManager::CheckUIActive(enum_UICon::UICon_Inven)) return;
  UIManager::UIOpen_UICon_Confirm_Result(gained, std::vector<bool>(gained.size()), counts,
                                         tr("UI.UIConInven.Decomposition.Result"), {});
}

void NetworkProcess::SendItemSort() {
  Log::log("CM_ITEM_SORT");
  request(UILock::ItemSort, CP_Item_Sort{});
}
void NetworkProcess::SendStorageSort() {
  Log::log("CM_STORAGE_SORT");
  request(UILock::StorageSort, CP_Storage_Sort{});
}
static void sorted(Bag& bag, int result, std::span<const uint64_t> order) {
  if (result != 0) return;
  std::set<uint64_t> placed;
  for (uint64_t unique : order)
    if (bag.contains(unique) && !placed.insert(unique).second)
      Log::error("{}Same key :{}", &bag == &GameMain::warehouseItems_New ? "Storage " : "", unique);
  GameMain::putInOrder(bag, order);
  UIManager::UpdateItem();
  closeIfOpen(enum_UICon::UICon_Item_Detail);
}
void NetworkProcess::ReceiveItemSort(const SP_Item_Sort& ItemSort) {
  sorted(GameMain::inventoryItems_New, ItemSort.iResult, ItemSort.u64ItemUnique);
}
void NetworkProcess::ReceiveStorageSort(const SP_Storage_Sort& StorageSort) {
  sorted(GameMain::warehouseItems_New, StorageSort.iResult, StorageSort.u64ItemUnique);
}

void NetworkMain::ItemLock(uint64_t uid) {
  Log::log("CM_ITEM_LOCK : {}", uid);
  request(UILock::ItemLock, CP_Item_Lock{.u64ItemUnique = uid});
}
void NetworkProcess::ReceiveItemLock(const SP_Item_Lock& Lock) {
  ItemLiveData_New* item = GameMain::inventoryItems_New.find(Lock.u64ItemUnique);
  if (!item || Lock.iResult < 0 || Lock.iResult > 1) return;
  item->itemLock = ItemLock(Lock.iResult);
  UIManager::UpdateItem();
  BadgeManager_New::On_Lock_Item(Lock.iResult == 1, Lock.u64ItemUnique);
}

void NetworkMain::WarehouseTrade(StorageMove way, std::span<const ItemStorageSlot> items) {
  CP_STORAGE_TRADE_MANY trade{.iType = int(way)};
  const size_t count = std::min(items.size(), trade.itemStorageSlot.size());
  std::copy_n(items.begin(), count, trade.itemStorageSlot.begin());
  if (way == StorageMove::Out) takenOut = {items.begin(), items.begin() + ptrdiff_t(count)};
  Log::log("CM_STORAGE_TRADE_MANY : {}", int(way));
  request(UILock::WarehouseTrade, trade);
}
void NetworkMain::WarehouseTrade(StorageMove way, const ItemStorageSlot& item) {
  if (way == StorageMove::Out) takenOut = {item};
  Log::log("CM_STORAGE_TRADE : {} / {} / {} / {}", int(way), item.u64ItemUnique, item.iItemIndex, item.iItemCnt);
  request(UILock::WarehouseTradeMany, CP_Storage_Trade{.iType = int(way), .ItemStorageSlot = item});
}

// What has left the storage. Into the bag it comes by messages of its own, or with the reply.
static void leaveStorage() {
  for (const ItemStorageSlot& taken : std::exchange(takenOut, {}))
    if (const ItemLiveData_New* item = GameMain::warehouseItems_New.find(taken.u64ItemUnique))
      applyCount(GameMain::warehouseItems_New, taken.u64ItemUnique, item->qtx - taken.iItemCnt, true);
}
void NetworkProcess::ReceiveStorageTrade(const SP_Storage_Trade& StorageTrade) {
  constexpr int full = int(ENUM_ALL_ERROR::ENUM_ALL_ERROR_STORAGE_TRADE_FULL);
  if (StorageTrade.iResult == full) failed(full);  // other refusals aren't told
  if (StorageTrade.iResult != 0) return;
  const ItemLiveData_New item = ItemLiveData_New::from(StorageTrade.ItemInfo);
  const bool out = StorageTrade.iType == int(StorageMove::Out);
  if (out) leaveStorage();
  if (item.unique != 0) {
    Bag& bag = out ? GameMain::inventoryItems_New : GameMain::warehouseItems_New;
    const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
    if (row && row->iItem_EquipType == equipment && bag.contains(item.unique))
      NetworkMain::ServerLog(
          "Item Unique duplicates",
          fmt::format("Item Index - {}, Item Unique - {}, Packet - 497, Position - Warehouse", item.index, item.unique),
          LogType::Error);
    bag.set(item.unique, item);
    if (out) QuickSlotCheck(item.unique);
  }
  closeIfOpen(enum_UICon::UICon_Confirm_ItemQtx);
  UIManager::UpdateItem();
}
void NetworkProcess::ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& SrorageTradeMany) {
  if (failed(SrorageTradeMany.iResult)) return;
  const bool out = SrorageTradeMany.iType == int(StorageMove::Out);
  if (out) {
    leaveStorage();
  } else {
    Bag stored;
    for (const ItemInfo_New& item : SrorageTradeMany.stStorageInfo)
      if (item.i64unique != 0) stored.set(item.i64unique, ItemLiveData_New::from(item));
    if (!stored.empty()) GameMain::warehouseItems_New = std::move(stored);
  }
  if (auto* storage = shown<UICon_Storage>())
    out ? storage->ClickAllStorageMode(false) : storage->ClickAllInvenMode(false);
  UIManager::UpdateItem();
}

void NetworkMain::IncreaceInven(SlotsOf which, int Count) {
  Log::log("CM_INCREACEINVEN _ Type :{}  Count : {}", int(which), Count);
  request(UILock::GetCashShopLockerList, CP_Increace_Inventory{.iType = int(which), .iCount = Count});
}
void NetworkProcess::ReceiveIncreaceInventory(const SP_Increace_Inventory& IncreaceInventory) {
  closeIfOpen(enum_UICon::UICon_SlotAdd);
  if (failed(IncreaceInventory.iResult)) return;
  const bool storage = IncreaceInventory.iType == int(SlotsOf::Storage);
  (storage ? GameMain::wherehouseCnt : GameMain::inventoryCnt) = countOf(IncreaceInventory.iInvenCnt);
  GameMain::SetInventoryLimitWeight();
  UIManager::UpdateItem();
  toastGood(tr(storage ? "SYSTEM.INVEN.INCREASE.MSG.2" : "SYSTEM.INVEN.INCREASE.MSG.1"));
}

void NetworkProcess::ReceiveBujeogAuto(const SP_BujeogAuto&) {}  // only ends the wait
