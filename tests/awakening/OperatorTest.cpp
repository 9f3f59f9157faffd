// The awakening tree as the operator keeps it.
#include "net/packets/Awakening.h"
#include "net/packets/Character.h"
#include "net/packets/Inventory.h"
#include "sandbox/Visitor.h"

namespace {
TEST(GameServerAwakening, OpensNodesInTheirOrderAndBringsTheLooksForAWhile) {
  constexpr int sword = 1, knife = 2, bringsTheLooks = 6;
  GameServer server;
  Visitor me(server, "갑돌이");
  const auto blow = [&] { return me.heard<SP_CharStat>().balanceInfo._i32PartsArray[0]; };
  me.ask(CP_Awake_Trans{._i32Job = sword});
  EXPECT_NE(me.heard<SP_Awake_Trans>()._i32Result, 0) << "not yet";
  me.ask(CP_TryAwake{._i32TryPage = 2});
  EXPECT_NE(me.heard<SP_TryAwake>()._i32Result, 0) << "the first page comes first";

  int stones = 500, next = 1;
  for (int attempt = 0; attempt < 30 && next <= bringsTheLooks; ++attempt) {
    me.ask(CP_TryAwake{._i32TryPage = 1});
    stones -= 2 + (next - 1) % 3;
    ASSERT_EQ(me.heard<SP_TryAwake>()._i32Awakening_NodeIndex, next);
    ASSERT_EQ(me.heard<SP_Item_Del>().i32Count, stones);
    next += me.heard<SP_TryAwake>()._i32Result == 0;
  }
  ASSERT_GT(next, bringsTheLooks);
  EXPECT_GT(me.heard<SP_AwakeTimeUpdate>()._i32RemainTime, 0u);

  const int before = blow();
  me.ask(CP_Awake_Trans{._i32Job = sword});
  EXPECT_EQ(me.heard<SP_Awake_Trans>()._i32type, 1);
  EXPECT_NE(me.heard<SP_AWAKE_APPEAR>()._dwDetail4, 0u);
  EXPECT_GT(blow(), before) << "some nodes count only now";
  me.ask(CP_Awake_Trans{._i32Job = knife});
  EXPECT_NE(me.heard<SP_Awake_Trans>()._i32Result, 0);
  me.pass(700);
  EXPECT_EQ(me.heard<SP_AWAKE_APPEAR>()._dwDetail4, 0u);
  EXPECT_EQ(blow(), before);
  me.ask(CP_Awake_Trans{._i32Job = sword});
  EXPECT_NE(me.heard<SP_Awake_Trans>()._i32Result, 0) << "his time is over";
}
}  // namespace
