// What the operator keeps, charges and refuses.
#include "net/packets/Awakening.h"
#include "net/packets/Character.h"
#include "sandbox/Visitor.h"
#include "sandbox/content/SampleRows.h"

namespace {
constexpr int pony = 1, black = 2, spotted = 4, city = 1;

TEST(GameServerTablets, WhatIsWornMakesStrongerAndNothingIsWornTwice) {
  GameServer server;
  Visitor me(server, "갑돌이");
  const auto wear = [&](int tablet, int slot) {
    me.ask(CP_MAPAE{.i32RequestType = 0, .i32MapaeIndex = tablet, .i32MapaeSlotIndex = slot});
    return int(me.heard<SP_MAPAE>().i32Result);
  };
  EXPECT_EQ(me.heard<SP_MAPAE_LIST>()._equipSlot[0], pony);
  EXPECT_EQ(wear(black, 0), 452);
  EXPECT_EQ(wear(black, 2), 453);  // not at his level
  EXPECT_EQ(wear(black, -1), 454);
  EXPECT_EQ(wear(999, 1), 450);
  const int before = me.heard<SP_MyCharacterInfo_New>().balanceInfo._i32PartsArray[0];
  EXPECT_EQ(wear(black, 1), 0);
  EXPECT_GT(me.heard<SP_CharStat>().balanceInfo._i32PartsArray[0], before);
  EXPECT_GT(me.heard<SP_USER_CONTENTS_POWER>().i32ContentsPower[9], 0);
  EXPECT_EQ(wear(black, 1), 452);
  me.ask(CP_MAPAE{.i32RequestType = 2, .i32MapaeIndex = black});  // his only one
  EXPECT_EQ(me.heard<SP_MAPAE>().i32Result, 458);
}

TEST(GameServerTablets, EachStepIsPaidOnce) {
  GameServer server;
  Visitor me(server, "갑돌이");
  for (int level = 1, tries = 0; level < 5 && tries < 30; ++tries) {
    const int pieces = me.heard<SP_MAPAE_PIECE>()._i32MapaePiece;
    me.ask(CP_MAPAE_UPGRADE{.i32MapaeIndex = pony, .i32StationIndex = city});
    const auto answer = me.heard<SP_MAPAE_UPGRADE>();
    if (answer.i32Result > 1) break;  // his money is gone
    EXPECT_EQ(me.heard<SP_MAPAE_PIECE>()._i32MapaePiece, pieces - 5 * level);
    level = answer.NewMapae._i32Level;
  }
  me.ask(CP_MAPAE_UPGRADE{.i32MapaeIndex = spotted, .i32StationIndex = city});
  EXPECT_EQ(me.heard<SP_MAPAE_UPGRADE>().i32Result, 443);
  me.ask(CP_MAPAE_UPGRADE{.i32MapaeIndex = pony, .i32StationIndex = 77});
  EXPECT_EQ(me.heard<SP_MAPAE_UPGRADE>().i32Result, 444);
}

TEST(GameServerTablets, EachGradeHasTheFiveThatOneOfTheNextTakes) {
  std::map<int, std::set<int>> ofGrade;
  for (const SampleRow& row : sampleRows("Vovadu_MapaeInfo")) ofGrade[row.number("grade")].insert(row.number("index"));
  ASSERT_FALSE(ofGrade.empty());
  ofGrade.erase(std::prev(ofGrade.end()));  // the highest
  for (const auto& [grade, tablets] : ofGrade) EXPECT_GE(tablets.size(), 5u) << "grade " << grade;
}

TEST(GameServerTablets, OthersSeeTheHorseWithTheLooksAndTheFlagThatItsRiderChose) {
  GameServer server;
  Visitor me(server, "갑돌이"), other(server, "을순이");
  me.ask(CP_MAPAE{.i32RequestType = 4, .i32MapaeIndex = 11});
  EXPECT_EQ(me.heard<SP_MAPAE>().i32Result, 459);
  me.ask(CP_Ride{.iType = 1});
  me.ask(CP_MAPAE{.i32RequestType = 1, .i32MapaeIndex = pony});
  EXPECT_EQ(me.heard<SP_MAPAE>().i32Result, 456);
  me.ask(CP_MAPAE{.i32RequestType = 4, .i32MapaeIndex = black});
  me.ask(CP_HORSE_FLAG{._i32Type = 1});
  other.pass(0.1);
  EXPECT_EQ(other.heard<SP_Ride>().iSkinIndex, black);
  EXPECT_EQ(other.heard<SP_HORSE_FLAG_APPEAR>()._i32Type, 1);
  Visitor third(server, "병수");
  bool seen = false;
  for (const SP_Appear& one : third.all<SP_Appear>())
    seen |= one._PC_Info._iDetail5 == pony && (one._PC_Info.dwDetail3 & 0xFFFF) == black && one._PC_Info.dwDetail4 == 1;
  EXPECT_TRUE(seen);
}
}  // namespace
