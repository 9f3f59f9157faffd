// Whatever comes from outside, no thing of the player's is lost and no screen fails.
#include "Bag.h"
#include "core/Quests.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/UICon_Inven.h"
#include "features/inventory/UICon_Storage.h"
#include "features/inventory/UseItem.h"

namespace {
constexpr int unknown = 999'999;

struct Damaged : Bag {
  Damaged() { GameMain::mainQuest.iQuestIndex = 1000; }  // all is open
  ~Damaged() override {
    for (const Log::Line& line : Log::recent())
      if (line.type == LogType::Exception) ADD_FAILURE() << line.text;
  }
};

TEST_F(Damaged, WhatNoTableKnowsStaysAndDoesNothing) {
  SP_Item_Inven bag;
  bag.ItemLiveData[0] = wire(unknown, 1, 3);
  bag.ItemLiveData[1] = wire(Potion, 2, 5);
  receive(bag);
  GameMain::warehouseItems_New.set(9, ItemLiveData_New::from(wire(unknown, 9)));
  open<UICon_Inven>();
  EXPECT_EQ(text("Text_SlotNum"), "2 / 120");
  const Scope list{&control("InfinitScroll")->object()};
  for (int place : {0, 0, 1}) click("ClickListItem", row(place, list));
  GameMain::EquipAndUse(1);
  NetworkProcess::SendItemUse_New({.unique = 1});
  receive(SP_Item_Lock{.iResult = 1, .u64ItemUnique = 1});
  receive(SP_ItemUse{.itemInfo = wire(unknown, 1, 2)});
  receive(SP_Item_Sort{});

  auto& storage = open<UICon_Storage>();
  storage.DeadItemAdd(9, 1);
  storage.Storage_Single(9, 1, StorageMove::Out);
  storage.ClickAllStorageMode(1);
  EXPECT_EQ(sentCount<CP_ItemUse>() + sentCount<CP_Storage_Trade>(), 0);
  EXPECT_EQ(held(), (std::vector<uint64_t>{1, 2}));
}

TEST_F(Damaged, AnswersAboutThingsThatAreGone) {
  give(Potion, 1, 5);
  const auto gone = wire(Potion, 77, 3);
  receive(SP_ItemUse{.itemInfo = gone});
  receive(SP_ItemUse{.iResult = 2, .itemInfo = gone});
  receive(SP_Item_Del{.iItemIndex = Potion, .u64ItemUnique = 77});
  receive(SP_Item_Lock{.iResult = 1, .u64ItemUnique = 77});
  receive(SP_myEquip{.iEquipPos = 4, .u64ItemUnique = 77});
  receive(SP_myDequip{.u64ItemUnique = 77});
  receive(SP_SelectItemBoxUse{._i32ItemCount = 2});
  receive(SP_Storage_Trade{.iType = 1});
  receive(SP_STORAGE_TRADE_MANY{.iType = 1});
  SP_Item_Scrap_Bundle scrapped;
  scrapped.u64_Removed_Unique[0] = 77;
  receive(scrapped);
  EXPECT_EQ(held(), std::vector<uint64_t>{1});
  EXPECT_EQ(item(1)->qtx, 5);
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Damaged, WhatLeftTheStorageMeanwhileIsNoLongerMoved) {
  for (uint64_t unique : {1, 2})
    GameMain::warehouseItems_New.set(unique, ItemLiveData_New::from(wire(Potion, unique, 9)));
  auto& storage = open<UICon_Storage>();
  storage.DeadItemAdd(1, 9);
  storage.DeadItemAdd(2, 9);
  click("ClickStorageProcess");
  frames(5);
  receive(SP_Item_Del{.iType = 1, .u64ItemUnique = 1});
  receive(SP_Item_Del{.iType = 1, .u64ItemUnique = 2, .i32Count = 4});
  tap("RightBtn");
  const auto asked = sent<CP_STORAGE_TRADE_MANY>();
  EXPECT_EQ(asked.itemStorageSlot[0].u64ItemUnique, 2u);
  EXPECT_EQ(asked.itemStorageSlot[0].iItemCnt, 4);
  EXPECT_EQ(asked.itemStorageSlot[1].u64ItemUnique, 0u);
}
}  // namespace
