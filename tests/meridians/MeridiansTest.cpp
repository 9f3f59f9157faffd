// The player opens the nodes of his meridians.
#include "core/Items.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "features/meridians/UICon_GyeongMaek.h"
#include "net/packets/Draws.h"
#include "support/Field.h"

namespace {
constexpr int blackBead = 5003;
constexpr uint32_t attempt = 1 << 20;
constexpr uint32_t nodes(int count) { return (1u << count) - 1; }

struct Meridians : Field {
  Meridians() {
    own(blackBead, 1, 500);
    tell(0);
  }
  static void own(int item, uint64_t unique, int count) {
    GameMain::inventoryItems_New.set(
        unique, ItemLiveData_New::from({.iIndex = item, ._ui32Count = count, .i64unique = unique}));
  }
  UICon_GyeongMaek& visit() {
    auto& screen = open<UICon_GyeongMaek>();
    count();
    return screen;
  }
  void count() { receive(SP_SYNTHESIS_FULLSTACK_COUNT{.i32Type = 4, .i32TradeCount = {{3, 3, 3}}}); }
  void tell(uint32_t firstPage) {
    SP_GYEONGMAEK_LIST list;
    list._i32GyeongMaekList[0] = firstPage;
    receive(list);
  }
  bool lit(int node) const { return shows("GMIcon_Activate", icon(node)); }
  Scope icon(int node) const {
    return {&known<UICon_GyeongMaek>()->MainGyeongmaek->list_GyeongMaekIcons[size_t(node)].object()};
  }
  bool can(const char* button) const { return control(button)->touchable; }
};

TEST_F(Meridians, WhatAnAttemptHasOpenedAppearsOneByOneAndBringsItsSkill) {
  tell(nodes(8) | 4 * attempt);
  UICon_GyeongMaek& screen = visit();
  EXPECT_EQ(text("Text_CurGyeongmaekGrade"), tr("UI.Gyeongmaek.CurLevel") + "여덟째 혈");
  EXPECT_EQ(text("Text_OneGoods"), "25");
  tap("Btn_OneTry");
  EXPECT_EQ(sent<CP_GYEONGMAEK>()._i32Type, 0);
  EXPECT_TRUE(PlayerControl::IsUILocked());

  tell(nodes(10) | 5 * attempt);
  count();
  EXPECT_FALSE(PlayerControl::IsUILocked());
  EXPECT_EQ(GameMain::listGyeongMaekAttain.size(), 10u) << "they count at once";
  EXPECT_FALSE(lit(8));
  EXPECT_FALSE(can("Btn_OneTry"));
  screen.ClickSubTab(1);
  EXPECT_EQ(text("Text_GyeongMaekName"), meridians::nameOf(0, 0)) << "first the player sees what he has got";
  advance(0.25);
  EXPECT_TRUE(lit(8));
  EXPECT_FALSE(lit(9));
  advance(1.5);
  EXPECT_TRUE(lit(9));
  EXPECT_TRUE(can("Btn_OneTry"));
  EXPECT_EQ(text("Text_OneGoods"), "30");
  EXPECT_NE(text("Text_Content1").find("무예의 뿌리"), std::string::npos);
}

TEST_F(Meridians, FiveAttemptsAreFiveRequestsAndTheLastAnswerEndsTheWaiting) {
  tell(attempt * 7);
  visit();
  EXPECT_EQ(text("Text_FiveTry"), "3회 관통") << "ten in all";
  EXPECT_EQ(text("Text_FiveGoods"), std::to_string(40 + 45 + 50));
  forgetSent();
  tap("Btn_FiveTry");
  EXPECT_EQ(sentCount<CP_GYEONGMAEK>(), 3);
  tell(nodes(1) | 8 * attempt);
  receive(SP_GYEONGMAEK{._i32Result = 421});
  EXPECT_TRUE(PlayerControl::IsUILocked());
  tell(nodes(2) | 9 * attempt);
  count();
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Meridians, AttemptsThatAWholePageNeedsNoMoreAreNoFailure) {
  tell(nodes(18) | 7 * attempt);
  visit();
  tap("Btn_FiveTry");
  tell(nodes(20) | 8 * attempt);
  Log::forget();
  forgetSent();
  for (int needless = 0; needless < 2; ++needless)
    receive(SP_GYEONGMAEK{._i32Result = 421, ._i32OpenCount = meridians::nodes});
  EXPECT_FALSE(Log::has("toast: "));
  EXPECT_EQ(sentCount<CP_SYNTHESIS_FULLSTACK_COUNT>(), 1) << "what has failed is counted after the last answer";
  count();
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Meridians, WhoHasTooLittleIsToldSoAndNothingIsSent) {
  own(blackBead, 1, 20);
  visit();
  forgetSent();
  tap("Btn_FiveTry");
  EXPECT_EQ(sentCount<CP_GYEONGMAEK>(), 0);
  EXPECT_TRUE(Log::has("toast: " + tr("SYSTEM.ERROR.NotEnoughGoods")));
  tap("Btn_OneTry");
  EXPECT_EQ(sentCount<CP_GYEONGMAEK>(), 1);
}

TEST_F(Meridians, ABonusThatIsNotFullYetSaysSo) {
  visit();
  forgetSent();
  tap("Btn_Receive0");
  EXPECT_TRUE(Log::has("toast: " + tr("UI.SYNTHESISBONUS_ERROR")));
  EXPECT_EQ(sentCount<CP_SYNTHESIS_FULLSTACK_REQUSET>(), 0);
}

TEST_F(Meridians, APageIsBegunAnewAfterTwoQuestions) {
  GameMain::money = 1000;
  tell(nodes(3) | 2 * attempt);
  visit();
  forgetSent();
  tap("Btn_Reset");
  frames(5);
  tap("Button_Confirm");
  frames(5);
  EXPECT_EQ(sentCount<CP_GYEONGMAEK>(), 0);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_GYEONGMAEK>()._i32Type, 1);
  tell(0);
  EXPECT_FALSE(lit(0));
  EXPECT_EQ(text("Text_CurGyeongmaekGrade"), tr("UI.Gyeongmaek.CurLevel"));
}

TEST_F(Meridians, AWholePageAsksForNothingMore) {
  tell(nodes(20) | 10 * attempt);
  visit();
  for (const char* button : {"Btn_OneTry", "Btn_FiveTry", "Btn_Reset"}) EXPECT_FALSE(can(button)) << button;
  EXPECT_EQ(text("Text_OneGoods"), "-");
}

TEST_F(Meridians, APageSaysWhatItAsksOfThePlayer) {
  UICon_GyeongMaek& screen = visit();
  EXPECT_FALSE(shows("BG_Deco"));
  screen.ClickMainTab(1);
  frames(2);
  EXPECT_EQ(text("Text_BGDeco"), "필요 조건 : 무예의 뿌리 습득");
  own(5008, 2, 10);
  frames(2);
  forgetSent();
  tap("Btn_OneTry");
  EXPECT_EQ(sentCount<CP_GYEONGMAEK>(), 1) << "the server decides";
  GameMain::holdSkill.add(102, {.iSkillIndex = 102, .iSkillLevel = 1});
  tell(0);
  EXPECT_FALSE(shows("BG_Deco"));
}

TEST_F(Meridians, SureAttemptsAreMadeOneByOne) {
  UICon_GyeongMaek& screen = visit();
  own(5009, 2, 9);
  screen.ClickMainTab(5);
  frames(2);
  EXPECT_TRUE(can("Btn_OneTry"));
  EXPECT_FALSE(can("Btn_FiveTry"));
  click("GyeongMaekPercentage");
  EXPECT_EQ(text("Text_OnePercen"), "100 %");
}
}  // namespace
