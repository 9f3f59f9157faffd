#include "core/Wallet.h"
#include "devtools/Finger.h"
#include "engine/ui/Taps.h"
#include "features/companions/UICon_Companions.h"
#include "features/draws/Draws.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "net/packets/Beasts.h"
#include "net/packets/Draws.h"
#include "support/Field.h"
#include "ui/badges/GrowthBadges.h"

namespace {
constexpr int wolf = 5, boar = 6, tortoise = 4, rareOne = 1;  // two of grade 1, grades 2 and 4

class Synthesis : public Field {
 public:
  Synthesis() {
    GameMain::money = 100'000;
    hold(wolf, 6);
    hold(boar, 4);
    hold(tortoise, 5);
    auto& screen = open<UICon_Suho>();
    screen.ClickMainTab(UICon_Companions::Synthesis);
    panel = screen.SynthesisCon.get();
    frames(2);
    forgetSent();
  }
  static void hold(int beast, int copies) {
    GameMain::dicSinSu_HoldData.set(beast, {});
    GameMain::dicSinSu_HoldData[beast].iSinSu_Cnt = copies;
  }
  static int held(int beast) { return cardKind(GachaType::SUHO).held(beast); }
  Ref<SuhoSynthesisCon> panel;
};

TEST_F(Synthesis, CopiesStayThePlayersUntilTheOrderLeavesAndComeBackWhenItIsRefused) {
  EXPECT_TRUE(control("Button_Reset")->dimmed);  // nothing is in yet
  for (int i = 0; i < 4; ++i) EXPECT_TRUE(panel->add(wolf));
  EXPECT_FALSE(control("Button_Reset")->dimmed);
  EXPECT_FALSE(panel->add(tortoise) && panel->add(wolf));  // a second page of another grade
  panel->take(0);
  EXPECT_EQ(panel->spare(tortoise), 4);
  EXPECT_EQ(held(wolf), 6);
  click("ClickSynthesis", in<SuhoSynthesisCon>());
  EXPECT_EQ(sentCount<CP_SinSu_Combine>(), 1);
  EXPECT_EQ(held(wolf), 2);
  receive(SP_SinSu_Combine{.iResult = 1, .iType = 1});
  EXPECT_EQ(held(wolf), 6);
  EXPECT_EQ(panel->results(), 0);
  EXPECT_FALSE(shown<UICon_Gacha>());
}

TEST_F(Synthesis, FillsWholePagesOfOneGradeAndKeepsOneOfEach) {
  panel->AutoAddPageData();
  frames(1);
  EXPECT_EQ(text("Text_ResultCnt"), "x 3");  // five wolves and three boars, four tortoises
  EXPECT_EQ(text("Text_Cost"), "7,000");
  panel->Synthesis();
  const auto order = sent<CP_SinSu_Combine>().SinSu_Index;
  EXPECT_EQ(std::count(order.begin(), order.end(), wolf), 5);
  EXPECT_EQ(std::count(order.begin(), order.end(), 0), 28);
  for (const int beast : {wolf, boar, tortoise}) EXPECT_EQ(held(beast), 1);
  SP_SinSu_Combine made{.iType = 1};
  made.iResultSinSu[0] = tortoise, made.iResultSinSu[1] = rareOne;
  receive(made);
  frames(5);
  EXPECT_EQ(held(tortoise), 2);
  EXPECT_EQ(held(rareOne), 0);  // waits to be kept or drawn anew
  EXPECT_TRUE(shown<UICon_Gacha>());
  EXPECT_EQ(sent<CP_SYNTHESIS_FULLSTACK_COUNT>().i32Type, int(RewardType::Suho));
  EXPECT_TRUE(BadgeManager_New::_bisHasSuhoRedraw) << "the rare one marks the way to it";
}

TEST_F(Synthesis, TwelvePagesLeaveInTwoOrders) {
  hold(wolf, 49);
  panel->grade = 1;
  hold(boar, 1);
  panel->AutoAddPageData();
  panel->Synthesis();
  SP_SinSu_Combine made{.iType = 1};
  for (int& piece : made.iResultSinSu) piece = boar;
  receive(made);
  frames(5);
  known<UICon_Gacha>()->ClickReGacha();
  EXPECT_EQ(sentCount<CP_SinSu_Combine>(), 2);
  const auto rest = sent<CP_SinSu_Combine>().SinSu_Index;
  EXPECT_EQ(std::count(rest.begin(), rest.end(), wolf), 8);
  EXPECT_EQ(held(wolf), 1);
}

TEST_F(Synthesis, WhoStillTapsToOpenTheCardsBeginsNoOther) {
  hold(wolf, 49);
  panel->AutoAddPageData();
  panel->Synthesis();
  SP_SinSu_Combine made{.iType = 1};
  made.iResultSinSu[0] = boar;
  receive(made);
  frames(5);
  click("ClickSkip");
  const Vec2 place = control("_AllOpenButton")->object().screenRect().center();
  Finger([this] { frame(); }, 0.02).tapAt(place);
  for (int wait = 0; wait < 300 && !shows("_ReGachaButton"); ++wait) frame();
  EXPECT_TRUE(Taps::isUnseen(place));
  EXPECT_FALSE(Taps::isUnseen(control("_CloseButton")->object().screenRect().center())) << "he never tapped there";
  advance(0.5);
  EXPECT_FALSE(Taps::isUnseen(place));
}

TEST_F(Synthesis, PagesThatAreLeftShowWhatThePlayerCanPayWhenTheResultsClose) {
  hold(wolf, 49);
  panel->grade = 1;
  panel->AutoAddPageData();
  panel->Synthesis();
  SP_SinSu_Combine made{.iType = 1};
  made.iResultSinSu[0] = boar;
  receive(made);
  frames(5);
  GameMain::money = 0;
  known<UICon_Gacha>()->Close();
  frames(2);
  EXPECT_FALSE(control("Button_SynthesisTry")->touchable);
}

TEST_F(Synthesis, AnOrderThatWasLostWithTheLineHoldsUpNoOther) {
  panel->AutoAddPageData();
  panel->Synthesis();
  SP_SinSu_List held;
  held.stSinsuList[0] = {.iIndex = wolf, .iCount = 9};
  receive(held);
  for (int i = 0; i < 4; ++i) panel->add(wolf);
  panel->Synthesis();
  EXPECT_EQ(sentCount<CP_SinSu_Combine>(), 2);
}
}  // namespace
