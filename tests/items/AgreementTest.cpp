// Whatever the player does with his things, the client shows what the operator keeps.
#include <random>

#include "core/Capacity.h"
#include "core/Items.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/QuickSlots.h"
#include "login/Played.h"
#include "sandbox/game/Goods.h"

namespace {
struct Agreement : Played {
  using Things = OrderedMap<uint64_t, ItemLiveData_New>;
  std::mt19937 dice{7};
  int below(int count) { return count < 1 ? 0 : int(dice() % unsigned(count)); }
  ItemLiveData_New one(const Things& things) {
    return things.empty() ? ItemLiveData_New{} : std::next(things.begin(), below(int(things.size())))->second;
  }
  ItemStorageSlot some(const Things& things) {
    const ItemLiveData_New item = one(things);
    return {item.index, 1 + below(item.qtx), item.unique};
  }

  static std::string listed(const auto& things, auto tell) {
    std::set<std::string> lines;
    for (const auto& thing : things) lines.insert(tell(thing));
    return fmt::format("{}\n", fmt::join(lines, ", "));
  }
  static std::string shown() {
    const auto item = [](const auto& entry) {
      const ItemLiveData_New& its = entry.second;
      return fmt::format("{}:{}x{}{}", its.unique, its.index, its.qtx, its.itemLock == ItemLock::Lock ? " locked" : "");
    };
    std::string all = listed(GameMain::inventoryItems_New, item) + listed(GameMain::warehouseItems_New, item);
    for (const auto& [set, worn] : GameMain::equipedSet_New)
      all += listed(worn, [](const auto& entry) { return fmt::format("{} at {}", entry.first, int(entry.second)); });
    for (int slot = 0; slot < 8; ++slot) all += fmt::format("{} ", GameMain::quickSlotItem.get(slot).dwItem_Unique);
    return all + fmt::format("{} {} {}", int(GameMain::applyingItemSet), int64_t(GameMain::money),
                             int(GameMain::inventoryLimitWeight));
  }
  std::string kept() {
    return server.with([](GameServer::World& world) {
      const sandbox::Character& me = world.players.at(0)->me();
      const auto item = [](const sandbox::Item& its) {
        return fmt::format("{}:{}x{}{}", its.unique, its.index, its.count, its.locked ? " locked" : "");
      };
      std::string all = listed(me.bag, item) + listed(me.storage, item);
      for (const auto& set : me.worn) {
        std::vector<std::pair<uint64_t, size_t>> worn;
        for (size_t place = 0; place < set.size(); ++place)
          if (set[place]) worn.emplace_back(set[place], place);
        all += listed(worn, [](const auto& one) { return fmt::format("{} at {}", one.first, one.second); });
      }
      for (size_t slot = 0; slot < 8; ++slot) all += fmt::format("{} ", me.quickSlots[size_t(me.wornSet)][slot].item);
      return all + fmt::format("{} {} {}", me.wornSet, me.money, sandbox::weightLimit(me));
    });
  }

  // Gives what he does; empty: this item isn't for that.
  std::string act() {
    Things &bag = GameMain::inventoryItems_New, &storage = GameMain::warehouseItems_New;
    const ItemLiveData_New item = one(bag);
    const int kind = TextDataHolder::GetTextData_ItemInfo().find(item.index)->iItem_DetailType;
    switch (below(9)) {
      case 0:
      case 1:
        if (kind > int(ItemDetailType::STATGAINER)) return {};  // asks, or leads elsewhere
        return GameMain::EquipAndUse(item.unique), "uses";
      case 2: return NetworkMain::WarehouseTrade(StorageMove(below(2)), some(below(2) ? bag : storage)), "moves";
      case 3: {
        const bool out = below(2);
        std::map<uint64_t, ItemStorageSlot> each;
        for (int i = 0; i < 4; ++i) {
          const ItemStorageSlot slot = some(out ? storage : bag);
          each[slot.u64ItemUnique] = slot;
        }
        std::vector<ItemStorageSlot> slots;
        for (const auto& [unique, slot] : each) slots.push_back(slot);
        return NetworkMain::WarehouseTrade(StorageMove(out), slots), "moves several";
      }
      case 4: return below(2) ? NetworkProcess::SendItemSort() : NetworkProcess::SendStorageSort(), "sorts";
      case 5: return below(3) ? "" : (NetworkMain::ItemLock(item.unique), "locks");
      case 6: return NetworkProcess::SendItemDelete(item.unique, 1 + below(item.qtx)), "throws away";
      case 7: return NetworkProcess::SendPreset(below(PlayData::_iPresetCount)), "changes his set";
      default: return NetworkProcess::SendRegistQuickSlot(item.index, below(8), item.unique, 1), "fills a quick slot";
    }
  }
};

TEST_F(Agreement, WhateverThePlayerDoesWithHisThings) {
  order(12, 60);
  for (const int item : {111, 131, 202, 204, 213, 214, 221, 231, 241, 301, 302, 303, 601})
    NetworkMain::SendPacket(CP_GM_Msg{.iType = 1, .iIndex = item, .iCnt = 3});
  server.with([](GameServer::World& world) { return world.players.at(0)->me().bagSlots = 70; });  // it fills up
  GameMain::inventoryCnt = 70;
  GameMain::SetInventoryLimitWeight();
  live(1);
  ASSERT_EQ(shown(), kept());
  for (int step = 0; step < 150; ++step) {
    const std::string deed = act();
    if (deed.empty()) continue;
    live(0.5);
    ASSERT_TRUE(until([] { return !PlayerControl::IsUILocked(); })) << "he " << deed << " and waits for ever";
    ASSERT_EQ(shown(), kept()) << "he " << deed << " in step " << step;
  }
}
}  // namespace
