// The training cave, from the dungeon screen to its cleared floor, on the local operator's server.
#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "features/training/cave/TrainingCaveUI.h"
#include "login/Played.h"
#include "support/Field.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
class Cave : public Played {};

TEST_F(Cave, AFloorIsClearedAndTheNextOneOpens) {
  constexpr int map = 1017;
  enum { Level = 12, Reinforced = 33, Unhurt = 70 };
  order(Level, 15);
  order(Reinforced, 15);
  order(Unhurt, 0);
  UIManager::UIOpen(enum_UICon::UICon_Dungeon);
  ASSERT_TRUE(until([] { return shown<UICon_Dungeon>(); }));
  live(0.5);
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Cave));
  live(1);
  look("cave");
  const int blessing = GameMain::dangun;
  tap("ButtonImage");
  ASSERT_TRUE(comesTo(map));
  EXPECT_EQ(GameMain::dangun, blessing - 5);
  live(1);
  look("cave-fight");
  EXPECT_TRUE(shows("TrainingTimeText"));
  EXPECT_TRUE(until([] { return bool(cave::fight.cleared); }, 90));
  live(1);
  look("cave-cleared");
  click("ClickConfirm", in<ConfirmManager_RewardItem>());
  live(0.5);
  tap("NextButton");
  live(0.5);
  look("cave-next");
  click("ClickConfirm", in<ConfirmManager>());
  ASSERT_TRUE(until([] { return cave::fight.floor == 2 && !cave::fight.cleared; }));
  until([] { return hud::ClickAuto(false), false; }, 5);  // or he would clear it before the test has looked
  EXPECT_TRUE(shows("TrainingTimeText"));
  EXPECT_FALSE(shows("NextButton"));
  click("OutButtonClick");
  live(0.5);
  tap("RightBtn");
  EXPECT_TRUE(until([] { return GameMain::MyMapIndex != map; }));
  live(3);
  EXPECT_FALSE(shows("TrainingTimeText"));
}

struct CaveTab : Field {};
TEST_F(CaveTab, WhoGivesUpTheFloorThatHeLeftMayTryAnother) {
  GameMain::dangun = 100;
  open<UICon_Dungeon>();
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Cave));
  receive(SP_SURYUN_INFO{.iCurrentFloor = 3, .iTryCount = 2, .iRelayFloor = 2});
  frames(3);
  EXPECT_EQ(text("ButtonText"), "도전 불가") << "another one waits for him";
  tap("Button_OtherFloor");
  EXPECT_FALSE(shows("Button_OtherFloor"));
  tap("ButtonImage");
  const auto asked = sent<CP_SURYUN_TRY>();
  EXPECT_EQ(std::pair(asked.iType, asked.iFloor), std::pair(1, 3));
}

TEST_F(CaveTab, AKillLeavesTheFloorThatHeLooksAt) {
  GameMain::dangun = 100;
  open<UICon_Dungeon>();
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Cave));
  receive(SP_SURYUN_INFO{.iCurrentFloor = 3, .iTryCount = 2});
  frames(3);
  click("ClickListItem", row(0));
  receive(SP_SURYUN_TRY{.iType = 3, .iResult = 1});
  tap("ButtonImage");
  EXPECT_EQ(sent<CP_SURYUN_TRY>().iFloor, 1);
}

TEST_F(CaveTab, AFloorTellsItsWholeReward) {
  TextDataHolder::GetTextData_TraningCaveInfo().m_dicTextData_TraningCaveInfo.at(1).iRewardCount[0] = 15000;
  open<UICon_Dungeon>();
  click<UICon_Dungeon>("ClickMainTab", int(DungeonUITab::Cave));
  receive(SP_SURYUN_INFO{.iCurrentFloor = 1, .iTryCount = 2});
  click("SetState", 1);
  frames(3);
  EXPECT_EQ(text("Text_Up", {&control("RewardItems0")->object()}), "15000") << "\"1만\" hides a third of it";
}

TEST(CaveTexts, SayHowLong) {
  EXPECT_EQ(TrainingCaveUI::timeText(61), "남은 시간 : 01분 01초");
  EXPECT_NE(TrainingCaveUI::timeText(59).find("59초</color>"), std::string::npos);
}
}  // namespace
