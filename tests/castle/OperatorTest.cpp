// A guild's castle, as the local operator keeps it.
#include "net/packets/Castles.h"
#include "net/packets/Guild.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Guild.h"

TEST(CastleOfTheOperator, TakesAndSharesWhatItsMasterSays) {
  GameServer server;
  Visitor me{server, "갑돌이"};
  me.ask(CP_MUNPA_CASTLE_INFO{});
  EXPECT_EQ(me.heard<SP_MUNPA_CASTLE_INFO>().stSaveData._i32CastleIndex, 0) << "he has no guild";
  me.ask(CP_MUNPA_SETTING_CASTLE_TARIFF{.i32CastleIndex = 1, .i32Type = 1, .i32Value = 30});
  EXPECT_NE(me.heard<SP_MUNPA_SETTING_CASTLE_TARIFF>().i32Reuslt, 0);

  server.with([](sandbox::World& world) {
    sandbox::Character& who = *world.named("갑돌이");
    who.level = 100;
    who.money = 1'000'000;
  });
  me.ask(CP_Munpa_Make{.strName = "새벽문", .strIntro = "일찍 일어나는 사람들"});
  me.ask(CP_MUNPA_CASTLE_INFO{});
  const int64_t coins = me.heard<SP_MUNPA_CASTLE_INFO>().i64CastleYepjeonBalance;
  EXPECT_GT(coins, 0);
  me.ask(CP_MUNPA_SETTING_CASTLE_TARIFF{.i32CastleIndex = 1, .i32Type = 1, .i32Value = 30});
  me.ask(CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION{.i32CastleIndex = 1});
  me.ask(CP_MUNPA_CASTLE_INFO{});
  const auto after = me.heard<SP_MUNPA_CASTLE_INFO>();
  EXPECT_EQ(after.i32CastleYepjeonTariff, 30);
  EXPECT_EQ(after.i64CastleYepjeonBalance, 0);
  EXPECT_EQ(after.i64UseYepjeonBalance, coins);

  server.with([](sandbox::World& world) { sandbox::guildOf(*world.playerOf(world.named("갑돌이")->unique))->coins = 5000; });
  me.ask(CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 6000});
  EXPECT_NE(me.heard<SP_VOVADU_CASTLE_DECLARE>().i32Result, 0);
  me.ask(CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 3000});
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_DECLARE>().i64MunpaCoin, 2000);
  me.ask(CP_VOVADU_CASTLE_DECLARE_LIST{.i32CastleIndex = 1, .I32UIType = 1});
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_DECLARE_LIST>().stDeclareInfo[1]._i64DeclareCost, 3000);
}
