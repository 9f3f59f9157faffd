// What the server says about the player's things, and what he asks of it.
#include "Bag.h"
#include "core/ItemChecks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "core/Skills.h"
#include "core/TextColors.h"
#include "features/chat/Lines.h"
#include "features/inventory/BagMessages.h"
#include "features/inventory/UseItem.h"
#include "ui/badges/BadgeManager_New.h"

namespace {
using Messages = Bag;
using GameMain::quickSlotItem;

TEST_F(Messages, GainsAreToldAndNothingIsLost) {
  give(Potion, 1, 3);
  receive(SP_Item{.iType = 102, .item = wire(Potion, 1, 5)});
  EXPECT_EQ(item(1)->qtx, 5);
  EXPECT_EQ(UIManager::dic_ChatData.rbegin()->second.strChat,
            tr("UI.EARN.ITEM.QUANTITY.MSG",
               {{"<ITEM>",
                 UIManager::RichTextColor(enum_TextColor::Rank_1,
                                          TextDataHolder::GetTextData_ItemInfo().GetItemName(Potion, false, 0, false))},
                {"<ITEM_QUANTITY>", "2"}}));
  const size_t lines = UIManager::dic_ChatData.size();
  receive(SP_Item{.iType = 2, .item = wire(Potion, 1, 4)});
  EXPECT_EQ(item(1)->qtx, 4);
  EXPECT_EQ(UIManager::dic_ChatData.size(), lines) << "less is no gain";
  receive(SP_Item{.iType = 2, .item = wire(Hat, 2)});
  EXPECT_TRUE(item(2)) << "a change of what the client lacked brings it";
  receive(SP_Item{.iType = 1, .item = wire(Hat, 3)});
  receive(SP_Item{.iType = 0, .item = wire(999999, 4)});
  EXPECT_EQ(held(), (std::vector<uint64_t>{1, 2}));
}

TEST_F(Messages, EquipmentAloneMarksTheBagWhereItsPlaceIsFree) {
  const auto marked = [] { return BadgeManager_New::isOn(enum_MenuIcon_New::Inventory); };
  give(Sword, 1);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  receive(SP_Item{.item = wire(Sword, 2)});
  EXPECT_FALSE(marked());
  receive(SP_Item{.item = wire(Potion, 3)});
  receive(SP_Item{.item = wire(Sword, 4)});
  EXPECT_TRUE(marked()) << "the potion is new";
}

TEST_F(Messages, WhatGoesIsTakenOffEverywhere) {
  give(Sword, 1);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  GameMain::wearSet(1);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  receive(SP_Item_Del{.iResult = 7, .u64ItemUnique = 1});
  EXPECT_FALSE(item(1)) << "whatever the result";
  EXPECT_FALSE(GameMain::IsEquiped(1, true));
  receive(SP_Item_Del{.iType = 5, .u64ItemUnique = 1});
}

TEST_F(Messages, ASortKeepsWhatItForgets) {
  for (uint64_t unique : {1, 2, 3}) give(Potion, unique);
  SP_Item_Sort order;
  order.u64ItemUnique[0] = 3;
  order.u64ItemUnique[1] = 3;
  order.u64ItemUnique[2] = 1;
  receive(order);
  EXPECT_EQ(held(), (std::vector<uint64_t>{3, 1, 2}));
  receive(SP_Item_Sort{});
  EXPECT_EQ(held().size(), 3u);
}

TEST_F(Messages, TheLockIsTheServers) {
  give(Sword, 1);
  NetworkMain::ItemLock(1);
  EXPECT_EQ(sent<CP_Item_Lock>().u64ItemUnique, 1u);
  EXPECT_TRUE(PlayerControl::IsUILocked());
  receive(SP_Item_Lock{.iResult = 1, .u64ItemUnique = 1});
  EXPECT_EQ(item(1)->itemLock, ItemLock::Lock);
  EXPECT_FALSE(PlayerControl::IsUILocked());
  receive(SP_Item_Lock{.iResult = 62, .u64ItemUnique = 1});
  EXPECT_EQ(item(1)->itemLock, ItemLock::Lock);
}

TEST_F(Messages, DeletingAsksForNoMoreThanThereIs) {
  give(Potion, 1, 5);
  NetworkProcess::SendItemDelete(1, 99);
  EXPECT_EQ(sent<CP_Item_Del>().i32Item_Count, 5);
  NetworkProcess::SendItemDelete(2, 1);
  EXPECT_EQ(sentCount<CP_Item_Del>(), 1);
  const NetworkProcess::ItemLeft many[] = {{1, 0}};
  NetworkProcess::SendItemScrapBundle(many);
  EXPECT_EQ(sent<CP_Item_Scrap_Bundle>().i32ItemCount[0], 5);
}

TEST_F(Messages, ThingsMoveBetweenBagAndStorage) {
  GameMain::warehouseItems_New.add(9, ItemLiveData_New::from(wire(Potion, 9, 10)));
  NetworkMain::WarehouseTrade(StorageMove::Out, ItemStorageSlot{Potion, 4, 9});
  receive(SP_Storage_Trade{.iType = 1, .ItemInfo = wire(Potion, 20, 4)});
  EXPECT_EQ(GameMain::warehouseItems_New.at(9).qtx, 6);
  EXPECT_EQ(item(20)->qtx, 4);

  constexpr std::pair<int, size_t> refusals[] = {{816, 0}, {819, 1}};
  for (const auto& [why, told] : refusals) {
    receive(SP_Storage_Trade{.iType = 1, .iResult = why});
    EXPECT_EQ(toasts().size(), told) << why;
  }

  const ItemStorageSlot rest[] = {{Potion, 6, 9}};
  NetworkMain::WarehouseTrade(StorageMove::Out, rest);
  receive(SP_STORAGE_TRADE_MANY{.iType = 1, .iResult = 45});
  EXPECT_EQ(GameMain::warehouseItems_New.at(9).qtx, 6) << "refused";
  NetworkMain::WarehouseTrade(StorageMove::Out, rest);
  receive(SP_STORAGE_TRADE_MANY{.iType = 1});
  EXPECT_TRUE(GameMain::warehouseItems_New.empty());

  SP_STORAGE_TRADE_MANY stored;
  stored.stStorageInfo[0] = wire(Hat, 30);
  receive(stored);
  EXPECT_EQ(GameMain::warehouseItems_New.at(30).index, Hat);
}

TEST_F(Messages, OnlyWhatIsOverIsSaidToBe) {
  constexpr int fairPotion = 313;  // lasts a week
  for (const bool isOver : {false, true}) {
    ItemInfo_New potion = wire(fairPotion, 1);
    potion.endTimeStamp = GameMain::GetTImestampNowRealTime() + (isOver ? 0 : 7000);
    GameMain::inventoryItems_New.set(1, ItemLiveData_New::from(potion));
    receive(SP_Item_Del{.iItemIndex = fairPotion, .u64ItemUnique = 1});
    EXPECT_EQ(toasts().size(), size_t(isOver)) << "thrown away, or stored";
  }
}

TEST_F(Messages, MoreSlotsCarryMore) {
  receive(SP_Increace_Inventory{.iType = 0, .iInvenCnt = 60});
  EXPECT_EQ(GameMain::inventoryCnt, 60);
  EXPECT_EQ(GameMain::inventoryLimitWeight, 12000);
  receive(SP_Increace_Inventory{.iResult = 46, .iType = 1, .iInvenCnt = 0});
  EXPECT_EQ(GameMain::wherehouseCnt, 20);
}

TEST_F(Messages, AnotherWeaponTakesThePlaceOfTheFirst) {
  give(Sword, 1);
  give(HeroSword, 2);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  GameMain::EquipAndUse(2);
  EXPECT_EQ(sent<CP_Dequip>().u64ItemUnique, 1u);
  EXPECT_EQ(sent<CP_Equip>().u64ItemUnique, 2u);
  receive(SP_myDequip{.u64ItemUnique = 1});
  receive(SP_myEquip{.iEquipPos = 4, .u64ItemUnique = 2});
  EXPECT_EQ(GameMain::equipedItem.keys(), std::vector<uint64_t>{2});
  EXPECT_FALSE(PlayerControl::IsUILocked());
  GameMain::EquipAndUse(2);
  EXPECT_EQ(sent<CP_Dequip>().u64ItemUnique, 2u);
  receive(SP_myEquip{.iEquipPos = 4, .u64ItemUnique = 99});
  EXPECT_EQ(held().size(), 2u);
}

TEST_F(Messages, NobodyTakesHisWeaponOffForOneThatHeCantWearYet) {
  give(Sword, 1);
  give(HeroSword, 2);
  GameMain::wear(1, ItemEquipPos_New::ITEM_POS_WEAPON);
  me.level_ = 5;
  GameMain::EquipAndUse(2);
  EXPECT_EQ(sentCount<CP_Dequip>() + sentCount<CP_Equip>(), 0);
  ASSERT_FALSE(toasts().empty());
  EXPECT_EQ(toasts().back(), tr("UI.ITEM.LEVEL.ERROR.MSG.1", {{"<LEVEL>", "30"}}));
}

TEST_F(Messages, APresetChangesQuickSlotsAndEquipment) {
  GameMain::equipedSet_New[1].add(7, ItemEquipPos_New::ITEM_POS_CAP);
  SP_USER_PRESET preset{.i32PresetNumber = 1};
  preset.myQuickSlot[2] = {.u64ItemUnique = 5, .iAutoUse = 1, .iSkill_Index = Potion, .iType = 1};
  receive(preset);
  EXPECT_EQ(quickSlotItem.at(2).iIndex, Potion);
  EXPECT_TRUE(GameMain::equipedItem.contains(7));
  EXPECT_EQ(PlayData::_iPresetNumber, 1);
}

TEST_F(Messages, AQuickSlotTakesUpTheNextStack) {
  give(Potion, 1);
  quickSlotItem[3] = {1, Potion, 1, 1};
  receive(SP_ItemUse{.itemInfo = wire(Potion, 1, 0)});
  EXPECT_FALSE(item(1));
  EXPECT_EQ(quickSlotItem.at(3).iIndex, Potion) << "it waits";
  receive(SP_Item{.item = wire(Potion, 2, 10)});
  EXPECT_EQ(sent<CP_QuickSlot>().u64ItemUnique, 2u);
  EXPECT_EQ(sent<CP_QuickSlot_Auto>().iQuickSlotIndex, 3);
  EXPECT_FALSE(UIManager::busyOverlayShown()) << "he fights on";
}

// --- use

TEST_F(Messages, APotionIsUsedAndCoolsDown) {
  give(Potion, 1, 2);
  NetworkProcess::SendItemUse_New({.unique = 1, .count = 3});
  EXPECT_EQ(sentCount<CP_ItemUse>(), 0) << "more than there are";
  NetworkProcess::SendItemUse_New({.unique = 1});
  EXPECT_EQ(sent<CP_ItemUse>().ItemIndex, Potion);
  receive(SP_ItemUse{.itemInfo = wire(Potion, 1, 1)});
  EXPECT_EQ(item(1)->qtx, 1);
  NetworkProcess::SendItemUse_New({.unique = 1});
  EXPECT_EQ(sentCount<CP_ItemUse>(), 1);
  receive(SP_ItemUse{.iResult = 2, .itemInfo = wire(Potion, 1, 1)});
  EXPECT_FALSE(item(1)) << "the server doesn't know it";
}

TEST_F(Messages, AScrollKnowsWhetherItsRequestRuns) {
  constexpr int scroll = 407, request = 4;
  give(scroll, 1, 2);
  GameMain::dic_RegistSubQuestData.add(request, {});  // a quest that only shares its number
  GameMain::dic_RegistRequestData.add(request, {1, request, -1, false, false, false});
  NetworkProcess::SendItemUse_New({.unique = 1});
  frames(5);
  tap("RightBtn");
  EXPECT_EQ(sentCount<CP_ItemUse>(), 1);
  receive(SP_ItemUse{.itemInfo = wire(scroll, 1, 1)});
  GameMain::dic_RegistRequestData.at(request).RequestStart(1, request, 0);
  NetworkProcess::SendItemUse_New({.unique = 1});
  frames(5);
  EXPECT_EQ(text("Text_Content1"), tr("UI.MISSION.ERROR.MSG.3"));
}

std::vector<std::pair<int, int>> buffs;  // item, group
struct Buffs : Bag {
  const Attach<field::OverlapGroups()> inForce{field::ItemBuffs, [] { return buffs; }};
  Buffs() { buffs.clear(); }
};

TEST_F(Buffs, TheQuestionIsAboutTheItemThatItNames) {
  give(Gainer, 1);
  give(Potion, 2, 9);
  buffs = {{312, 1}};  // the stronger one of its group
  NetworkProcess::SendItemUse_New({.unique = 1, .byItself = true});
  frames(5);
  EXPECT_FALSE(shows("Text_Content1")) << "nobody is there to be asked";
  NetworkProcess::SendItemUse_New({.unique = 1});
  frames(5);
  NetworkProcess::SendItemUse_New({.unique = 2});  // auto-play drinks meanwhile
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, 2u);
  receive(SP_ItemUse{.itemInfo = wire(Potion, 2, 8)});
  forgetSent();
  tap("RightBtn");
  EXPECT_EQ(sent<CP_ItemUse>().u64ItemUnique, 1u);
}

TEST_F(Buffs, ACharmIsSentOnceUntilItsAnswer) {
  give(Gainer, 1, 5);
  NetworkProcess::SendItemUse_New({.unique = 1});
  NetworkProcess::SendItemUse_New({.unique = 1});
  EXPECT_EQ(sentCount<CP_ItemUse>(), 1);
  receive(SP_ItemUse{.iResult = 77, .itemInfo = {.i64unique = 1}});  // a refusal names no more
  NetworkProcess::SendItemUse_New({.unique = 1});
  EXPECT_EQ(sentCount<CP_ItemUse>(), 2);
}
}  // namespace
