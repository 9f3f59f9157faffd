// What a client hears when it enters, moves and leaves.
#include "net/DetailWords.h"
#include "net/packets/Field.h"
#include "net/packets/Quests.h"
#include "net/packets/Settings.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Rows.h"

namespace {
constexpr auto at = NetworkMain::CombineXY;

TEST(GameServerEntry, ANewcomerGetsAllThatHisClientTakesOver) {
  GameServer server;
  const Visitor me(server, "갑돌이");
  const auto info = me.heard<SP_MyCharacterInfo_New>();
  EXPECT_EQ(info._PC_Info.name, "갑돌이");
  EXPECT_EQ(info.balanceInfo._i64PartsArray[0], info._PC_Info._Character_Info.currentHP);
  EXPECT_GT(info.balanceInfo._i32PartsArray[54], 0);  // his power
  EXPECT_EQ(info.InvenCnt, 120);
  EXPECT_EQ(info.Skills[0].iSkillDetail, 1u | 1u << 16);
  EXPECT_EQ(info.iPosionQuick[0], 301);
  std::set<uint64_t> bag;
  for (const ItemInfo_New& item : info.ItemLiveData)
    EXPECT_TRUE(!item.iIndex || bag.insert(item.i64unique).second) << item.iIndex;
  EXPECT_TRUE(bag.count(info.u64ItemUnique[0])) << "the hat that he wears";
  EXPECT_EQ(me.heard<SP_Setting>().dwSettings[0] & 0x38400000u, 0x38400000u);
  EXPECT_FALSE(me.heard<SP_MyQuestInfo>().quest_Main.bProgress);
  EXPECT_FALSE(me.all<SP_NPCAppear>().empty());
}

TEST(GameServerEntry, WhoSignsInAnewOnTheSameLineHasLeftTheMap) {
  GameServer server;
  Visitor me(server, "갑돌이");
  me.ask(CP_CharToken{.iType = 1, .token = "11/0/을순이"});  // who isn't in the world
  me.pass(2);  // others walk on
  EXPECT_NE(Visitor(server, "병돌이").map, 0);
}

TEST(GameServerEntry, ALostLineLeadsOntoTheMapOnlyWhoeverWasThere) {
  GameServer server;
  Visitor me(server, "갑돌이");
  const std::string session = me.heard<SP_JWT>().szJWT.str();
  for (const bool chooses : {false, true}) {
    if (chooses) me.ask(CP_CharToken{.token = session});
    me.forget();
    me.ask(CP_CharToken{.iType = 1, .token = session});
    EXPECT_EQ(me.all<SP_MapLoad>().empty(), chooses);
  }
}

TEST(GameServerEntry, ThePhoneThatWasShownOnceVouchesForItsOwnerFromThenOn) {
  GameServer server;
  {
    Visitor me(server, "갑돌이");
    EXPECT_TRUE(me.all<SP_REQUEST_ACCOUNT_SMS>().empty());
    me.ask(CP_REQUEST_ACCOUNT_SMS{});
    EXPECT_EQ(me.heard<SP_REQUEST_ACCOUNT_SMS>().i32Result, 1);
  }
  EXPECT_EQ(Visitor(server, "갑돌이").heard<SP_REQUEST_ACCOUNT_SMS>().i32Result, 1);
}

// All tiles that one can walk to from here.
std::set<std::pair<int, int>> reachable(const sandbox::Ground& ground, Cell from) {
  std::set<std::pair<int, int>> known{{from.x, from.y}};
  std::vector<Cell> open{from};
  while (!open.empty()) {
    const Cell at = open.back();
    open.pop_back();
    for (const Cell next : {Cell{at.x + 1, at.y}, {at.x - 1, at.y}, {at.x, at.y + 1}, {at.x, at.y - 1}})
      if (!ground.blocked(next) && known.emplace(next.x, next.y).second) open.push_back(next);
  }
  return known;
}

TEST(GameServerEntry, EverybodyCanBeReached) {
  for (const int map : {1001, 1002, 1003}) {
    const SampleRow& entrance = *sandbox::row("WarpInfo", map - 1000);
    const sandbox::Ground& ground = sandbox::Ground::of(map);
    const auto ways = reachable(ground, ground.free({entrance.number("x"), entrance.number("y")}));
    for (const auto& [number, stands] : sandbox::rows("NPCPosInfo"))
      EXPECT_TRUE(stands.number("map") != map || ways.count({stands.number("x"), stands.number("y")}))
          << "place " << number;
  }
}
}  // namespace
