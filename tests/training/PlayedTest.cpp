// A player trains on the local operator's grounds, and his guild wins one.
#include "core/Dungeons.h"
#include "core/PlayData.h"
#include "core/Quests.h"
#include "core/Wallet.h"
#include "features/guild/GuildMessages.h"
#include "features/training/BSUI_TrainingInfo.h"
#include "features/training/UICon_Training_Enter.h"
#include "features/training/UICon_Training_List.h"
#include "login/Played.h"
#include "sandbox/game/guild/Guild.h"
#include "world/control/PlayerControl.h"

namespace {
class Training : public Played {
 protected:
  enum Map { Hill = 1002 };
  enum Order { Money = 10, Level = 12, Diamonds = 13 };
  void agree() {
    live(0.5);
    tap("RightBtn");
    live(0.5);
  }
  void openList() {
    UIManager::UIOpen(enum_UICon::UICon_Training_List);
    ASSERT_TRUE(until([this] {
      return shown<UICon_Training_List>() && shown<UICon_Training_List>()->ListItem_TrainingCenter.row(0);
    }));
  }
  void openKeeper(int ground) {
    UIManager::UIOpen(enum_UICon::UICon_Training_Enter, ground);
    ASSERT_TRUE(until([this] { return control("Text_TrainingCenter_RemainInuseTime") != nullptr; }));
  }
};

TEST_F(Training, GoesOnAtAPostWithoutThePlayer) {
  goTo(Hill, {43, 21});
  live(2);
  const Ref<Clickable> post = npc(1102);
  ASSERT_TRUE(post);
  PlayerControl::ProcessObjClick(*post);
  live(0.5);
  tap("Button_Offlinemode");
  agree();
  EXPECT_TRUE(seesTheMap()) << "a countdown comes first";
  EXPECT_TRUE(until([] { return NetworkMain::loss == Loss::OfflinePlay; }, 10));
}

TEST_F(Training, MakesStrongerForAsLongAsItLasts) {
  order(Money, 100'000);
  openList();
  live(0.5);
  look("training-list");
  click("ClickDetail", row(0));
  live(0.5);
  look("training-detail");
  click("ClickWarp");
  live(0.5);
  look("training-warp");
  tap("Button_Confirm");
  ASSERT_TRUE(comesTo(Hill));
  live(1);
  look("training-ground");

  const int before = PlayData::power();
  openKeeper(1);
  live(0.5);
  const int64_t purse = GameMain::money;
  for (int hour = 0; hour < 3; ++hour) click("ClickTimeControl", 2);
  look("training-enter");
  click("ClickEnter");
  live(0.5);
  tap("Button_Confirm");
  ASSERT_TRUE(until([] { return GameMain::trainingMapIndex == 1; }));
  live(3);
  look("training-trains");

  EXPECT_EQ(GameMain::money, purse - 10'000) << "two hours are free";
  EXPECT_GT(PlayData::power(), before);
  EXPECT_TRUE(shows("Text_Time", in<BSUI_TrainingInfo>()));
  PlayerControl::targetclickable = npc(1102);
  click("ClickAttackButton");
  live(4);
  look("training-post");

  click<BSUI_TrainingInfo>("ClickTimeTrainingOut");
  agree();
  EXPECT_TRUE(until([] { return GameMain::trainingMapIndex == 0; }));
  live(3);
  EXPECT_EQ(PlayData::power(), before);
  EXPECT_FALSE(shows("TrainingCon"));

  openKeeper(1);
  click("ClickEnter");
  live(0.5);
  tap("Button_Confirm");
  ASSERT_TRUE(until([] { return GameMain::trainingMapIndex == 1; }));
  live(3);
  ASSERT_TRUE(shows("TrainingCon"));
  losesHisLine(Hill);
  EXPECT_FALSE(shows("TrainingCon")) << "the server has ended it";
}

TEST_F(Training, AGuildWinsAGroundAndItsMasterManagesIt) {
  order(Level, 100);
  order(Money, 1'000'000);
  live(1);
  NetworkMain::MunpaFoundation("새벽문", "일찍 일어나는 사람들", {._i32SymbolIndex = 5, ._i32borderIndex = 2}, 0, 0);
  ASSERT_TRUE(until([] { return guild::master(); }));
  server.with([](GameServer::World& world) {
    for (sandbox::Guild* one : sandbox::guilds(world))
      if (one->name == "새벽문") one->diamonds = 20'000, one->coins = 5'000'000;
    return 0;
  });
  live(1);
  openList();
  click("ClickDetail", row(1));
  live(0.5);
  click("ClickAuctionInfo");
  live(0.5);
  look("training-auction");
  tap("Button_Bid");
  live(0.5);
  write("InputField_Input", "600");
  look("training-bid");
  click("Click_RightBtn");
  ASSERT_TRUE(until([this] { return shows("Button_BidCancel"); }));
  live(0.5);
  look("training-bid-made");
  moment = 1;
  live(21 * 60);
  moment = 0.1;
  live(0.5);
  look("training-bid-over");
  click<Control_Training_Auction>("Close");
  live(1);
  look("training-won");
  UIManager::AllUIClose(false);

  openKeeper(2);
  click("ClickManage");
  live(0.5);
  look("training-manage-use");
  tap("Button_CostChange");
  live(0.5);
  write("InputField_Input", "30");
  look("training-price");
  click("Click_RightBtn");
  live(1);
  EXPECT_EQ(training::detail().UInt32_Cost, 30u);
  click<Control_Training_Manage>("ClickTab", 1);
  live(0.5);
  look("training-manage-grade");
  tap("Button_pluse_Pow");
  agree();
  EXPECT_EQ(training::detail().UInt32_Stat_Pow, 1u);
  tap("Button_GradeUp");
  live(0.5);
  look("training-grade-up");
  tap("Button_Confirm");
  live(1);
  EXPECT_EQ(training::detail().UInt32_Training_Grade, 2u);
  click<Control_Training_Manage>("ClickTab", 2);
  live(0.5);
  tap("Button_Keep");
  live(0.5);
  write("InputField_Input", "1000");
  click("Click_RightBtn");
  live(1);
  EXPECT_EQ(training::detail().Int64_Money, 1000);
  look("training-manage-storage");
}
}  // namespace
