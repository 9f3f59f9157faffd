// Auctions and books of training grounds, and the tries of the cave, as the local operator keeps them.
#include "net/packets/Dungeons.h"
#include "net/packets/Guild.h"
#include "net/packets/Relics.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/training/TrainingGrounds.h"

namespace {
constexpr int coins = 1, diamonds = 2;

struct GroundBooks : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"};
  GroundBooks() {
    world([](sandbox::World& world) { world.named("갑돌이")->level = 100, world.named("갑돌이")->money = 1'000'000; });
    me.ask(CP_Munpa_Make{.strName = "새벽문"});
    world([this](sandbox::World& all) { ours(all).diamonds = 5000, ours(all).coins = 5'000'000; });
  }
  template <class Call>
  void world(Call call) {
    server.with([&](sandbox::World& all) { return call(all), 0; });
  }
  static sandbox::Guild& ours(sandbox::World& world) {
    for (sandbox::Guild* one : sandbox::guilds(world))
      if (one->name == "새벽문") return *one;
    throw Failure("no guild");
  }
  int funds() {
    return server.with([](sandbox::World& all) { return ours(all).diamonds; });
  }
  int acts(int type, int ground, int64_t cost = 0, int hours = 0) {
    me.ask(CP_Training{.Int32Type = type, .Int32TID = ground, .Int64BuyCost = cost, .Int32BuyTime = hours});
    return me.heard<SP_Training>().Int32Result;
  }
  int sets(int type, int64_t value, int ground = diamonds) {
    me.ask(CP_Training_Setting{.Int32Type = type, .Int64Value = value, .Int32TID = ground});
    return me.heard<SP_Training_Setting>().Int32Result;
  }
  SP_Training_Detail detail(int ground = diamonds) {
    me.ask(CP_Training_Detail{.Int32TID = ground});
    return me.heard<SP_Training_Detail>();
  }
};

TEST_F(GroundBooks, ABidIsPaidOnceAndComesBackWithItsWithdrawal) {
  enum { Bid = 100, Withdraw = 101 };
  EXPECT_EQ(acts(Bid, diamonds, 499), 754);
  EXPECT_EQ(acts(Bid, diamonds, 600), 0);
  EXPECT_EQ(acts(Bid, diamonds, 700), 756);
  EXPECT_EQ(funds(), 4400);
  EXPECT_EQ(acts(Withdraw, diamonds), 0);
  EXPECT_EQ(acts(Withdraw, diamonds), 757);
  EXPECT_EQ(funds(), 5000);
  EXPECT_EQ(acts(Bid, coins, 1'000'000), 752);
  EXPECT_EQ(acts(Bid, diamonds, 600), 0);
  me.pass(21 * 60);
  EXPECT_EQ(detail().StringOwnerBangpaName, "새벽문");
  EXPECT_EQ(funds(), 4400);
}

TEST_F(GroundBooks, AHolderDefendsHisWithWhatVisitorsPaid) {
  me.pass(41 * 60);
  EXPECT_EQ(acts(100, coins, 2'000'001), 754) << "at most twice the last one";
  EXPECT_EQ(acts(100, coins, 2'000'000), 0);
  me.pass(21 * 60);
  EXPECT_EQ(detail(coins).StringOwnerBangpaName, "청룡문");
  EXPECT_EQ(detail(coins).Int64Money, 1'000'000);
  EXPECT_EQ(server.with([](sandbox::World& all) { return ours(all).coins; }), 5'000'000);
}

TEST_F(GroundBooks, AStorageFilledInTimeStillDefends) {
  const auto holds = [&](int64_t money) {
    world([=](sandbox::World& all) { sandbox::groundOf(all, coins)->money = money; });
  };
  me.pass(41 * 60);
  holds(0);
  EXPECT_EQ(acts(100, coins, 2'000'000), 0);
  me.pass(20 * 60);
  holds(2'500'000);
  me.pass(3 * 60);
  EXPECT_EQ(detail(coins).StringOwnerBangpaName, "청룡문");
  EXPECT_EQ(detail(coins).Int64Money, 500'000);
}

TEST_F(GroundBooks, TheHoldersMasterKeepsTheBooks) {
  enum { Price = 1, Keep = 2, ToGuild = 3, Grade = 5, Reset = 6, Stat = 7 };
  EXPECT_EQ(sets(Price, 50), 749);
  acts(100, diamonds, 500);
  me.pass(21 * 60);
  EXPECT_EQ(sets(Price, 50), 0);
  EXPECT_NE(sets(Price, 60), 0) << "not twice within an hour";
  EXPECT_EQ(sets(Keep, 1000), 0);
  EXPECT_EQ(sets(Keep, 100'000), 767) << "diamonds are missing, not coins";
  EXPECT_EQ(sets(ToGuild, 1001), 759);
  EXPECT_EQ(sets(ToGuild, 400), 0);
  EXPECT_EQ(detail().Int64Money, 600);
  EXPECT_EQ(sets(Stat, 1), 0);
  EXPECT_EQ(detail().UInt32Detail2 & 0xFF, 1u);
  EXPECT_EQ(sets(Grade, 0), 0);
  EXPECT_NE(sets(Grade, 0), 0) << "it has to grow first";
  EXPECT_EQ(sets(Reset, 0), 0);
  EXPECT_EQ(detail().UInt32Detail2 >> 20 & 31, 5u);
}

TEST_F(GroundBooks, HoursCostWhatWasSaidAndRunOnlyOnTheGround) {
  enum { Enter = 1, Leave = 2 };
  const auto purse = [&] { return server.with([](sandbox::World& all) { return all.named("갑돌이")->money; }); };
  const int64_t before = purse();
  EXPECT_EQ(acts(Enter, coins, 9'000, 3), 765);
  EXPECT_EQ(acts(Enter, coins, 10'000, 0), 766);
  EXPECT_EQ(acts(Enter, coins, 10'000, 3), 0);
  EXPECT_EQ(purse(), before - 10'000);
  me.pass(1);
  me.arrive();
  me.pass(600);
  EXPECT_EQ(acts(Enter, coins, 10'000, 1), 0);
  EXPECT_EQ(me.heard<SP_Training>().Int32Type, 6);
  EXPECT_EQ(acts(Leave, coins), 0);
  const uint32_t left = detail(coins).UInt32UseRemainSec;
  EXPECT_NEAR(left, 4 * 3600 - 600, 3);
  me.pass(600);
  EXPECT_EQ(detail(coins).UInt32UseRemainSec, left);
}

TEST_F(GroundBooks, WhoseTimeIsOverBuysMoreWhereHeStands) {
  constexpr int enter = 1, hour = 3600;
  EXPECT_EQ(detail(coins).Int32UseTrainingID, 0);
  acts(enter, coins, 10'000, 1);
  me.pass(1);
  me.arrive();
  me.pass(hour);
  EXPECT_EQ(detail(coins).UInt32UseRemainSec, 0u);
  EXPECT_EQ(detail(coins).Int32UseTrainingID, coins);
}

TEST(CaveBooks, EachDayBringsItsTriesAndWhatTheyCost) {
  enum { Try = 1, Leave = 2 };
  constexpr int days = 8, nothingLeft = 326;
  GameServer server;
  Visitor me{server, "갑돌이"};
  const auto tries = [&] {
    me.ask(CP_SURYUN_TRY{.iType = Try, .iFloor = 1});
    return me.heard<SP_SURYUN_TRY>().iResult;
  };
  for (int day = 0; day < days; ++day) {
    for (int i = 0; i < 3; ++i) {
      ASSERT_EQ(tries(), 0) << day;
      me.pass(1);
      me.arrive();
      me.ask(CP_SURYUN_TRY{.iType = Leave, .iFloor = 1});
      me.pass(1);
      me.arrive();
    }
    ASSERT_EQ(tries(), nothingLeft);
    server.with([](sandbox::World& world) { return world.time.sleep(86'400), 0; });
  }
}
}  // namespace
