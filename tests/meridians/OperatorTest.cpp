// The meridians as the operator keeps them.
#include "net/packets/Awakening.h"
#include "net/packets/Character.h"
#include "net/packets/Inventory.h"
#include "net/packets/Skills.h"
#include "sandbox/Visitor.h"

namespace {
TEST(GameServerMeridians, AnAttemptIsPaidOnceAndWhatItOpensCountsAtOnce) {
  GameServer server;
  constexpr int archer = 2;  // what is written of swords serves him too
  Visitor me(server, "갑돌이", archer);
  const auto page = [&] { return me.heard<SP_GYEONGMAEK_LIST>()._i32GyeongMaekList[0]; };
  const auto blow = [&] { return me.heard<SP_CharStat>().balanceInfo._i32PartsArray[1]; };
  const auto beads = [&] { return me.heard<SP_Item_Del>().i32Count; };
  constexpr int ofNewcomers = 500, nodes = 20, mostAttempts = 10;
  int paid = 0, before = 0, attempt = 0;
  while (attempt < mostAttempts && std::popcount(page() & 0xFFFFF) < nodes) {
    me.ask(CP_GYEONGMAEK{});
    paid += 5 * ++attempt;
    ASSERT_EQ(page() >> 20, uint32_t(attempt));
    EXPECT_EQ(beads(), ofNewcomers - paid);
    EXPECT_GE(blow(), before);
    before = blow();
  }
  me.ask(CP_GYEONGMAEK{});
  EXPECT_EQ(page() >> 20, uint32_t(attempt)) << "there is nothing left to try";
  EXPECT_EQ(beads(), ofNewcomers - paid);
  if (std::popcount(page() & 0xFFFFF) == nodes) return;

  EXPECT_EQ(me.heard<SP_Skill_Upgrade>().iSkillID, 102);
  me.ask(CP_GYEONGMAEK{._i32Type = 1});
  EXPECT_EQ(page(), 0u);
  EXPECT_LT(blow(), before);
  EXPECT_EQ(me.heard<SP_Skill_Upgrade>().iResultSkillLevel, -1) << "what the nodes taught goes with them";
}

TEST(GameServerMeridians, RefusesWhatIsWrong) {
  GameServer server;
  Visitor me(server, "을순이");
  const CP_GYEONGMAEK wrong[] = {{._i32Group = -1}, {._i32Group = 99}, {._i32SubGroup = 3}, {._i32Group = 1},
                                 {._i32Type = 1},   {._i32Type = 100}, {._i32Type = 5},     {._i32Group = 3}};
  for (const CP_GYEONGMAEK& asked : wrong) {
    me.ask(asked);
    EXPECT_NE(me.heard<SP_GYEONGMAEK>()._i32Result, 0);
  }
}
}  // namespace
