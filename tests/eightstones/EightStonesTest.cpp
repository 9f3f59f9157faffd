#include "core/Growth.h"
#include "core/PlayData.h"
#include "core/Wallet.h"
#include "engine/ui/ScrollView.h"
#include "features/eightstones/UICon_EightStone.h"
#include "features/zodiac/UICon_ZodiacStone.h"
#include "net/packets/Draws.h"
#include "net/packets/Fortune.h"
#include "support/Field.h"
#include "ui/badges/BadgeManager_New.h"

namespace {
// Black ones, by their places: 1 and its better 17 at the first, 2 and 21 at the second; 9 is white.
constexpr int first = 1, betterFirst = 17, second = 2, fifth = 5, white = 9;

class EightStones : public Field {
 public:
  EightStones() {
    for (const int stone : {first, second}) hold(stone, 5);
    open<UICon_EightStone>();
    receive(SP_REDRAWLIST{.iType = 3});
    frames(2);
    forgetSent();
  }
  void hold(int stone, int copies) { receive(SP_EightStone{.id = stone, .cnt = copies}); }
  static BalanceInfo strong(int blow) {
    BalanceInfo balance;
    balance._i64PartsArray[0] = 1000;
    balance._i32PartsArray[size_t(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER)] = blow;
    return balance;
  }
  void answer(int result = 0) { receive(SP_EightStone_Regist{.result = result, .balanceInfo_New = strong(77)}); }
  UICon_EightStone& screen() { return *shown<UICon_EightStone>(); }
  int worn(int stone) { return eightstones::wornAt(eightstones::row(stone)->iES_EquipLoc); }
};

TEST_F(EightStones, ASecondTapWearsAStoneAndItsStatsCountAtOnce) {
  click("ClickListItem", row(0));
  EXPECT_EQ(sentCount<CP_EightStone_Regist>(), 0);
  EXPECT_EQ(text("Text_BtnEquiment"), "장착");
  hold(fifth, 1);  // he finds another one meanwhile
  EXPECT_TRUE(shows("SlotSelected0"));
  click("ClickListItem", row(0));
  const auto asked = sent<CP_EightStone_Regist>();
  EXPECT_EQ(asked.type, 1);
  EXPECT_EQ(asked.id[0], first);
  EXPECT_EQ(worn(first), 0);  // until the server says so
  answer();
  EXPECT_EQ(worn(first), first);
  EXPECT_EQ(PlayData::_Stat.GetStat32(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER), 77);
  EXPECT_NE(text("Text_SetStat0").find("5"), std::string::npos) << text("Text_SetStat0");
}

TEST_F(EightStones, APickedStoneStaysUnderTheFinger) {
  ScrollView& list = *screen().List->object().getBelow<ScrollView>();
  list.setOffset({0, 300});
  frames(2);
  screen().List->ClickListItem(first);
  frames(2);
  EXPECT_EQ(list.offset().y, 300) << "a second tap would pick another one";
}

TEST_F(EightStones, ARefusedStoneStaysWhereItWas) {
  eightstones::wear(first);
  answer(131);
  EXPECT_EQ(worn(first), 0);
  EXPECT_EQ(PlayData::_Stat.GetStat32(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER), 77);
  eightstones::wear(first);
  answer();
  eightstones::takeOff(first);
  EXPECT_EQ(sent<CP_EightStone_Regist>().type, 2);
  answer(131);
  EXPECT_EQ(worn(first), first);
  eightstones::takeOff(first);
  answer();
  EXPECT_EQ(worn(first), 0);
}

TEST_F(EightStones, AnAnswerIsAboutWhatWasAskedForFirst) {
  const auto hearsOfOtherThings = [&] { receive(SP_REDRAWLIST{.iType = 3}); };  // he can tap again
  eightstones::wear(first);
  hearsOfOtherThings();
  eightstones::wear(second);
  answer();
  EXPECT_EQ(worn(first), first);
  EXPECT_EQ(worn(second), 0);
  eightstones::wear(second);
  answer();
  EXPECT_EQ(worn(second), second);

  click("ClickMainTab", 1);
  for (int i = 0; i < 4; ++i) screen().SynthesisCon->add(first);
  screen().SynthesisCon->Synthesis();
  hearsOfOtherThings();
  for (int i = 0; i < 4; ++i) screen().SynthesisCon->add(second);
  screen().SynthesisCon->Synthesis();
  receive(SP_EightStone_Combine{.iResult = 130});
  EXPECT_EQ(eightstones::held(first), 5);
  EXPECT_EQ(eightstones::held(second), 5);
}

TEST_F(EightStones, OnlyStonesThatAreHeldCanBeWorn) {
  screen().List->ClickListItem(fifth);
  EXPECT_EQ(text("Text_BtnEquiment"), "미보유");
  screen().List->ClickListItem(fifth);
  EXPECT_EQ(sentCount<CP_EightStone_Regist>(), 0);
}

TEST_F(EightStones, FillingThePageByItselfEmptiesItAndTakesTheBestOfTheList) {
  hold(betterFirst, 1);
  eightstones::wear(first);
  answer();
  forgetSent();
  click("AutoEquiment");
  EXPECT_EQ(sent<CP_EightStone_Regist>().type, 2);
  EXPECT_EQ(sent<CP_EightStone_Regist>().id[0], first);
  advance(1);
  EXPECT_EQ(sentCount<CP_EightStone_Regist>(), 1);  // the answer is late
  screen().Close();
  EXPECT_TRUE(shown<UICon_EightStone>());
  for (const int stone : {betterFirst, second}) {
    answer();
    advance(0.5);
    EXPECT_EQ(sent<CP_EightStone_Regist>().id[size_t(eightstones::row(stone)->iES_EquipLoc)], stone);
  }
  answer();
  advance(1);
  EXPECT_FALSE(shows("Panel_Lock"));
  EXPECT_EQ(worn(first), betterFirst);
  EXPECT_EQ(worn(second), second);

  EXPECT_FALSE(control("Button_DequipAll")->dimmed);
  click("AutoRelease");
  answer();
  advance(0.5);
  answer();
  advance(1);
  EXPECT_TRUE(eightstones::on(eightstones::Black).empty());
  EXPECT_FALSE(shows("Panel_Lock"));
  EXPECT_TRUE(control("Button_DequipAll")->dimmed);

  click("AutoEquiment");
  net::tapSending({});  // the line closes
  advance(1);
  screen().Close();
  EXPECT_FALSE(shown<UICon_EightStone>());
}

TEST_F(EightStones, LookingAtTheOtherPageChangesNothingUntilItIsUsed) {
  click("OnClickWhite");
  EXPECT_EQ(GameMain::eightStone_SetType, 0);
  EXPECT_EQ(sentCount<CP_EightStone_Set>(), 0);
  tap("Button_Type");
  EXPECT_EQ(sent<CP_EightStone_Set>().iEightStoneSet, 1);
  receive(SP_EightStone_Set{.iEightStoneSet = 1, .m_Balance = strong(50)});
  EXPECT_EQ(GameMain::eightStone_SetType, 1);
  EXPECT_EQ(text("Text_Type"), "쓰는 중");
  receive(SP_EightStone_Set{.iEightStoneSet = 7, .m_Balance = strong(50)});
  EXPECT_EQ(GameMain::eightStone_SetType, 1);
}

TEST_F(EightStones, FourBecomeOneAndARefusalGivesThemBack) {
  GameMain::money = 5000;
  hold(white, 9);
  click("ClickMainTab", 1);
  EXPECT_FALSE(screen().SynthesisCon->add(white));  // the black ones are shown
  for (int i = 0; i < 4; ++i) click("ClickListItem", row(1));
  EXPECT_EQ(text("Text_Cost"), "2,000");
  click("ClickSynthesis");
  const auto order = sent<CP_EightStone_Combine>().EightStone_Info;
  EXPECT_EQ(std::count(order.begin(), order.end(), first), 4);
  screen().SynthesisCon->Synthesis();  // nothing is paid twice
  EXPECT_EQ(sentCount<CP_EightStone_Combine>(), 1);
  EXPECT_EQ(eightstones::held(first), 1);
  receive(SP_EightStone_Combine{.iResult = 130});
  EXPECT_EQ(eightstones::held(first), 5);

  for (int i = 0; i < 4; ++i) screen().SynthesisCon->add(first);
  screen().SynthesisCon->Synthesis();
  SP_EightStone_Combine made;
  made.iResultStone[0] = second;
  receive(made);
  EXPECT_EQ(eightstones::held(first), 1);
  EXPECT_EQ(eightstones::held(second), 6);
}

TEST_F(EightStones, TheMarkOfARareStoneGoesOutWhereverTheRedrawsAreLookedAt) {
  constexpr int rare = 4;
  hold(rare, 1);
  back();
  EXPECT_TRUE(BadgeManager_New::isOn(enum_MenuIcon_New::ZodiacStone));
  open<UICon_ZodiacStone>();
  receive(SP_REDRAWLIST{.iType = 3});
  EXPECT_FALSE(BadgeManager_New::isOn(enum_MenuIcon_New::ZodiacStone));
}

TEST_F(EightStones, ASetCountsItsMembersOnThePage) {
  for (const int stone : {2, 3, 7}) {
    hold(stone, 1);
    eightstones::wear(stone);
    answer();
  }
  screen().List->ClickListItem(8);
  EXPECT_NE(text("Text_EightStoneSetEff").find("3/8"), std::string::npos) << text("Text_EightStoneSetEff");
  EXPECT_EQ(control("Text_EightStoneDetailEff0")->style.color.g > control("Text_EightStoneDetailEff1")->style.color.b,
            true);
}
}  // namespace
