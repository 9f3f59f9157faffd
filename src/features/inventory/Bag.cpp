// The bag as the server tells of it: whole at the entry into the world, later item by item.
#include "core/Capacity.h"
#include "core/Counts.h"
#include "core/Items.h"
#include "core/PlayerState.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/QuickSlots.h"
#include "net/NetworkMain.h"
#include "net/packets/Player.h"
#include "ui/badges/ItemBadges.h"
#include "ui/framework/Refresh.h"

namespace {
using Bag = OrderedMap<uint64_t, ItemLiveData_New>;

void reportDuplicate(std::string_view which, int packet, const char* position) {
  NetworkMain::ServerLog("Item Unique duplicates",
                         fmt::format("{}, Packet - {}, Position - {}", which, packet, position), LogType::Error);
}

void fillAtEntry(Bag& bag, std::span<const ItemInfo_New> list, const char* position, const char* unknown) {
  bag.clear();
  for (const ItemInfo_New& received : list) {
    if (received.i64unique == 0) continue;
    if (GameMain::ownedAnywhere(received.i64unique)) {
      reportDuplicate(fmt::format("Item Unique - {}", received.i64unique), SP_MyCharacterInfo_New::protocolId,
                      position);
    } else if (!TextDataHolder::GetTextData_ItemInfo().find(received.iIndex)) {
      Log::error("{}{} / {}", unknown, received.iIndex, received.i64unique);
    } else {
      bag.add(received.i64unique, ItemLiveData_New::from(received));
    }
  }
}
}  // namespace

void GameMain::takeOver(const SP_MyCharacterInfo_New& info) {
  warehouseItems_New.clear();
  fillAtEntry(inventoryItems_New, info.ItemLiveData, "Inventory",
              "아이템 문서에 없는 아이템 인덱스를 서버에서 인벤토리에 받음 : ");
  fillAtEntry(warehouseItems_New, info.ItemWarehouseData, "Warehouse",
              "아이템 문서에 없는 아이템 인덱스를 서버에서 창고에 받음 : ");
  inventoryCnt = countOf(info.InvenCnt);
  wherehouseCnt = countOf(info.WherehoureCnt);
  SetInventoryLimitWeight();

  constexpr int sets = 3, places = int(ItemEquipPos_New::ITEM_POS_MAX);
  equipedSet_New.clear();
  for (int set = 0; set < sets; ++set) {
    EquipedItems& worn = equipedSet_New[set];
    for (int place = 0; place < places; ++place)
      if (const uint64_t unique = info.u64ItemUnique[size_t(set * places + place)])
        worn.add(unique, ItemEquipPos_New(place));
  }
  wearSet(info.applyingItemSet);

  takePotions(info.iPosionQuick);
  fillQuickSlots(info.myQuickSlot);
  BadgeManager_New::ClearList_InvenBadgeUnique(true, true);
}

void GameMain::InvenItemUpdate_New(std::span<const ::ItemInfo_New> list) {
  Bag before;
  before.swap(inventoryItems_New);
  std::vector<uint64_t> fresh;
  for (const ::ItemInfo_New& received : list) {
    const uint64_t unique = received.i64unique;
    if (unique == 0) continue;
    const bool inBag = inventoryItems_New.contains(unique);
    if (inBag || warehouseItems_New.contains(unique)) {
      reportDuplicate(fmt::format("Item Index - {}, Item Unique - {}", received.iIndex, unique), 150,
                      inBag ? "Inventory" : "Warehouse");
      continue;
    }
    inventoryItems_New.add(unique, ItemLiveData_New::from(received));
    if (!before.contains(unique)) fresh.push_back(unique);
  }
  for (uint64_t unique : inventoryItems_New.keys()) NetworkProcess::QuickSlotCheck(unique);
  for (uint64_t unique : fresh) BadgeManager_New::Change_InventoryItem(unique, false);
  UIManager::UpdateItem();
  if (!fresh.empty()) BadgeManager_New::Change_InventoryItem_All();
}

void GameMain::ItemDelete_New(uint64_t unique, bool NeedUpdate) {
  if (!inventoryItems_New.erase(unique)) return;
  for (auto& [set, worn] : equipedSet_New) worn.erase(unique);
  equipedItem.erase(unique);
  BadgeManager_New::Change_InventoryItem(unique, true, NeedUpdate);
  if (NeedUpdate) ItemDelete_Update();
}
void GameMain::ItemDelete_Update() {
  InventoryOrganize();
  UIManager::UpdateItem();
}
