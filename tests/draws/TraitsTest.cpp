// The traits of beasts and transformations are rolled anew.
#include "core/Beasts.h"
#include "core/Items.h"
#include "core/Texts.h"
#include "core/Wallet.h"
#include "features/companions/UICon_Confirm_Sinsung.h"
#include "net/packets/Beasts.h"
#include "net/packets/Inventory.h"
#include "net/packets/Player.h"
#include "support/Field.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/Refresh.h"
#include "ui/items/UICon_MiniInven.h"

namespace {
struct Traits : Field {
  enum { beast = 4, form = 1, strength = 1, health = 61, wit = 21 };
  enum : uint64_t { stones = 90, otherStones = 91 };
  Traits() {
    GameMain::money = 100'000;
    give(509, stones, 10);
    SP_SinSu_List all;
    all.stSinsuList[0] = {
        .iIndex = beast, .iCount = 1, .iSinsungStat = {{strength, health, wit}}, .iSinsungVar = {{5, 9, 30}}};
    all.stTransformList[0] = {.iIndex = form, .iCount = 1};
    receive(all);
  }
  static void give(int index, uint64_t unique, int count, bool locked = false) {
    GameMain::inventoryItems_New.set(
        unique, ItemLiveData_New::from(
                    {.iIndex = index, ._ui32Count = count, .dwDetailTwo = uint32_t(locked), .i64unique = unique}));
  }
  UICon_Confirm_Sinsung& visit(enum_SinsungType type = enum_SinsungType::Sinsu, int piece = beast) {
    UIManager::ConfirmWin_Sinsung(type, piece);
    frames(4);
    return *shown<UICon_Confirm_Sinsung>();
  }
  Scope line(size_t row) { return {&shown<UICon_Confirm_Sinsung>()->SinSung_Stat_Before[row].object()}; }
  bool isLocked(size_t row) { return control("_Image_Lock", line(row))->spriteName == "Icon_Lock_Bundle"; }
  std::string needed() { return text("Text_ConsumeCount").substr(tr("UI.SINSUNG.ENCHANT_COST_COUNT").size()); }
  static uint32_t trait(int stat, int value) { return uint32_t(stat) | uint32_t(value) << 16; }
};

TEST_F(Traits, WhatIsLockedStaysAndComesFirst) {
  visit();
  EXPECT_TRUE(shows("_Text_Stat", line(2)));
  EXPECT_FALSE(shows("_Text_Stat", line(3)));
  EXPECT_FALSE(control("_Button_Keep")->touchable);
  EXPECT_EQ(needed(), "1");
  click("ClickLock", line(2));
  EXPECT_EQ(needed(), "2");
  tap("_Button_Enchant");
  const auto asked = sent<CP_SinSung_Buyeo>();
  EXPECT_EQ(asked.iType, 1);
  EXPECT_EQ(asked.iLockBit, 1 << 2);
  EXPECT_EQ(asked.u64ItemUnique, stones);
  receive(SP_SinSung_Buyeo{.iSinsuIndex = beast, .dwSinsungInfo = {{trait(wit, 30), trait(health, 3)}}, .iType = 1});
  EXPECT_TRUE(isLocked(0));
  EXPECT_FALSE(isLocked(1));
  EXPECT_FALSE(shows("_Text_Stat", line(2)));
  EXPECT_FALSE(control("_Button_Keep")->touchable);
  visit();
  click("ClickLock", line(0));
  tap("_Button_Enchant");
  EXPECT_EQ(sentCount<CP_SinSung_Buyeo>(), 2);
  receive(SP_SinSung_Buyeo{.iResult = 1, .iSinsuIndex = beast, .iType = 1});
  EXPECT_TRUE(control("_Button_Keep")->touchable) << "it was left open, and no other has come";
  click("ClickCancel");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_Apply_SinSung_Buyeo>().iConfirm, 2);
}

TEST_F(Traits, WhoEarnsThePriceWhileTheWindowIsOpenRollsAtOnceAndKeepsHisLocks) {
  visit();
  click("ClickLock", line(2));
  const auto canRoll = [&](int64_t coins) {
    receive(SP_Money{.i64Money = coins});
    return control("_Button_Enchant")->touchable;
  };
  EXPECT_FALSE(canRoll(999));
  EXPECT_TRUE(canRoll(1000));
  EXPECT_TRUE(isLocked(2));
  GameMain::inventoryItems_New.at(stones).itemLock = ItemLock::Lock;
  EXPECT_FALSE(canRoll(100'000)) << "money isn't all that it takes";
}

TEST_F(Traits, ARareOneIsNotLostWithoutAWarning) {
  visit();
  tap("_Button_Enchant");
  frames(4);
  EXPECT_EQ(sentCount<CP_SinSung_Buyeo>(), 0);
  back();
  EXPECT_EQ(sentCount<CP_SinSung_Buyeo>(), 0);
}

TEST_F(Traits, AUsedUpMaterialIsNeverSentAgain) {
  give(509, otherStones, 1);
  visit();
  click("ClickLock", line(2));
  GameMain::inventoryItems_New.erase(stones);
  UIManager::UpdateItem();
  frames(2);
  EXPECT_FALSE(control("_Button_Enchant")->touchable) << "he chooses the next one himself";
  EXPECT_EQ(needed(), "1");
  EXPECT_EQ(text("Text_Cost"), "1,000") << "what it will cost";
  visit();
  EXPECT_TRUE(control("_Button_Enchant")->touchable);
  give(509, otherStones, 1, true);
  UIManager::UpdateItem();
  frames(2);
  EXPECT_FALSE(control("_Button_Enchant")->touchable) << "what is left is locked";
}

TEST_F(Traits, WhoTriesOrLeavesThemLeavesTheChoiceOfMaterialsToo) {
  give(508, otherStones, 3);
  for (const char* goesOn : {"ClickSinSungEnchant", "Close"}) {
    visit(enum_SinsungType::Transform, form).MiniInvenOpen();
    frames(4);
    ASSERT_TRUE(shown<UICon_MiniInven>());
    click<UICon_Confirm_Sinsung>(goesOn);
    frames(2);
    EXPECT_FALSE(shown<UICon_MiniInven>()) << goesOn;
  }
}

TEST_F(Traits, AStoneThatOnlyEngravesIsNoneOfTheirMaterials) {
  constexpr int engraves = 514, bestows = 508, alsoBestows = 521;
  give(engraves, stones, 3);
  give(bestows, otherStones, 3);
  visit(enum_SinsungType::Transform, form).MiniInvenOpen();
  frames(4);
  std::vector<int> offered;
  for (int i = 0; const auto* one = shown<UICon_MiniInven>()->_infinitScroll.row(i); ++i)
    offered.push_back(one->_ItemIcon->index);
  EXPECT_EQ(offered, (std::vector{bestows, alsoBestows}));
}

TEST_F(Traits, TransformationsHaveTheirOwn) {
  give(508, otherStones, 3);
  visit(enum_SinsungType::Transform, form);
  EXPECT_TRUE(shows("_Obj_NonSinsung"));
  tap("_Button_Enchant");
  EXPECT_EQ(sent<CP_SinSung_Buyeo>().iType, 3);
  EXPECT_EQ(sent<CP_SinSung_Buyeo>().u64ItemUnique, otherStones);
  receive(SP_SinSung_Buyeo{.iSinsuIndex = form, .dwSinsungInfo = {{trait(strength, 2)}}, .iType = 2});
  EXPECT_FALSE(shows("_Obj_NonSinsung"));
  back();
  UIManager::ConfirmWin_Sinsung(enum_SinsungType::Transform, 2);
  frames(4);
  EXPECT_FALSE(shown<UICon_Confirm_Sinsung>()) << "he doesn't have that one";
}
}  // namespace
