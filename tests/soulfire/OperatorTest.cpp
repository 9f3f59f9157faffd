#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Character.h"
#include "net/packets/Fortune.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Player.h"

namespace {
TEST(GameServerSoulFires, TheyGrowForMaterialAndStrengthenWhileTheyBurn) {
  GameServer server;
  Visitor me(server, "갑돌이");
  const auto tries = [&](int group, int step) {
    me.ask(CP_SOULFIRE_ENFORCE{._i32SoulFireNumber = group, ._i32EnforceNumber = step});
    return int(me.heard<SP_SOULFIRE_ENFORCE>()._i32Result);
  };
  EXPECT_EQ(tries(0, 1), 548);
  EXPECT_EQ(tries(1, 5), 549);
  EXPECT_EQ(tries(2, 1), 0);
  EXPECT_EQ(tries(3, 1), 552);
  me.ask(CP_SOULFIRE_ONOFF{._i32Type = 1});
  EXPECT_EQ(me.heard<SP_SOULFIRE_ONOFF>()._i32Type, 1);
  EXPECT_GT(me.heard<SP_USER_CONTENTS_POWER>().i32ContentsPower[4], 0);
  me.pass(10.1);
  EXPECT_EQ(me.heard<SP_SOULFIRE_COUNT>()._i32SoulFireCount, 12'000 - 10);
  me.ask(CP_SOULFIRE_ONOFF{});
  EXPECT_EQ(me.heard<SP_USER_CONTENTS_POWER>().i32ContentsPower[4], 0);
}

TEST(GameServerSoulFires, WhoComesBackFindsHisFireBurning) {
  GameServer server;
  Visitor(server, "갑돌이").ask(CP_SOULFIRE_ONOFF{._i32Type = 1});
  Visitor me(server, "갑돌이");
  EXPECT_EQ(me.heard<SP_SOULFIRE_ONOFF>()._i32Type, 1);
  me.pass(10.1);
  EXPECT_EQ(me.heard<SP_SOULFIRE_COUNT>()._i32SoulFireCount, 12'000 - 10);
}

TEST(GameServerSoulFires, WhatHeFellsFeedsThem) {
  constexpr int rabbit = 1006;
  GameServer server;
  Visitor me(server, "갑돌이");
  server.with([&](GameServer::World& world) {
    sandbox::did(*world.playerOf(me.unique), GoalType::Kill, rabbit);
    return 0;
  });
  me.pass(0);
  EXPECT_GT(me.heard<SP_SOULFIRE_COUNT>()._i32SoulFireCount, 12'000);
}
}  // namespace
