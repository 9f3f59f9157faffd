#include "core/AddedEffects.h"
#include "core/Items.h"
#include "engine/ui/Taps.h"
#include "features/soulfire/UICon_SoulFire.h"
#include "net/packets/Fortune.h"
#include "support/Field.h"

namespace {
constexpr int blue = 1, red = 2, wick = 618, missed = 554;

struct SoulFires : Field {
  SoulFires() {
    info.level = 20;
    info.ItemLiveData[0] = {.iIndex = wick, ._ui32Count = 100, .dwDetail = 100, .i64unique = 90};
    receive(info);
    enter({10, 10});
    steps(8);
    receive(SP_SOULFIRE_DETAIL_ONOFF{._bSoulFireDetailOnOff = 1});
    open<UICon_SoulFire>();
  }
  void steps(int ofBlue) {
    SP_SOULFIRE_INFO fire{._i32SoulFireCount = 1000};
    fire._i32SoulFireList[0] = ofBlue;
    receive(fire);
  }
  void answer(int result, int step) {
    receive(SP_SOULFIRE_ENFORCE{._i32Result = result, ._i32SoulFireNumber = blue, ._i32EnforceNumber = step});
    advance(1.2);
  }
};

TEST_F(SoulFires, AStepIsTriedAfterAQuestionAndShowsWhatItBrings) {
  steps(2);
  tap("_EnchantButton");
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_SOULFIRE_ENFORCE>()._i32EnforceNumber, 3);
  answer(missed, 2);
  EXPECT_EQ(PlayData::_SoulFireList[0], 2);
  click("ClickMessageSkipButton");
  tap("_EnchantButton");
  EXPECT_EQ(sentCount<CP_SOULFIRE_ENFORCE>(), 2);
  answer(0, 3);
  EXPECT_EQ(PlayData::_SoulFireList[0], 3);
  EXPECT_EQ(PlayData::_NeedSoulFire, 30);
  frames(4);
  EXPECT_TRUE(shown<UICon_SoulFire>());
  EXPECT_EQ(sentCount<CP_SOULFIRE_ENFORCE>(), 2);
}

TEST_F(SoulFires, OnAndOnEndsWhereTheLevelEnds) {
  steps(5);  // the seventh wants level 20, the eighth 25
  tap("_AutoEnchantButton");
  frames(4);
  tap("RightBtn");
  EXPECT_TRUE(shows("_AutoEnchantButtonConObject"));
  answer(0, 6);
  answer(missed, 6);
  answer(0, 7);
  EXPECT_EQ(sentCount<CP_SOULFIRE_ENFORCE>(), 3);
  EXPECT_FALSE(shows("_AutoEnchantButtonConObject"));
  EXPECT_FALSE(shows("_ScreenLockObject"));
  EXPECT_TRUE(Taps::isUnseen(control("_EnchantButton")->object().screenRect().center()))
      << "it lies where he stops the run";
}

TEST_F(SoulFires, ItGoesOutOnceAndWhatIsTriedGoesOn) {
  steps(5);
  receive(SP_SOULFIRE_ONOFF{._i32Type = 1});
  tap("_AutoEnchantButton");
  frames(4);
  tap("RightBtn");
  for (int left : {1, 0}) receive(SP_SOULFIRE_COUNT{._i32SoulFireCount = left});
  EXPECT_EQ(sentCount<CP_SOULFIRE_ONOFF>(), 1);
  receive(SP_SOULFIRE_ONOFF{._i32Type = 0});
  advance(1.2);
  answer(missed, 5);
  EXPECT_EQ(sentCount<CP_SOULFIRE_ENFORCE>(), 2);
}

TEST_F(SoulFires, AllStepsAreReadFromTheOneThatIsReached) {
  click("ClickStatOpenButton");
  frames(6);
  SoulFIreInfoCon& panel = *shown<UICon_SoulFire>()->_SoulFIreInfoCon;
  const Rect line = panel._StatInfo[7].object().screenRect(), list = panel._StatScroll.object().screenRect();
  EXPECT_GE(line.y, list.y - 1);
  EXPECT_LE(line.y + line.height, list.y + list.height + 1);
}

TEST_F(SoulFires, AStepThatIsLookedAtStaysWhileEnergyBurnsAway) {
  steps(2);
  const std::string next = text("_StapNameText");
  shown<UICon_SoulFire>()->_SoulFireConRectTr->_Slot[5].SetSoulFireInfo();
  const std::string chosen = text("_StapNameText");
  EXPECT_NE(chosen, next);
  receive(SP_SOULFIRE_COUNT{._i32SoulFireCount = 900});
  EXPECT_EQ(text("_StapNameText"), chosen);
  steps(3);
  EXPECT_NE(text("_StapNameText"), chosen) << "there is a new next one";
}

TEST_F(SoulFires, WhatBurnsIsAddedUpAndARefusalChangesNothing) {
  receive(SP_SOULFIRE_ONOFF{._i32Type = 1});
  const auto gives = [] { return growthText(enum_AddEffectType::SoulfireBuff); };
  EXPECT_NE(gives(), "");
  click("ClickApply");
  EXPECT_EQ(sent<CP_SOULFIRE_DETAIL_ONOFF>()._bSoulFireDetailOnOff, 0);
  receive(SP_SOULFIRE_DETAIL_ONOFF{._i32Result = 1});
  EXPECT_TRUE(shows("_ApplyObject"));
  receive(SP_SOULFIRE_DETAIL_ONOFF{});
  EXPECT_EQ(gives(), "");
  receive(SP_SOULFIRE_ONOFF{._i32Result = 547, ._i32Type = 0});
  EXPECT_TRUE(PlayData::_SoulFireOn);
}
}  // namespace
