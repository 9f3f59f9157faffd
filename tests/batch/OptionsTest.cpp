// An item's options change into others.
#include "core/Wallet.h"
#include "features/upgrade/options/OptionChange.h"
#include "features/upgrade/options/OptionTrade_ArrayCon.h"
#include "features/upgrade/options/UICon_Confirm_OptionTrade.h"
#include "items/Bag.h"
#include "net/packets/ItemUpgrade.h"
#include "net/packets/Player.h"
#include "sandbox/Visitor.h"
#include "ui/dialogs/FeatureWindows.h"

namespace {
constexpr uint32_t options(uint32_t first, uint32_t second, uint32_t third) {
  return first | second << 8 | third << 16;
}

struct Options : Bag {
  static constexpr int necklace = 211, plain = 504, locking = 512, higher = 510;
  static constexpr uint64_t mine = 1ull << 32 | 5;
  Options() {
    GameMain::money = 100'000;
    ItemInfo_New info = wire(necklace, mine);
    info._ui32Identity = options(1, 2, 5);  // the last one is rare
    GameMain::inventoryItems_New.set(mine, ItemLiveData_New::from(info));
  }
  UICon_Confirm_OptionTrade& change(uint64_t unique = mine) {
    UIManager::ConfirmWin_OptionTrade(unique);
    frames(4);
    return *shown<UICon_Confirm_OptionTrade>();
  }
  Scope line(int place) { return {&shown<UICon_Confirm_OptionTrade>()->Listitem_Normal[size_t(place)].object()}; }
  std::vector<std::string> lines() {
    std::vector<std::string> all;
    for (int i = 0; i < 3; ++i) all.push_back(shows("Text_Stat", line(i)) ? text("Text_Stat", line(i)) : "");
    return all;
  }
  void answer(std::vector<uint32_t> sets, int result = 0, uint64_t unique = mine) {
    SP_StatChange_Result reply{.i32_Result = result, .ui32_ItemUnique = unique, .ui32_MaterialUnique = 90};
    std::copy(sets.begin(), sets.end(), reply.iStatIndex.begin());
    receive(reply);
  }
};

TEST_F(Options, WhatIsLockedStays) {
  give(locking, 90, 5);
  change();
  const std::vector<std::string> before = lines();
  EXPECT_EQ(text("_Text_Cost"), "1,000");
  click("OptionSave", 2);
  click("OptionSave", 0);
  EXPECT_EQ(text("_Text_Cost"), "6,000");
  click("OptionSave", 1);
  EXPECT_EQ(toasts().back(), tr("UI.SINSUNG.LOCK_MAX_ERROR"));
  tap("_Btn_OptionTrade");
  const auto asked = sent<CP_StatChange_Result>();
  EXPECT_EQ(asked.i32_Type, 1);
  EXPECT_EQ(asked.ui32_ItemUnique, 5u) << "the server knows the lower half";
  EXPECT_EQ(std::vector(asked.i32LockArray.begin(), asked.i32LockArray.end()), (std::vector{2, 0}));
  answer({0, options(1, 4, 5)});
  const std::vector<std::string> after = lines();
  EXPECT_EQ(after[0], before[0]);
  EXPECT_NE(after[1], before[1]);
  EXPECT_EQ(after[2], before[2]);
  EXPECT_TRUE(shows("_NewStatCon", line(1)));
  EXPECT_FALSE(shows("_NewStatCon", line(0)));
}

TEST_F(Options, TheResultIsInTheBagThoughTheWindowHasClosed) {
  give(plain, 90, 1);
  const std::vector<int> before = item(mine)->_Array_UniqueEffect;
  NetworkProcess::SendStatChange_Result(0, mine, 90, {-1, -1});
  answer({options(3, 0, 0)});
  EXPECT_NE(item(mine)->_Array_UniqueEffect, before);
  EXPECT_EQ(item(mine)->_Array_UniqueEffect[1], 0);

  give(HeroSword, 7);  // its options have a table of their own
  NetworkProcess::SendStatChange_Result(0, 7, 90, {-1, -1});
  answer({options(1, 2, 3)}, 0, 7);
  EXPECT_NE(item(7)->_Array_UniqueEffect, (std::vector{0, 0, 0}));
}

TEST_F(Options, AReplyThatComesAfterTheNextRequestChangesItsOwnItem) {
  give(plain, 90, 5);
  give(necklace, 7);
  change();
  for (const uint64_t asked : {mine, uint64_t(7)}) NetworkProcess::SendStatChange_Result(0, asked, 90, {-1, -1});
  answer({options(3, 1, 1)});
  answer({options(4, 1, 1)}, 0, 7);
  advance(1);
  EXPECT_FALSE(shown<OptionTrade_ArrayCon>()) << "there is nothing to choose";
  EXPECT_EQ(item(mine)->UniqueEFfBit[0], 3);
  EXPECT_EQ(item(7)->UniqueEFfBit[0], 4);
}

TEST_F(Options, ARefusalLeavesAllAsItWasAndThePlayerMayTryAgain) {
  give(locking, 90, 5);
  change();
  click("OptionSave", 2);
  const std::vector<std::string> before = lines();
  for (int i = 0; i < 2; ++i) {
    tap("_Btn_OptionTrade");
    answer({options(3, 3, 3)}, 421);
    EXPECT_EQ(toasts().back(), tr("UI.Mail.System.NoMoney"));
    EXPECT_EQ(lines(), before);
    EXPECT_FALSE(control("_Btn_OptionTrade")->dimmed);
  }
  EXPECT_EQ(sentCount<CP_StatChange_Result>(), 2);
}

TEST_F(Options, ARareOptionIsNotLostWithoutAWarning) {
  give(plain, 90, 5);
  change();
  click("OptionSave", 2);
  EXPECT_EQ(toasts().back(), tr("UI.UpgradeCon.OptionTrade.Confirm")) << "this stone locks nothing";
  tap("_Btn_OptionTrade");
  frames(4);
  EXPECT_EQ(sentCount<CP_StatChange_Result>(), 0);
  back();
  EXPECT_EQ(sentCount<CP_StatChange_Result>(), 0);
  give(locking, 91, 5);
  shown<UICon_Confirm_OptionTrade>()->Open(mine);
  GameMain::inventoryItems_New.erase(90);
  shown<UICon_Confirm_OptionTrade>()->Open(mine);
  click("OptionSave", 2);
  tap("_Btn_OptionTrade");
  EXPECT_EQ(sentCount<CP_StatChange_Result>(), 1);
}

TEST_F(Options, SeveralChangesAtOnceOfferAChoice) {
  give(plain, 90, 12);
  GameMain::money = 500;  // all of them cost no more than one
  change();
  tap("_Btn_OptionTrade_Array");
  EXPECT_EQ(sent<CP_StatChange_Result>().i32_Type, 15) << "and no warning: he may keep what he has";
  const std::vector<int> before = item(mine)->_Array_UniqueEffect;
  answer({options(1, 1, 1), 0, 0, options(3, 4, 0)});
  EXPECT_EQ(item(mine)->_Array_UniqueEffect, before);
  advance(1);
  EXPECT_FALSE(control("Button_Click")->touchable);
  EXPECT_FALSE(control("list_SetCon1"));

  back();  // it waits for him, whatever he taps
  tap("_Btn_OptionTrade");
  EXPECT_EQ(sentCount<CP_StatChange_Result>(), 1);
  advance(1);
  tap("list_SetCon3");
  tap("Button_Click");
  EXPECT_EQ(sent<CP_StatChange_Choice>().iType, 5);
  receive(SP_StatChange_Choice{.ui32_ItemUnique = mine});
  EXPECT_NE(item(mine)->_Array_UniqueEffect, before);
  EXPECT_EQ(item(mine)->_Array_UniqueEffect[2], 0);
  EXPECT_EQ(lines()[2], tr("UI.OPTION_TRADE.NONE_OPTION"));
  advance(1);
  tap("_Btn_OptionTrade_Array");
  EXPECT_EQ(sentCount<CP_StatChange_Result>(), 2) << "that was that";

  answer({});
  EXPECT_EQ(toasts().back(), tr("UI.UpgradeCon.OptionTrade.Item")) << "nothing has come of it";
  EXPECT_FALSE(shown<OptionTrade_ArrayCon>());
}

TEST_F(Options, WhoTapsOnceTooOftenPaysForNothing) {
  give(plain, 90, 12);
  GameMain::money = 100'000;
  change();
  const Rect pays = control("_Btn_OptionTrade")->object().screenRect();
  click("MiniInvenOpen", in<UICon_Confirm_OptionTrade>());
  advance(1);
  EXPECT_FALSE(control("_Button_Confirm")->object().screenRect().overlaps(pays));
  back();
  tap("_Btn_OptionTrade_Array");
  answer({options(1, 1, 1)});
  advance(1);
  EXPECT_FALSE(control("Button_Click")->object().screenRect().overlaps(pays));
}

TEST_F(Options, HisMoneyChangesWhileTheWindowIsOpen) {
  give(plain, 90, 5);
  change();
  receive(SP_Money{.i64Money = 499});
  EXPECT_TRUE(control("_Btn_OptionTrade")->dimmed);
  receive(SP_Money{.i64Money = 500});
  EXPECT_FALSE(control("_Btn_OptionTrade")->dimmed);
}

TEST_F(Options, TheStoneSuitsTheItemsGrade) {
  give(plain, 90, 5);
  give(HeroSword, 7);
  change(7);
  tap("_Btn_OptionTrade");
  EXPECT_EQ(toasts().back(), tr("UI.UpgradeCon.OptionTrade.Confirm")) << "none for this grade";
  give(higher, 91, 5);
  change(7);
  EXPECT_TRUE(shows("_Obj_NonOption"));
  tap("_Btn_OptionTrade");
  EXPECT_EQ(sent<CP_StatChange_Result>().ui32_MaterialUnique, 91u);
}

TEST(GameServerOptions, ChangesWhatIsNotLocked) {
  GameServer server;
  Visitor me(server, "갑돌이");
  CP_StatChange_Result order;
  order.i32LockArray = {{-1, -1}};
  for (const ItemInfo_New& one : me.heard<SP_MyCharacterInfo_New>().ItemLiveData) {
    if (one.iIndex == 211) order.ui32_ItemUnique = uint32_t(one.i64unique);
    if (one.iIndex == 512) order.ui32_MaterialUnique = uint32_t(one.i64unique);
  }
  server.with([&](GameServer::World& world) { return world.character(me.unique)->money = 6000; });
  uint32_t before = 0;
  for (const int locked : {-1, 1, 1}) {
    order.i32LockArray = {{locked, -1}};
    me.ask(order);
    const auto answer = me.heard<SP_StatChange_Result>();
    ASSERT_EQ(answer.i32_Result, 0);
    EXPECT_NE(answer.iStatIndex[0], 0u);
    if (locked == 1) {
      EXPECT_EQ(answer.iStatIndex[0] >> 8 & 0xFF, before >> 8 & 0xFF);
    }
    before = answer.iStatIndex[0];
  }
  me.ask(order);
  EXPECT_EQ(me.heard<SP_StatChange_Result>().i32_Result, 421) << "he has spent his coins";
}
}  // namespace
