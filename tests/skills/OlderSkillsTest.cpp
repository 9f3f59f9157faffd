// The older windows of skills.
#include "core/Items.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/skills/TextData_SkillUpgradeInfo.h"
#include "devtools/Finger.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/skills/UICon_Skill.h"
#include "features/skills/older/SkillUIContainer.h"
#include "features/skills/older/UICon_Mugong.h"
#include "net/packets/Session.h"
#include "skills/Skills.h"
#include "support/Toasts.h"
#include "ui/dialogs/ConfirmManager.h"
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
  TextDataHolder::GetTextData_SkillUpgradeInfo().m_dicTextData_SKillInfo_New[grade][10] = {
      {.iSuccessTic = 5000, .iKeepTic = 4000, .iFaildTic = 1000}};
  UICon_Mugong& window = open<UICon_Mugong>();
  const auto& details = *window._MugongCon_SkillInfo->MugongCon_Detail_Info;
  window.choose(thrust);
  EXPECT_EQ(details.Text_UpgradeButton.text(), "무공 레벨10부터 무공석을 사용 하여 강화가 가능합니다.");
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 10});
  click("Click_Upgrade");
  EXPECT_NE(lastToast().find("무공석이 없습니다"), std::string::npos) << lastToast();
  GameMain::inventoryItems_New[unique] = {.index = stone, .unique = unique, .qtx = 1};
  click("Click_Upgrade");
  frames(4);
  EXPECT_EQ(text("Text_Content2"), "(성공 : 50% , 유지 40%, 하락10%)");
  click("ClickConfirm");
  EXPECT_EQ(sent<CP_Skill_Upgrade2>().iUpgradeSkillLevel, 0) << "it is no matter of points";
  receive(SP_Skill_Upgrade{.iSkillID = thrust, .iResultSkillLevel = 11});
  EXPECT_EQ(points(), 5);
  EXPECT_NE(text("TextSkillName", row(0)).find("Lv. 11"), std::string::npos);
}

TEST_F(OlderSkills, TheOlderScreenKnowsWhichPlacesTakeWhat) {
  GameMain::selectedQuickSlot_Skill = 1;
  UICon_Mugong& window = open<UICon_Mugong>();
  MugongCon_SkillInfo& places = *window._MugongCon_SkillInfo;
  window.choose(thrust);
  click("Click_PreSetSkill", 1);
  EXPECT_EQ(lastToast(), "동일한 속성의 무공을 등록해야합니다");
  click("Click_PreSetSkill", 0);
  EXPECT_EQ(sent<CP_QuickSlot>().SlotNum, 3) << "of the second set";
  placeAt(3, thrust);
  EXPECT_EQ(places.SkillInfo[0].Text_SkillLV.text(), "Lv. 1");
  forgetSent();
  click("Click_PassiveSkill", 0);
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 0) << "only who masters it can let it work by itself";
  held(thrust).iSkillLevel = 10;
  GameMain::quickSlotPassiveSkill[0] = 0;
  GameMain::quickSlotPassiveSkill[1] = thrust;
  window.OnSkillsChanged(true);
  EXPECT_TRUE(places.Image_PassiveSeleted[0].shown());
  click("Click_PassiveSkill", 0);
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 2) << "it leaves the other place";
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Regist_PassiveSkill);

  click("ClickMainTap", 2);  // nothing there to pick
  forgetSent();
  click("Click_PreSetSkill", 0);
  EXPECT_EQ(sent<CP_QuickSlot>().type, CP_QuickSlot::Delete);
  click("ClickPreSetTab", 2);
  EXPECT_EQ(sent<CP_SKILL_SET>()._iPreset, 2);

  click("ClickMainTap", 0);
  window.choose(thrust);
  const int listed = window.InfinitScroll->GetDataCnt();
  held(thrust).iSkillLevel = 999;  // no table tells of it
  window.OnSkillsChanged(true);
  EXPECT_EQ(window.InfinitScroll->GetDataCnt(), listed - 1);
  EXPECT_FALSE(places.MugongCon_Detail_Info->activeSelf());
  EXPECT_EQ(places.SkillInfo[0].Text_SkillName.text(), "");
}

TEST_F(OlderSkills, ASkillIsPlacedAndTakenAwayWithOneRequest) {
  open<UICon_Skill>();
  GameMain::quickSlotItem[3] = {.iType = 2, .iIndex = 11};
  click("ClickPresetListItem", 1);
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 0) << "that place is for another kind";
  for (const auto type : {CP_QuickSlot::Regist_ActiveSkill, CP_QuickSlot::Delete_ActiveSkill}) {
    click("ClickPresetListItem", 3);
    EXPECT_EQ(sent<CP_QuickSlot>().type, type);
    EXPECT_EQ(sent<CP_QuickSlot>().Index, thrust);
    placeAt(3, thrust);
  }
  EXPECT_EQ(sentCount<CP_QuickSlot>(), 2);
}

TEST_F(OlderSkills, OfTwoQuickTapsTheSecondDoesntTakeTheSkillAwayAgain) {
  Finger finger([this] { frame(); }, 0.02);
  const auto tapsTwice = [&](const SceneObject& place, int slot) {
    forgetSent();
    finger.tapAt(place.screenRect().center());
    placeAt(slot, thrust);
    finger.tapAt(place.screenRect().center());
    EXPECT_EQ(sentCount<CP_QuickSlot>(), 1);
    advance(0.5);
    finger.tapAt(place.screenRect().center());
    EXPECT_EQ(sentCount<CP_QuickSlot>(), 2) << "now he means it";
    UIManager::UILock_Off();
    GameMain::quickSlotItem[slot].ToNone();
  };
  tapsTwice(open<UICon_Skill>()._ArraySkillICon[0].object(), 0);
  UICon_Mugong& window = open<UICon_Mugong>();
  window.choose(thrust);
  frames(2);
  tapsTwice(window._MugongCon_SkillInfo->SkillInfo[0].object(), 0);
}

TEST_F(OlderSkills, PointsThatArentSentAreAskedAbout) {
  SkillUIContainer& window = older::window<SkillUIContainer>();
  window.Open();
  window.choose(thrust);
  window.choose(thrust);  // uses it
  EXPECT_EQ(GameMain::i32_ToBeUsedAtkSID, 0) << "there is nobody to hit";
  window.SkillDetailUIContainer->PlusClick();
  EXPECT_EQ(window.SkillDetailUIContainer->Text_SkillLv.text().substr(0, 1), "2");
  EXPECT_EQ(window.Text_SkillPoint.text(), "무공 점수 4");
  back();
  EXPECT_TRUE(window.activeSelf()) << "first he is asked";
  click<ConfirmManager>("ClickConfirm");
  EXPECT_EQ(sent<CP_Skill_Upgrade2>().iUpgradeSkillLevel, 2);
  UIManager::UILock_Off();
  forgetSent();
  window.choose(thrust);
  window.SkillDetailUIContainer->PlusClick();
  window.choose(2);
  click<ConfirmManager>("ClickCancel");
  EXPECT_EQ(sentCount<CP_Skill_Upgrade2>(), 0);
  EXPECT_EQ(window.SkillDetailUIContainer->skill(), 2);
  EXPECT_EQ(window.Text_SkillPoint.text(), "무공 점수 5");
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
  EXPECT_FALSE(window.SkillDetailUIContainer->ActiveSkillBtnContainer.shown());
  click("ClickAcquireInfo");
  ASSERT_TRUE(older::shown<ItemMakeAcquireInfo>());
  EXPECT_EQ(older::window<ItemMakeAcquireInfo>().ItemIcon->index, 402);
}
}  // namespace
