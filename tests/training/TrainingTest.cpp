#include "core/Dungeons.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "data/settings/TextData_Define.h"
#include "features/training/BSUI_TrainingInfo.h"
#include "features/training/UICon_Training_Enter.h"
#include "features/training/UICon_Training_List.h"
#include "support/Field.h"
#include "ui/dialogs/UICon_ConfirmWin_CheckTyping.h"

namespace {
constexpr int coins = 1, diamonds = 2;
constexpr uint32_t hour = 3600, held = 1 << 8, bidding = 1 << 10, ours = 1 << 13, trains = 3 << 14;

struct Grounds : Field {
  Grounds() {
    info.money = 100'000;
    receive(info);
    enter({10, 10});
    BaseScreenUI::build();
    joinGuild(9, "");
    GameMain::SetServerTime(1'800'000'000);
  }
  SP_Training_Detail ground{.Int32TID = coins,
                            .StringOwnerBangpaName = "새벽문",
                            .Int32BangpaMarkID = {._i32SymbolIndex = 3},
                            .UInt32Detail1 = 3 | held,
                            .UInt32Detail2 = 4 << 16,
                            .UInt32Cost = 1000,
                            .Int64Money = 1000,
                            .Int64PreviousAuctionWinningBid = 1000};
  void openKeeper() {
    UIManager::UIOpen(enum_UICon::UICon_Training_Enter, ground.Int32TID);
    frames(4);
    receive(ground);
  }
  void choose(int hours) {
    click("ClickTimeControl", 0);
    for (int i = 0; i < hours; ++i) click("ClickTimeControl", 2);
  }
  void answer(const char* button) {
    frames(4);
    tap(button);
    frames(2);
  }
  std::string until() { return shows("Text_Time") ? text("Text_Time") : ""; }
};

TEST_F(Grounds, AreListedWithTheBestFirst) {
  open<UICon_Training_List>();
  SP_Training_List list;
  list._stTrainingCenterInfo[0] = {.Int32TID = 99, .UInt32Detail = 9};
  list._stTrainingCenterInfo[1] = {.Int32TID = coins, .UInt32Detail = 0};
  list._stTrainingCenterInfo[2] = {.Int32TID = diamonds, .UInt32Detail = 3 | held, .UInt32Cost = 1234};
  receive(list);
  frames(2);
  EXPECT_EQ(text("Text_TrainingCenter_Cost", row(0)), "1,234");
  EXPECT_EQ(text("Text_TrainingCenter_Cost", row(1)), "-");
  EXPECT_EQ(text("Text_TrainingCenter_OwnerBangPa_Name", row(0)), tr("UI.TRAINING.ENTER.EMPTY")) << "nobody's mark";
  click<UICon_Training_List>("Close");
  open<UICon_Training_List>();
  EXPECT_EQ(sentCount<CP_Training_List>(), 1) << "what has just come is fresh";
  receive(SP_Training_List{});
  EXPECT_FALSE(shown<UICon_Training_List>());
}

TEST_F(Grounds, TellTheirStatsInOneWord) {
  TextData_Define& define = TextDataHolder::GetTextData_Define();
  const auto read = [&](uint32_t word) {
    ground.UInt32Detail2 = word;
    receive(ground);
    const training::Detail& its = training::detail();
    return std::vector<uint32_t>{its.UInt32_Stat_Pow,     its.UInt32_Stat_Con, its.UInt32_Stat_Agility,
                                 its.UInt32_Stat_Technic, its.UInt32_FreeTime, its.UInt32_Stat_Remain,
                                 its.Boolean_AutoDefence};
  };
  const TranningDetailBit before = define._STranningDetailBit;
  const bool renewed = define._bUseTranningReNewAll;
  define._bUseTranningReNewAll = false;
  EXPECT_EQ(read(0x1FEDCBA), (std::vector<uint32_t>{10, 11, 12, 13, 14, 15, 1}));
  define._bUseTranningReNewAll = true;
  for (int* width : {&define._STranningDetailBit._i32HimBit, &define._STranningDetailBit._i32ConBit,
                     &define._STranningDetailBit._i32MinBit, &define._STranningDetailBit._i32MasteryBit})
    *width = 3;
  EXPECT_EQ(read(1 << 21 | 17 << 16 | 6 << 12 | 07531), (std::vector<uint32_t>{1, 3, 5, 7, 6, 17, 1}));
  define._STranningDetailBit._i32HimBit = 20;  // no room for the rest
  EXPECT_EQ(read(1 << 25 | 0x4321), (std::vector<uint32_t>{1, 2, 3, 4, 0, 0, 1}));
  define._STranningDetailBit = before;
  define._bUseTranningReNewAll = renewed;
}

TEST_F(Grounds, HoursAreCountedAndPaidAsTheyAreShown) {
  openKeeper();
  choose(6);
  EXPECT_EQ(text("Text_TrainingCenter_UseCost"), "2,000");
  EXPECT_EQ(text("Text_TrainingCenter_FreeTimeExplain"), tr("UI.TRAINING.ENTER.FREETIME_0/6"));
  choose(3);
  EXPECT_EQ(text("Text_TrainingCenter_UseCost"), "-");
  const std::pair<uint32_t, const char*> most[] = {
      {0, "72:00"}, {7200, "69:00"}, {1800, "71:00"}, {80 * hour, "00:00"}};
  for (const auto& [left, all] : most) {
    ground.UInt32UseRemainSec = left;
    receive(ground);
    click("ClickTimeControl", 3);
    EXPECT_EQ(text("Text_TrainingCenter_AddTime"), all) << left;
  }
  ground.UInt32Cost = 4'000'000'000;  // dear, not cheap
  ground.UInt32UseRemainSec = 0;
  receive(ground);
  choose(6);
  EXPECT_NE(text("Text_TrainingCenter_UseCost").find("8,000,000,000"), std::string::npos);
}

TEST_F(Grounds, TimeBeginsWithTheReplyAndEndsWithTheServersWord) {
  openKeeper();
  choose(5);
  click("ClickEnter");
  answer("Button_Confirm");
  EXPECT_EQ(sent<CP_Training>().Int64BuyCost, 1000);
  EXPECT_EQ(sent<CP_Training>().Int32BuyTime, 5);
  EXPECT_EQ(sentCount<CP_Training>(), 1);
  EXPECT_EQ(until(), "") << "the server hasn't agreed yet";
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  receive(SP_Training{.Int32Type = 1, .Int32TID = coins});
  EXPECT_FALSE(shown<UICon_Training_Enter>());
  EXPECT_NE(until(), "");
  EXPECT_NEAR(double(GameMain::uTrainingEndTimeStamp), now + 5 * hour, 2);

  SP_Training_Detail other = ground;  // somebody else's ground
  other.Int32TID = diamonds;
  receive(other);
  EXPECT_NEAR(double(GameMain::uTrainingEndTimeStamp), now + 5 * hour, 2);

  UIManager::UILock_On(UILock::Relic_List);
  receive(SP_Training{.Int32Type = 4, .Int32TID = coins});
  EXPECT_TRUE(PlayerControl::IsUILocked()) << "news end no request";
  UIManager::UILock_Off();
  click("ClickTimeTrainingOut");
  answer("RightBtn");
  EXPECT_EQ(sent<CP_Training>().Int32Type, 2);
  EXPECT_EQ(sent<CP_Training>().Int32TID, coins);
  EXPECT_NE(until(), "");
  receive(SP_Training{.Int32Type = 2, .Int32TID = coins});
  EXPECT_EQ(until(), "");
}

TEST_F(Grounds, WhoseTimeIsOverMayEnterAgainAtOnce) {
  ground.UInt32Detail1 |= trains;
  openKeeper();
  EXPECT_EQ(text("Text_Btn_Enter"), tr("UI.TRAINING.ENTER.EXIT"));
  receive(SP_Training{.Int32Type = 5, .Int32TID = coins});
  EXPECT_EQ(sentCount<CP_Training_Detail>(), 2);
}

TEST_F(Grounds, WhoTrainsAlreadyHearsForHowLong) {
  receive(SP_Training{.Int32Type = 1, .Int32TID = coins});
  EXPECT_EQ(sent<CP_Training_Detail>().Int32TID, coins);
  ground.UInt32Detail1 |= trains;
  ground.UInt32UseRemainSec = 2 * hour;
  receive(ground);
  EXPECT_NE(until(), "");
  ground.UInt32Detail1 &= ~trains;
  receive(ground);
  EXPECT_EQ(until(), "");
}

TEST_F(Grounds, ARefusedEntryChangesNothing) {
  openKeeper();
  choose(1);
  click("ClickEnter");
  answer("Button_Confirm");
  receive(SP_Training{.Int32Type = 1, .Int32TID = coins, .Int32Result = 765});
  EXPECT_TRUE(shown<UICon_Training_Enter>());
  EXPECT_EQ(until(), "");
  EXPECT_FALSE(PlayerControl::IsUILocked());
}

TEST_F(Grounds, TimeElsewhereIsGivenUpFirst) {
  ground.Int32UseTrainingID = diamonds;
  ground.UInt32UseTrainingRemainT = 125;
  openKeeper();
  choose(1);
  click("ClickEnter");
  frames(4);
  ASSERT_TRUE(shown<UICon_ConfirmWin_CheckTyping>()) << "it was paid in diamonds";
  EXPECT_NE(text("_Text_Content").find("2"), std::string::npos);
  write("inputField", tr("UI.TRAINING.ENTER.GIVEUP.2"));
  tap("Button_Confirm");
  frames(4);
  EXPECT_EQ(sentCount<CP_Training>(), 0);
  answer("Button_Confirm");
  EXPECT_EQ(sent<CP_Training>().Int32TID, coins);
}

TEST_F(Grounds, BidsKeepWithinTheirLimits) {
  open<UICon_Training_List>();
  SP_Training_List list;
  list._stTrainingCenterInfo[0] = {.Int32TID = coins, .UInt32Detail = held | bidding};
  receive(list);
  const struct {
    uint32_t state;
    int64_t funds, bid;
    bool sent;
  } cases[] = {{held, 5000, 999, false}, {held, 5000, 1000, true}, {held, 5000, 2000, true}, {held, 5000, 2001, false},
               {0, 5000, 2001, true},    {0, 1500, 1501, false},   {0, 5000, 0, false}};
  for (const auto& one : cases) {
    SCOPED_TRACE(one.bid);
    forgetSent();
    ground.UInt32Detail1 = one.state | bidding;
    receive(ground);
    receive(SP_Training_Auction{.Int32TID = coins,
                                .Int64PreviousAuctionWinningBid = 1000,
                                .UInt32RemainSec = 60,
                                .Int64HoldBangPaCoin = one.funds});
    in<Control_Training_Auction>().object->get<Control_Training_Auction>()->Bid_ConfirmRecive(one.bid);
    EXPECT_EQ(sentCount<CP_Training>(), one.sent);
    UIManager::UILock_Off();
  }
  EXPECT_TRUE(shows("Button_Bid"));
  advance(61);
  EXPECT_FALSE(shows("Button_Bid"));
  forgetSent();
  click<Control_Training_Auction>("Close");
  EXPECT_EQ(sentCount<CP_Training_Detail>(), 1);
  receive(ground);
  click<Control_Training_Detail>("Close");
  EXPECT_EQ(sentCount<CP_Training_List>(), 1) << "the auction has gone on";
}

TEST_F(Grounds, OnlyTheHoldersMasterChangesThem) {
  ground.UInt32Detail1 |= ours;
  openKeeper();
  click("ClickManage");
  frames(2);
  auto& use = *shown<UICon_Training_Enter>()->Control_Training_Manage->ManageCon_Use;
  EXPECT_TRUE(shows("Button_CostChange"));
  use.CostChange_ConfirmRecive(29'999);
  EXPECT_EQ(sentCount<CP_Training_Setting>(), 0);
  use.CostChange_ConfirmRecive(30'000);
  EXPECT_EQ(sent<CP_Training_Setting>().Int64Value, 30'000);
  use.InputField_Intro = "어서 오세요";
  receive(ground);
  EXPECT_EQ(use.InputField_Intro.text(), "어서 오세요") << "he hasn't saved it yet";
  click<Control_Training_Manage>("ClickTab", 2);
  receive(SP_Training_Setting{.Int32Type = 10});
  EXPECT_EQ(sentCount<CP_Training_Detail>(), 2) << "the storage is another one now";
  ground.Int64Money = 10;
  receive(ground);
  EXPECT_EQ(text("Text_HoldMoney"), "10");

  joinGuild(9, "", 0);
  receive(ground);
  forgetSent();
  for (const char* change : {"ClickAutoDefence", "ClickKeep", "ClickTakeOut"}) click(change);
  frames(4);
  EXPECT_EQ(sentInAll(), 0u);
  EXPECT_FALSE(control("InputField_Input"));
}
}  // namespace
