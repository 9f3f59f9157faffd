// The player's way through his skills: he reads, raises, places and practises them.
#include "core/Items.h"
#include "devtools/Finger.h"
#include "features/skills/UICon_Mugong_New.h"
#include "features/skills/practice/UICon_SkillUpgrade.h"
#include "net/packets/Character.h"
#include "net/packets/Combat.h"
#include "net/packets/Session.h"
#include "skills/Skills.h"
#include "ui/hud/Offers.h"
#include "world/characters/Persona.h"
#include "world/control/PlayerControl.h"

namespace {
class SkillScreens : public Skills {
 public:
  // The row of this skill, wherever the list has put it.
  Scope rowOf(int skill) const {
    for (ListItem_Skill* row : Scenes::all<ListItem_Skill>(false))
      if (row->DataKey == skill) return {&row->object()};
    ADD_FAILURE() << "no row shows skill " << skill;
    return {};
  }
  void pick(int skill) { rowOf(skill).object->control->click(); }
};

TEST_F(SkillScreens, PointsAreAddedOneByOneAndSentTogether) {
  open<UICon_Mugong_New>();
  EXPECT_EQ(text("_Text_NonHasSkill", rowOf(11)), "아직 습득하지 않은 무공입니다.");
  pick(thrust);
  tap("_Button_Plus");
  tap("_Button_Plus");
  EXPECT_EQ(text("_Text_SkillLevel"), "3 / 20");
  EXPECT_NE(text("text_BonusStat").find("3 / 5"), std::string::npos) << text("text_BonusStat");
  tap("_Button_GrowUp");
  EXPECT_EQ(sent<CP_Skill_Upgrade2>().iUpgradeSkillLevel, 3);
  receive(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = 10});  // something else comes first
  EXPECT_EQ(text("_Text_SkillLevel"), "3 / 20");
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 3});
  EXPECT_EQ(text("_Text_SkillLevel"), "3 / 20");
  EXPECT_NE(text("text_BonusStat").find("3 / 3"), std::string::npos) << text("text_BonusStat");
  EXPECT_FALSE(control("_Button_GrowUp")->touchable);
}

TEST_F(SkillScreens, PointsThatRaiseNothingAreHisAgain) {
  open<UICon_Mugong_New>();
  pick(thrust);
  tap("_Button_Plus");
  tap("_Button_GrowUp");
  receive(
      SP_Skill_Upgrade{.iResult = int(SP_Skill_Upgrade_Result::Remain), .iSkillID = thrust, .iResultSkillLevel = 1});
  EXPECT_EQ(text("_Text_SkillLevel"), "1 / 20");
  tap("_Button_Plus");
  tap("Text_MainTap1");
  EXPECT_NE(text("text_BonusStat").find("5 / 5"), std::string::npos) << text("text_BonusStat");
}

TEST_F(SkillScreens, ANewLevelsPointsComeWhileThePlayerReads) {
  PlayData::_Stat.BonusSkillPoint = 0;
  open<UICon_Mugong_New>();
  pick(thrust);
  EXPECT_FALSE(control("_Button_Plus")->touchable);
  SP_CharStat risen;
  risen.balanceInfo._i32PartsArray[size_t(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT)] = 2;
  receive(risen);
  EXPECT_NE(text("text_BonusStat").find("2 / 2"), std::string::npos) << text("text_BonusStat");
  EXPECT_TRUE(control("_Button_Plus")->touchable);
}

TEST_F(SkillScreens, ThePickedSkillGoesWhereThePlayerTapsOnTheMainScreen) {
  open<UICon_Mugong_New>();
  pick(thrust);
  tap("Slot1", {&*BaseScreenUI::screen});
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 1);
  placeAt(1, thrust);
  EXPECT_FALSE(shows("_Text_SkillLevel"));
  pick(thrust);
  tapSlot(1);  // there already: away with it
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Delete);
}

TEST_F(SkillScreens, ASecondTapOnASlotMeansNothingOfWhatTheFirstHasChangedThere) {
  constexpr int shout = 51;  // it strengthens himself, wherever he is
  receive(SP_Skill_Upgrade{.iSkillID = shout, .iResultSkillLevel = 1});
  auto& screen = open<UICon_Mugong_New>();
  const Vec2 slot = BaseScreenUI::screen->descendant("Slot1")->screenRect().center();
  Finger finger([this] { frame(); }, 0.02);
  screen.choose(shout);
  finger.tapAt(slot);
  placeAt(1, shout);
  finger.tapAt(slot);
  EXPECT_EQ(sentCount<CP_Skill>(), 0) << "he would rest for a minute";
  advance(0.5);
  screen.choose(shout);
  finger.tapAt(slot);
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Delete);
  receive(SP_QuickSlot{.type = CP_QuickSlot::Delete, .SlotNum = 1});
  finger.tapAt(slot);
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 2) << "it would be there again";
  placeAt(1, shout);
  advance(0.5);
  finger.tapAt(slot);
  EXPECT_EQ(sentCount<CP_Skill>(), 1);
}

TEST_F(SkillScreens, SlotsWaitForThePickedSkillOnlyWhileHeHasIt) {
  constexpr int flurry = 11, shout = 51;
  receive(SP_Skill_Upgrade{.iSkillID = shout, .iResultSkillLevel = 1});
  placeAt(1, shout);
  open<UICon_Mugong_New>();
  pick(flurry);
  for (const int level : {1, -1}) receive(SP_Skill_Upgrade{.iSkillID = flurry, .iResultSkillLevel = level});
  tapSlot(1);
  EXPECT_EQ(sentCount<CP_Skill>(), 1) << "it works again";
  receive(SP_Skill_Upgrade{.iSkillID = flurry, .iResultSkillLevel = 1});
  tapSlot(2);
  EXPECT_EQ(sent<CP_QuickSlot>().Index, flurry);
}

TEST_F(SkillScreens, AnItemPickedForTheSlotsStaysWhileHeLearnsTheSkillBesideIt) {
  constexpr int flurry = 11, potion = 301;
  open<UICon_Mugong_New>();
  pick(flurry);
  GameMain::inventoryItems_New.set(5, {.index = potion, .unique = 5, .qtx = 3});
  BaseScreenUI::SetSlotStatus(5);
  for (const int level : {1, -1}) {
    receive(SP_Skill_Upgrade{.iSkillID = flurry, .iResultSkillLevel = level});
    tapSlot(1);
    EXPECT_EQ(sent<CP_QuickSlot>().Index, potion);
    forgetSent();
  }
}

TEST_F(SkillScreens, WhoForgetsWhatHeHasPractisedSeesThatWhileHeReads) {
  constexpr int blankBook = 723;
  held(thrust).iSkillProficiencyLevel = 4;
  open<UICon_Mugong_New>();
  pick(thrust);
  GameMain::inventoryItems_New.set(5, {.index = blankBook, .unique = 5, .qtx = 1});
  receive(SP_ItemUse{.itemInfo = {.iIndex = blankBook, .i64unique = 5}});
  EXPECT_NE(text("_Text_Grade").find("0 단계"), std::string::npos) << text("_Text_Grade");
}

TEST_F(SkillScreens, MagiciansReadOfTheirOwnArt) {
  FieldObjectManage::me<Persona>()->_Job = JOB_TYPE(3);
  open<UICon_Mugong_New>();
  EXPECT_EQ(text("Window_Title"), "도술");
  EXPECT_EQ(text("Text_Hint").find("무공"), std::string::npos) << text("Text_Hint");
}

TEST_F(SkillScreens, WhatASkillDoesEndsAboveTheWayToItsPractice) {
  constexpr int frost = 13;  // such a skill doesn't tell its stage
  FieldObjectManage::me<Persona>()->_Job = JOB_TYPE(3);
  receive(SP_Skill_Upgrade{.iSkillID = frost, .iResultSkillLevel = 1});
  open<UICon_Mugong_New>();
  pick(frost);
  frames(2);
  const Rect button = control("_Btn_SkillUpgrade")->object().screenRect();
  EXPECT_GE(control("Details")->object().screenRect().y, button.y + button.height);
}

TEST_F(SkillScreens, PlacesForPassiveSkillsStandWholeOnALongDisplay) {
  Screen::resize(2340, 1080);
  receive(SP_Skill_Upgrade{.iSkillID = training, .iResultSkillLevel = 1});
  open<UICon_Mugong_New>();
  tap("Text_MainTap3");
  pick(training);
  frames(2);
  EXPECT_GE(control("PassivePlace1")->object().screenRect().y, control("Details")->object().screenRect().y);
  Screen::resize(1920, 1080);
}

TEST_F(SkillScreens, ASkillOfAnotherJobSaysWhyItCantBeUsed) {
  constexpr int shots = 12;  // an archer's
  receive(SP_Skill_Upgrade{.iSkillID = shots, .iResultSkillLevel = 1});
  open<UICon_Mugong_New>();
  EXPECT_TRUE(shows("_Text_NonHasSkill", rowOf(shots)));
  EXPECT_FALSE(shows("TextSkillExplain", rowOf(shots))) << "both stand in one place";
  pick(shots);
  EXPECT_FALSE(shows("_Btn_SkillUpgrade")) << "he can't practise it either";
  tapSlot(1);
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 0);
  receive(SP_Skill_Upgrade{.iSkillID = shots, .iResultSkillLevel = -1});
  for (ListItem_Skill* row : Scenes::all<ListItem_Skill>(false)) EXPECT_NE(row->DataKey, shots) << "it isn't for him";
}

TEST_F(SkillScreens, PassiveSkillsStandInSets) {
  receive(SP_Skill_Upgrade{.iSkillID = training, .iResultSkillLevel = 9});
  open<UICon_Mugong_New>();
  tap("Text_MainTap3");
  pick(training);
  tap("PassivePlace1");
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 0);  // it is too low yet
  receive(SP_Skill_Upgrade{.iSkillID = training, .iResultSkillLevel = 10});
  tap("Tab_Passive2");
  EXPECT_EQ(sent<CP_SKILL_SET>()._iPreset, 2);
  receive(SP_SKILL_SET{._iPreset = 2, ._iType = 2});
  tap("PassivePlace1");
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 5);
  receive(SP_QuickSlot{.type = CP_QuickSlot::Regist_PassiveSkill, .Index = training, .SlotNum = 5});
  EXPECT_FALSE(shows("_Text_SkillLevel")) << "it is done, as with the main screen's places";
  pick(training);
  tap("PassivePlace1");
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Delete_PassiveSkill);
}

TEST_F(SkillScreens, ARowsOwnButtonLeadsToThePracticeOfItsSkill) {
  receive(SP_Skill_Upgrade{.iSkillID = 11, .iResultSkillLevel = 1});
  open<UICon_Mugong_New>();
  tap("Button_Upgrade", rowOf(11));
  frames(4);
  EXPECT_EQ(shown<UICon_SkillUpgrade>()->InfinitScroll.chosen(), 11);
}

TEST_F(SkillScreens, PracticeLeadsAsFarAsTheExperienceReaches) {
  receive(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = 1000});
  receive(SP_Skill_Upgrade{.iSkillID = 11, .iResultSkillLevel = 1});
  open<UICon_Mugong_New>();
  pick(11);
  tap("_Btn_SkillUpgrade");
  receive(SP_UI_OPEN{.i32UINumber = int(enum_UICon::UICon_SkillUpgrade)});
  frames(4);
  EXPECT_EQ(shown<UICon_SkillUpgrade>()->InfinitScroll.chosen(), thrust) << "the first one, wherever he comes from";
  pick(11);
  tap("Img_SkillLearnButton");
  EXPECT_EQ(text("Text_SkillName"), "연환참 Lv.1");
  click("ClickPlusLevel", 1);
  EXPECT_EQ(text("Text_CurValue"), "200 / 1,000");
  click("ClickPlusLevel", 1);
  EXPECT_EQ(text("Text_ExpectLevel"), "2단계");
  click("ClickMax");
  EXPECT_EQ(text("Text_ExpectLevel"), "2단계");
  EXPECT_EQ(text("Text_ExpectExp"), "66.67%");
  click("ClickGrowUp");
  frames(4);
  receive(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = 1010});  // hunting goes on
  tap("RightBtn");
  EXPECT_EQ(sent<CP_SKILL_EXP_UP>().i32SkillExp, 1000);
  receive(SP_SKILL_EXP_UP{.i32Result = 1, .i32SkillID = 11});
  EXPECT_FALSE(shows("Text_ExpectLevel")) << "after a refusal he chooses anew";
  receive(SP_SKILL_EXP_UP{.i32SkillID = 11, .i32SkillExp = 400, .i32SkillProficiency = 2, .i32UserSkillExp = 10});
  EXPECT_NE(text("TextSkillName", rowOf(11)).find("2단계"), std::string::npos);
}
}  // namespace
