// Beasts, bodies and their looks, as the operator answers.
#include "net/packets/Beasts.h"
#include "net/packets/Transforms.h"
#include "sandbox/Visitor.h"

namespace {
TEST(GameServerCompanions, ABeastWalksWithTheLooksThatItsOwnerChoseForIt) {
  constexpr int wolf = 5, boar = 6, nobodys = 7;
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_SINSUSELECT{.i32Type = 1, .i32SinsuIndex = wolf});
  me.ask(CP_SKIN_EQUIP{.i32Type = 1, .i32Index = boar});
  EXPECT_EQ(me.heard<SP_SKIN_EQUIP>().i32Index, boar);
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iRealIndex, wolf);
  EXPECT_EQ(me.heard<SP_SinSu_Appear_New>().iSkinIndex, boar);
  me.ask(CP_SKIN_EQUIP{.i32Type = 1, .i32Index = nobodys});
  EXPECT_NE(me.heard<SP_SKIN_EQUIP>().i32Result, 0);
  EXPECT_EQ(me.heard<SP_SKIN_EQUIP>().i32Index, boar);
}
}  // namespace
