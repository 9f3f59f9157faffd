// The stones that somebody wears, as the operator keeps them.
#include "core/PlayData.h"
#include "net/packets/Fortune.h"
#include "sandbox/Visitor.h"

namespace {
constexpr int first = 1, sixth = 6, rare = 5;

int blow(const BalanceInfo& balance) {
  return balance._i32PartsArray[size_t(BALANCE_POWER_PARTS32::MELEE_ATTACK_POWER)];
}

CP_EightStone_Regist order(int type, size_t place, int stone) {
  CP_EightStone_Regist asked{.type = type};
  asked.id[place] = stone;
  return asked;
}

TEST(GameServerEightStones, AStoneStrengthensOnlyWhileItsPageServes) {
  GameServer server;
  Visitor me(server, "갑돌이");
  const int before = blow(me.heard<SP_EightStone_Set>().m_Balance);
  me.ask(order(1, 0, first));
  EXPECT_EQ(me.heard<SP_EightStone_Regist>().result, 0);
  EXPECT_EQ(blow(me.heard<SP_EightStone_Regist>().balanceInfo_New), before + 5);
  me.ask(CP_EightStone_Set{.iEightStoneSet = 1});
  EXPECT_EQ(blow(me.heard<SP_EightStone_Set>().m_Balance), before);
  me.ask(CP_EightStone_Set{.iEightStoneSet = 0});
  EXPECT_EQ(blow(me.heard<SP_EightStone_Set>().m_Balance), before + 5);

  for (const auto& [place, stone] : {std::pair<size_t, int>{4, rare}, {3, first}, {2, 9999}}) {
    me.ask(order(1, place, stone));
    EXPECT_NE(me.heard<SP_EightStone_Regist>().result, 0) << stone;
    EXPECT_EQ(blow(me.heard<SP_EightStone_Regist>().balanceInfo_New), before + 5);
  }
  me.ask(order(2, 0, first));
  EXPECT_EQ(blow(me.heard<SP_EightStone_Regist>().balanceInfo_New), before);
}

TEST(GameServerEightStones, FourStonesCostTheirPriceOnce) {
  GameServer server;
  Visitor me(server, "갑돌이");
  server.with([&](auto& world) { return world.character(me.unique)->money = 3000; });
  CP_EightStone_Combine four;
  for (size_t i = 0; i < 4; ++i) four.EightStone_Info[i] = first;
  me.ask(four);
  const auto made = me.heard<SP_EightStone_Combine>();
  EXPECT_EQ(made.iResult, 0);
  EXPECT_NE(made.iResultStone[0], 0);
  EXPECT_EQ(server.with([&](auto& world) { return world.character(me.unique)->money; }), 1000);
  me.ask(four);
  EXPECT_EQ(me.heard<SP_EightStone_Combine>().iResult, 125);  // too few are left
  four.EightStone_Info[3] = sixth;
  four.EightStone_Info[4] = sixth;
  me.ask(four);
  EXPECT_NE(me.heard<SP_EightStone_Combine>().iResult, 0);
  EXPECT_EQ(server.with([&](auto& world) { return world.character(me.unique)->money; }), 1000);
}
}  // namespace
