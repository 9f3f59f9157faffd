// The castle and its war, as the local operator keeps them.
#include "net/packets/Castles.h"
#include "net/packets/Combat.h"
#include "net/packets/Guild.h"
#include "net/packets/Inventory.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/castle/Siege.h"

namespace {
using sandbox::Castle;
using sandbox::castleOf;

struct War : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"};
  uint32_t ours = 0;
  void foundGuild() {
    server.with([](sandbox::World& world) {
      sandbox::Character& who = *world.named("갑돌이");
      who.level = 100;
      who.money = 1'000'000;
    });
    me.ask(CP_Munpa_Make{.strName = "새벽문", .strIntro = "일찍 일어나는 사람들"});
    ours = server.with([](sandbox::World& world) {
      sandbox::Guild& its = *sandbox::guildOf(*world.playerOf(world.named("갑돌이")->unique));
      its.coins = 5000;
      return its.unique;
    });
  }
  int phase() {
    me.ask(CP_VOVADU_CASTLE_INFO{.i32CastleIndex = 1});
    return me.heard<SP_VOVADU_CASTLE_INFO>().stSaveData._eState;
  }
  void strike(int kind) {  // until it falls; the field's people don't hurt him
    const sandbox::Number target = me.nearest(kind);
    ASSERT_NE(target, 0u) << kind;
    me.walkTo(me.places[target], 3);
    for (int blow = 0; blow < 400; ++blow) {
      me.ask(CP_Attack{.dwFieldUnique = target});
      me.pass(1);
      const auto dead = me.all<SP_Die>();
      if (std::any_of(dead.begin(), dead.end(), [=](const SP_Die& one) { return one.dwFieldUnique_die == target; }))
        return;
    }
    ADD_FAILURE() << kind << " still stands";
  }
};

TEST_F(War, TheLordTakesAndSharesWhatHeSays) {
  me.ask(CP_MUNPA_CASTLE_INFO{});
  EXPECT_EQ(me.heard<SP_MUNPA_CASTLE_INFO>().stSaveData._i32CastleIndex, 0) << "he has no guild";
  foundGuild();
  me.ask(CP_MUNPA_SETTING_CASTLE_TARIFF{.i32CastleIndex = 1, .i32Type = 1, .i32Value = 30});
  EXPECT_NE(me.heard<SP_MUNPA_SETTING_CASTLE_TARIFF>().i32Reuslt, 0) << "it is another's castle";
  server.with([this](sandbox::World& world) { castleOf(world).owner = ours; });
  me.ask(CP_MUNPA_SETTING_CASTLE_TARIFF{.i32CastleIndex = 1, .i32Type = 1, .i32Value = 30});
  me.ask(CP_CastleProcess{._i32Type = 5, ._i32CastleIndex = 1, ._i64Value1 = 2'000'000, ._i32Value3 = 2});
  EXPECT_EQ(me.heard<SP_CastleProcess>()._i32Result, 0);
  me.ask(CP_MUNPA_CASTLE_INFO{});
  const auto after = me.heard<SP_MUNPA_CASTLE_INFO>();
  EXPECT_EQ(after.i32CastleYepjeonTariff, 30);
  EXPECT_EQ(after.i64CastleYepjeonBalance, 1'500'000);
  EXPECT_EQ(after.i64UseYepjeonBalance, 2'000'000);
  const auto money = [this] { return server.with([](sandbox::World& world) { return world.named("갑돌이")->money; }); };
  const auto before = money();
  me.ask(CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION{.i32CastleIndex = 1});
  EXPECT_EQ(money() - before, 1'500'000) << "the master has the rest";

  me.ask(CP_CASTLE_BOSS_INFO{});
  for (const auto& boss : me.heard<SP_CASTLE_BOSS_INFO>().bangpaCastleBossInfos) EXPECT_EQ(boss._i32BossLife, 1);
  me.ask(CP_CASTLE_ENTER{});
  me.pass(1);
  me.arrive();
  EXPECT_EQ(me.map, Castle::court);
}

TEST_F(War, BannersFlyOverCastlesOnly) {
  constexpr int banner = 321;
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = banner, .iCnt = 1});
  const CP_ItemUse wish{.ItemIndex = banner, .u64ItemUnique = me.heard<SP_Item>().item.i64unique, .ItemCount = 1};
  me.ask(wish);
  EXPECT_NE(me.heard<SP_ItemUse>().iResult, 0);
  server.with([](sandbox::World& world) {
    world.playerOf(world.named("갑돌이")->unique)
        ->enterMap(Castle::map, sandbox::Ground::of(Castle::map).free({64, 20}));
    return 0;
  });
  me.arrive();
  me.ask(wish);
  EXPECT_EQ(me.heard<SP_ItemUse>().iResult, 0);
}

TEST_F(War, TakesDeclarationsThatTheGuildCanPay) {
  foundGuild();
  me.ask(CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 6000});
  EXPECT_NE(me.heard<SP_VOVADU_CASTLE_DECLARE>().i32Result, 0);
  me.ask(CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 3000});
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_DECLARE>().i64MunpaCoin, 2000);
  me.ask(CP_VOVADU_CASTLE_DECLARE_LIST{.i32CastleIndex = 1, .I32UIType = 1});
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_DECLARE_LIST>().stDeclareInfo[0]._i64DeclareCost, 3000);
  me.ask(CP_CastleProcess{._i32Type = 2, ._i32CastleIndex = 1});
  EXPECT_EQ(me.heard<SP_CastleProcess>()._i32Result, 0);
  me.ask(CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 5000});
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_DECLARE>().i64MunpaCoin, 0) << "he had it all back";
}

// A quarter of an hour from the first declaration to the new lord's taxes.
TEST_F(War, IsWonByWhoFellsTheKeepAndHoldsIt) {
  foundGuild();
  server.with([](sandbox::World& world) {
    world.named("갑돌이")->unhurt = true;
    sandbox::hastenSiege(world, 15);
  });
  EXPECT_EQ(phase(), 2);
  me.ask(CP_VOVADU_CASTLE_DECLARE{.i32CastleIndex = 1, .i32DeclareCost = 5000});
  me.ask(CP_VOVADU_CASTLE_BATTLEMAP{.i32CastleIndex = 1});
  EXPECT_NE(me.heard<SP_VOVADU_CASTLE_BATTLEMAP>().i32Result, 0) << "nobody fights yet";
  me.pass(220);
  EXPECT_EQ(phase(), 4);
  me.ask(CP_VOVADU_CASTLE_BATTLEMAP{.i32CastleIndex = 1});
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_BATTLEMAP>().i32Result, 0);
  me.pass(1);
  me.arrive();
  ASSERT_EQ(me.map, Castle::map);
  EXPECT_EQ(me.heard<SP_CASTLE_WORLDMAPINFO>().ui32CastleGate & 3, 1u) << "he attacks";
  me.pass(60);
  ASSERT_EQ(phase(), 5);

  me.walkTo({64, 28}, 1);
  me.walkTo({64, 45}, 1);
  EXPECT_LT(me.at.y, 34) << "the gate is shut";
  server.with([](sandbox::World& world) { return world.named("갑돌이")->hp = 0; });
  me.ask(CP_CastleProcess{._i32Type = 22, ._i32CastleIndex = 1, ._i64Value1 = 8});
  me.pass(1);
  me.arrive();
  EXPECT_GT(me.at.x, 70) << "and comes back where he chose to";
  me.walkTo({64, 20}, 1);
  me.walkTo({64, 29}, 1);
  strike(991);
  EXPECT_EQ(me.heard<SP_CASTLE_UICON>().iCastleType, 102);
  me.walkTo({64, 44}, 1);
  me.walkTo({62, 56}, 1);
  strike(1204);
  me.pass(1.5);
  EXPECT_EQ(me.heard<SP_VOVADU_MESSAGE_BROADCAST>()._wcOwnerClanName.str(), "새벽문");
  EXPECT_EQ(me.heard<SP_CASTLE_WORLDMAPINFO>().ui32CastleGate & 3, 0u) << "he defends it now";
  me.pass(500);
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_BATTLE_END>()._wcOwnerClanName.str(), "새벽문");
  me.ask(CP_CastleProcess{._i32Type = 4, ._i32CastleIndex = 1, ._i32Value3 = 0x753});
  EXPECT_EQ(me.heard<SP_CastleProcess>()._i32Result, 0);
  me.ask(CP_Tax{});
  EXPECT_EQ(me.heard<SP_Tax>().uiTax & 0xFFFFFF, 0x070305u);
}

TEST_F(War, IsLostByWhoComesFromOutsideWhenTheKeepStands) {
  foundGuild();
  const uint32_t others = server.with([this](sandbox::World& world) {
    world.named("갑돌이")->unhurt = true;
    castleOf(world).owner = ours;
    sandbox::hastenSiege(world, 15);
    return castleOf(world).declared.begin()->first;
  });
  EXPECT_NE(others, ours);
  me.pass(230);
  me.ask(CP_VOVADU_CASTLE_BATTLEMAP{.i32CastleIndex = 1});
  me.pass(1);
  me.arrive();
  EXPECT_EQ(me.heard<SP_CASTLE_WORLDMAPINFO>().ui32CastleGate & 3, 0u) << "he defends";
  me.ask(CP_Attack{.dwFieldUnique = me.nearest(1204)});
  EXPECT_EQ(me.heard<SP_Attack>()._result, 1u) << "not his own keep";
  me.pass(600);
  EXPECT_EQ(me.heard<SP_VOVADU_CASTLE_BATTLE_END>()._wcOwnerClanName.str(), "새벽문");
  const Castle now = server.with([](sandbox::World& world) { return castleOf(world); });
  EXPECT_EQ(now.holds, 2);
  EXPECT_EQ(now.coins, Castle().coins + Castle().coinsIfHeld()) << "which was promised";
}

TEST_F(War, GoesOnForWhoFallsInItAndLosesHisLine) {
  foundGuild();
  server.with([this](sandbox::World& world) {
    castleOf(world).owner = ours;
    sandbox::hastenSiege(world, 15);
  });
  me.pass(230);
  me.ask(CP_VOVADU_CASTLE_BATTLEMAP{.i32CastleIndex = 1});
  me.pass(1);
  me.arrive();
  ASSERT_EQ(me.map, Castle::map);
  server.with([](sandbox::World& world) { return world.named("갑돌이")->hp = 0; });
  EXPECT_EQ(Visitor(server, "갑돌이").map, Castle::map);
}
}  // namespace
