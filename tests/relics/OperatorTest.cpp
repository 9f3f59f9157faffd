// Relics as the operator keeps them.
#include "core/PlayData.h"
#include "net/packets/Character.h"
#include "net/packets/Relics.h"
#include "sandbox/Visitor.h"

namespace {
constexpr int firstPart = 11, secondPart = 12, leather = 601;

TEST(GameServerRelics, AnAttemptCostsItsPriceOnceWhateverComesOfIt) {
  GameServer server;
  Visitor me(server, "갑돌이");
  const int energy = me.heard<SP_RELICS_STRENGTH>().i32RelicsStrength;
  EXPECT_NE(me.heard<SP_RELICS_LIST>().i32RelicsIndexList[0], 0);
  me.ask(CP_RELICS_OPEN{.i32RelicsIndex = secondPart, .i32MaterialIndex = leather});
  EXPECT_EQ(me.heard<SP_RELICS_OPEN>().i32Result, 544);
  EXPECT_EQ(me.heard<SP_RELICS_STRENGTH>().i32RelicsStrength, energy);

  int tries = 0;
  do me.ask(CP_RELICS_OPEN{.i32RelicsIndex = firstPart, .i32MaterialIndex = leather});
  while (++tries < 10 && me.heard<SP_RELICS_OPEN>().i32Result == 545);
  EXPECT_EQ(me.heard<SP_RELICS_OPEN>().i32Result, 0);
  EXPECT_GE(me.heard<SP_RELICS_OPEN>().i32RelicsStep, 1);
  EXPECT_EQ(me.heard<SP_RELICS_STRENGTH>().i32RelicsStrength, energy - 5 * tries);
  EXPECT_GT(me.heard<SP_USER_CONTENTS_POWER>().i32ContentsPower[size_t(ContentsPower::Relics)], 0);
}
}  // namespace
