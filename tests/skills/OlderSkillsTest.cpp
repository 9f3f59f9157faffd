// The older windows of skills.
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/skills/older/SkillUIContainer.h"
#include "features/skills/older/UICon_Mugong.h"
#include "net/packets/Session.h"
#include "skills/Skills.h"
#include "support/Toasts.h"
#include "ui/framework/OlderWindows.h"
#include "ui/hud/HudPanel.h"
#include "world/characters/NPC.h"
#include "world/control/PlayerControl.h"

namespace {
struct OlderSkills : Skills {};

TEST_F(OlderSkills, AStoneRaisesWhatPointsDontAnyMore) {
  constexpr int stone = 990001, unique = 77;
  const int grade = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(thrust, 1)->iSkill_Grade;
  TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New[stone] = {
      .iItem_Index = stone, .iItem_DetailType = int(ItemDetailType::SkillUpgrade), .iItem_ItemRank = grade};
  TextDataHolder::GetTextData_SkillUpgradeInfo().m_dicTextData_SKillInfo_New[grade][10] = {{.iSuccessTic = 5000}};
  const auto& button = older::window<UICon_Mugong>().Sets->Text_UpgradeButton;
  older::window<UICon_Mugong>().Open();
  EXPECT_EQ(button.text(), "무공 레벨10부터 무공석을 사용 하여 강화가 가능합니다.");
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 10});
  click("Click_Upgrade");
  EXPECT_NE(lastToast().find("무공석이 없습니다"), std::string::npos) << lastToast();
  GameMain::inventoryItems_New[unique] = {.index = stone, .unique = unique, .qtx = 1};
  click("Click_Upgrade");
  frames(4);
  click("ClickConfirm");
  EXPECT_EQ(sent<CP_Skill_Upgrade2>().iUpgradeSkillLevel, 11);
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 11});
  EXPECT_EQ(points(), 5);
}

TEST_F(OlderSkills, TheOlderScreenKnowsWhichPlacesTakeWhat) {
  older::window<UICon_Mugong>().Open();
  click("ClickPresetListItem", 1);
  EXPECT_EQ(lastToast(), "동일한 속성의 무공을 등록해야합니다");
  click("ClickPresetListItem", 3);
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 3);
  placeAt(3, thrust);
  click("ClickMainTap", 2);  // nothing there to pick
  forgetSent();
  click("ClickPresetListItem", 3);
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Delete);
  click("ClickPreSetTab", 2);
  EXPECT_EQ(sent<CP_SKILL_SET>()._iPreset, 2);
}

TEST_F(OlderSkills, PointsThatArentSentAreAskedAbout) {
  SkillUIContainer& window = older::window<SkillUIContainer>();
  window.Open();
  window.choose(thrust);
  window.choose(thrust);  // uses it
  EXPECT_EQ(GameMain::i32_ToBeUsedAtkSID, 0) << "there is nobody to hit";
  window._MugongCon_SkillInfo->ClickPlus();
  window.Close();
  EXPECT_FALSE(window.activeSelf());
  frames(4);
  tap("RightBtn");
  EXPECT_EQ(sent<CP_Skill_Upgrade2>().iUpgradeSkillLevel, 2);
  window.Open();
  window.Close();
  frames(4);
  EXPECT_FALSE(shows("RightBtn"));
}

TEST_F(OlderSkills, WhatIsUsedLightsUpInItsRowAndItsSlot) {
  GameMain::quickSlotItem[0] = {.iType = 2, .iIndex = thrust};
  PlayerControl::targetclickable = &monster(50, 1001, {11, 10});
  SkillUIContainer& window = older::window<SkillUIContainer>();
  window.Open();
  window.choose(thrust);
  EXPECT_FALSE(shows("Image_ClickEff"));
  window.choose(thrust);
  EXPECT_EQ(GameMain::i32_ToBeUsedAtkSID, thrust);
  EXPECT_TRUE(window.object().descendant("Image_ClickEff"));
  EXPECT_TRUE(BaseScreenUI::screen->descendant("Image_ClickEff"));
}

TEST_F(OlderSkills, AnUnknownSkillTellsWhereItsBookIs) {
  SkillUIContainer& window = older::window<SkillUIContainer>();
  window.Open();
  constexpr int taught = 1;
  GameMain::holdSkill.erase(taught);
  window.choose(taught);
  window.choose(taught);
  ASSERT_TRUE(older::shown<ItemMakeAcquireInfo>());
  EXPECT_EQ(older::window<ItemMakeAcquireInfo>().ItemIcon->index, 402);
}
}  // namespace
