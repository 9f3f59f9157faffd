#include "core/Texts.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/skills/SkillMessages.h"
#include "net/packets/Combat.h"
#include "skills/Skills.h"
#include "support/Toasts.h"
#include "ui/hud/Offers.h"
#include "world/characters/NPC.h"
#include "world/characters/PC.h"
#include "world/control/PlayerControl.h"

namespace {
TEST_F(Skills, PointsAreSpentOnceTheServerHasRaisedTheSkill) {
  NetworkMain::SkillUpgrade(thrust, 0, 4);
  EXPECT_EQ(sent<CP_Skill_Upgrade2>().iUpgradeSkillLevel, 4);
  EXPECT_EQ(points(), 5);  // the answer may never come
  receive(
      SP_Skill_Upgrade{.iResult = int(SP_Skill_Upgrade_Result::Remain), .iSkillID = thrust, .iResultSkillLevel = 1});
  EXPECT_EQ(points(), 5);
  EXPECT_FALSE(PlayerControl::IsUILocked());

  NetworkMain::SkillUpgrade(thrust, 0, 4);
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 4});
  EXPECT_EQ(held(thrust).iSkillLevel, 4);
  EXPECT_EQ(points(), 2);
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 5});  // a gift
  EXPECT_EQ(points(), 2);
}

TEST_F(Skills, WhatTheTablesDontKnowChangesNothing) {
  receive(SP_Skill_Upgrade{.iSkillID = 4711, .iResultSkillLevel = 1});
  EXPECT_FALSE(GameMain::holdSkill.contains(4711));
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 99});
  EXPECT_EQ(held(thrust).iSkillLevel, 1);
}

TEST_F(Skills, PracticeComesOutOfThePlayersExperience) {
  receive(SP_SKILL_PROFICIENCY_EXP{.i32SkillExp = 1000});
  NetworkMain::SkillGrowUp(thrust, 100);
  receive(SP_SKILL_EXP_UP{.i32Result = 1, .i32SkillID = thrust});
  EXPECT_EQ(GameMain::skillExp, 1000);
  receive(SP_SKILL_EXP_UP{.i32SkillID = thrust, .i32SkillExp = 5, .i32SkillProficiency = 1, .i32UserSkillExp = 900});
  EXPECT_EQ(GameMain::skillExp, 900);
  EXPECT_EQ(held(thrust).iSkillProficiencyLevel, 1);
}

TEST_F(Skills, WhatAddedLevelsSaveOfItsRestCountsOnce) {
  int& rest = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New.at(thrust).at(3).Skill_Own_CoolTime;
  const int usual = std::exchange(rest, 3000);  // in place of five seconds
  held(thrust).iSkillAddLevel = 2;
  monster(50, 1001, {11, 10});
  receive(SP_Skill{.iSkillIndex = thrust, .iSkillLv = 3, .dwFieldUnique1 = mine, .dwFieldUnique2 = 50});
  advance(2.5);
  EXPECT_FALSE(GameMain::SkillCoolCheck(thrust));
  advance(1);
  EXPECT_TRUE(GameMain::SkillCoolCheck(thrust));
  rest = usual;
}

TEST_F(Skills, ASkillGoesIntoASlotAndLeavesAllWhenItIsTakenAway) {
  receive(SP_Skill_Upgrade{.iSkillID = training, .iResultSkillLevel = 10});
  BaseScreenUI::SetSlotStatus_Skill(thrust);
  tapSlot(0);
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Regist_ActiveSkill);
  placeAt(0, thrust);
  EXPECT_EQ(GameMain::quickSlotItem.at(0).iIndex, thrust);
  tapSlot(0);  // now it is used
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 1);

  skills::placePassive(1, training);
  receive(SP_QuickSlot{.type = CP_QuickSlot::Regist_PassiveSkill, .Index = training, .SlotNum = 1});
  EXPECT_EQ(GameMain::quickSlotPassiveSkill.at(1), training);

  for (int skill : {thrust, training}) receive(SP_Skill_Upgrade{.iSkillID = skill, .iResultSkillLevel = -1});
  EXPECT_EQ(GameMain::quickSlotItem.at(0).iType, 0);
  EXPECT_EQ(GameMain::quickSlotPassiveSkill.at(1), 0);
  EXPECT_TRUE(GameMain::holdSkill.empty());
}

TEST_F(Skills, WhoHasNobodyToHealHearsItWhileHeFights) {
  constexpr int partnersOnly = 25;
  receive(SP_Skill_Upgrade{.iSkillID = partnersOnly, .iResultSkillLevel = 1});
  placeAt(0, partnersOnly);
  PlayerControl::targetclickable = &monster(50, 1001, {11, 10});
  tapSlot(0);
  EXPECT_EQ(lastToast(), tr("SYSTEM.ERROR.SKILL.NEED_TARGET"));
}

TEST_F(Skills, WhoRidesHearsWhyASkillThatHelpsHimDoesNothing) {
  constexpr int haste = 41;
  receive(SP_Skill_Upgrade{.iSkillID = haste, .iResultSkillLevel = 1});
  placeAt(0, haste);
  me()._HorseIndex = 1;
  tapSlot(0);
  EXPECT_EQ(lastToast(), "말을 타고 사용할 수 없습니다.");
}
}  // namespace
