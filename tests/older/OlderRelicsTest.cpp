// The older screen of the relics.
#include "OlderScreens.h"
#include "core/Growth.h"
#include "core/Player.h"
#include "engine/ui/Pointer.h"
#include "features/relics/older/RelicUIContainer.h"
#include "net/packets/Relics.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
constexpr int bell = 1, part = 11, second = 12;  // of the bell; the second has grades by chance
constexpr int ofBell = 601;                      // what restores its parts

struct OlderRelics : OlderScreens {
  RelicUIContainer& screen = older::window<RelicUIContainer>();
  RelicRegistCon& panel = *screen.RegistCon;
  RelicRestoreEffectCon& info = *panel.EffectCon;
  OlderRelics() {
    GameMain::relicEnergy = 100;
    Log::forget();
  }
  void openBell() {
    screen.Open();
    frames(3);
    panel.SelectTab(TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping.keys().at(0));
    panel.SelectInnerTab(bell);
    frames(3);
  }
  static void restore(int which, int grade) { GameMain::dicRelicParts_HoldData.set(which, {which, grade}); }
};

TEST_F(OlderRelics, AGroupBearsTheNameOfItsMapIfItIsOne) {
  constexpr int map = 1001;
  auto& groups = TextDataHolder::GetTextData_RelicInfo().m_dicRelicMapping;
  groups.set(map, groups.at(0));
  screen.Open();
  frames(3);
  EXPECT_EQ(panel.TabButtonList.row(int(groups.size()) - 1)->ButtonText.text(), "한양");
  EXPECT_EQ(logged("파일이 없습니다"), 0) << "others are no maps";
  groups.erase(map);
}

TEST_F(OlderRelics, AGroupUnfoldsItsRelicsAndMarksNewOnes) {
  give(ofBell, 1);
  screen.Open();
  frames(3);
  EXPECT_TRUE(info.RelicStatContents.shown());
  EXPECT_TRUE(panel.TabButtonList.row(0)->Badge.shown());
  tap("RelicTabButton0");
  frames(4);
  EXPECT_TRUE(panel.InnerTabContainer.shown());
  const std::string group = panel.TabButtonList.row(0)->ButtonText.text();
  tap("RelicInnerTab0");
  frames(3);
  EXPECT_FALSE(panel.InnerTabContainer.shown());
  EXPECT_EQ(panel.TabButtonList.row(0)->ButtonText.text(), relics::relic(bell)->strRelic_Name);
  EXPECT_FALSE(panel.TabButtonList.row(0)->Badge.shown()) << "he has looked at it";
  EXPECT_TRUE(info.ReicOpenButton.touchable());
  panel.SelectTab(999);
  EXPECT_EQ(logged(tr("UI.RELIC.NULL_ERROR")), 1);
}

TEST_F(OlderRelics, APartTellsWhatItTakesAndGivesButIsRestoredElsewhere) {
  openBell();
  EXPECT_FALSE(info.ReicOpenButton.touchable()) << "he has nothing that opens it";
  give(ofBell, 1, 1);
  panel.RelicContentsRectTr->RelicIcons[0].ClickSlot();
  EXPECT_TRUE(info.RestoreButton.touchable());
  panel.SetSelectRelicParts(second);
  EXPECT_FALSE(info.RestoreButton.touchable()) << "the first comes before it";
  restore(part, 1);
  relics::changed.tell();
  EXPECT_NE(info.MaterialText.text().find("<color=#FF0000>1</color> / 2"), std::string::npos);
  give(ofBell, 1, 2);
  relics::changed.tell();
  EXPECT_TRUE(info.RestoreButton.touchable());
  info.PercentageButtonClick();
  EXPECT_NE(info.EffectText.text().find("80%"), std::string::npos);
  info.CloseButtonClick();
  EXPECT_NE(info.EffectText.text().find("#666666"), std::string::npos) << "it has reached no grade yet";

  for (const int grade : {2, 3}) {
    restore(second, grade);
    relics::changed.tell();
    EXPECT_EQ(info.RestoreBackButton.touchable(), grade < 3) << grade;
  }
  restore(part, 1);
  panel.SetSelectRelicParts(part);
  EXPECT_FALSE(info.RestoreBackButton.touchable()) << "it has but one outcome";
  panel.SetSelectRelicParts(part);
  EXPECT_TRUE(older::window<RelicOpenEffConfirm>().Obj_Stats[0].shown()) << "a second tap tells what it gives";
  older::window<RelicOpenEffConfirm>().OpenResult(part, 2);
  EXPECT_FALSE(older::shown<RelicOpenEffConfirm>()) << "it has no second grade";

  GameMain::dicRelicParts_HoldData.clear();
  panel.SetSelectRelicParts(part);
  frames(4);
  tap("RestoreButton");
  frames(4);
  back();
  frames(3);
  EXPECT_EQ(sentCount<CP_RELICS_OPEN>(), 0);
}

TEST_F(OlderRelics, AFingerOnTheLabelReadsTheChances) {
  openBell();
  panel.SetSelectRelicParts(part);
  frames(3);
  auto& chances = *info.RestorePercentage;
  const std::string small = chances.PercentageText.text();
  Pointer::down(1, chances.object().screenRect().center());
  EXPECT_NE(chances.PercentageText.text().find("90%"), std::string::npos);
  Pointer::up(1, chances.object().screenRect().center());
  EXPECT_EQ(chances.PercentageText.text(), small);
}

TEST_F(OlderRelics, AResultLightsUpOnItsSlotThenTellsWhatItGives) {
  openBell();
  restore(part, 1);
  receive(SP_RELICS_OPEN{.i32RelicsIndex = second, .i32RelicsStep = 2});
  auto& result = *panel.RestoreResult;
  advance(0.7);
  EXPECT_TRUE(result.EffObjects[2].shown());
  EXPECT_TRUE(result.LockObject.shown()) << "he can touch nothing";
  advance(1);
  auto& told = olderDialog<ConfirmManager_StatResult>();
  EXPECT_FALSE(result.LockObject.shown());
  EXPECT_NE(told.Text_Stat.text(), "");
  told.ClickConfirm();
  advance(1);
  EXPECT_FALSE(result.activeSelf());
  receive(SP_RELICS_OPEN{.i32Result = 545, .i32RelicsIndex = second});
  advance(1.5);
  EXPECT_EQ(logged(tr("UI.RELIC.RESTORE.FAIL")), 1);
}

TEST_F(OlderRelics, ALockedRelicOpensWhenThePlayerHasGrown) {
  int& level = TextDataHolder::GetTextData_RelicInfo().m_dicTextData_RelicInfo[bell].iNeedLevel;
  const int needed = std::exchange(level, 999);
  openBell();
  panel.RelicContentsRectTr->RelicIcons[0].ClickSlot();
  EXPECT_FALSE(panel.RelicContentsRectTr->RelicIcons[0].Selected.shown());
  advance(1);
  EXPECT_TRUE(panel.LockObject->activeSelf());
  level = needed;
  advance(5);
  EXPECT_FALSE(panel.LockObject->activeSelf());
}

TEST_F(OlderRelics, NewTributesStayMarkedUntilHeHasSeenThem) {
  relics::newTributes = std::vector{1};
  screen.Open();
  frames(3);
  EXPECT_TRUE(screen.Image_Badge_RelicOblationTab.shown());
  back();
  EXPECT_FALSE(relics::newTributes.empty()) << "he only looked at the relics";
  for (const bool another : {true, false}) {
    screen.Open();
    screen.ClickMainTab(RelicUIContainer::Oblation);
    if (another) relics::newTributes.push_back(2);
    back();
    EXPECT_EQ(relics::newTributes.empty(), !another);
  }
  screen.Open();
  frames(3);
  click("RuleInfoButtonClick");
  EXPECT_NE(screen.RelicRuleInfoObject->InfoText.text(), "");
  back();
  EXPECT_FALSE(screen.RelicRuleInfoObject->activeSelf());
  EXPECT_TRUE(screen.activeSelf());
}

TEST_F(OlderRelics, EachGroupsStarTellsHowManyRelicsItHas) {
  int named = 0;
  for (const int count : RelicEff::ComputeStarList(127)) named += count;
  EXPECT_EQ(named, 3);
  screen.Open();
  screen.Stars->SetEffect(0, false);
  EXPECT_FALSE(screen.Stars->Stars[0].shown());
}
}  // namespace
