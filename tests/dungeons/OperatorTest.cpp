// The local operator's dungeons, played to their end.
#include "net/packets/Combat.h"
#include "net/packets/Dungeons.h"
#include "net/packets/Rivals.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"

namespace {
struct Hero : Visitor {
  explicit Hero(GameServer& server, const char* name = "갑돌이") : Visitor(server, name), server_(server) {
    server.with([&](sandbox::World& world) {
      sandbox::Character& me = *world.character(unique);
      me.unhurt = true;
      me.money = 100'000;
    });
  }
  void follow() {  // to where the server sends him
    pass(0.5);
    const int next = heard<SP_MapLoad>().mapIndex;
    forget();
    arrive();
    EXPECT_EQ(map, next);
  }
  void comeBack(Cell there) {  // as after a lost line
    constexpr int place = 2;
    ask(CP_GM_Msg{.iType = place, .iIndex = map, .iCnt = there.x, .iCnt2 = there.y});
    follow();
  }
  void strike() {
    if (!kinds.empty()) {
      const sandbox::Number foe = kinds.begin()->first;
      walkTo(places[foe], 1);
      ask(CP_Attack{.dwFieldUnique = foe});
    }
    pass(1.2);
  }
  void fight(size_t deaths) {
    const size_t before = all<SP_Die>().size();
    for (int blow = 0; blow < 400 && all<SP_Die>().size() < before + deaths; ++blow) strike();
    EXPECT_GE(all<SP_Die>().size(), before + deaths);
  }

 private:
  GameServer& server_;
};

TEST(GameServerDungeons, TimeRunsDownInsideAndIsThereNoMore) {
  GameServer server;
  Hero me(server);
  me.ask(CP_Dungeon_Info{});
  EXPECT_EQ(me.heard<SP_Dungeon_Info>().stDungeonTimeInfo[0].ui32RemainTime, 1800u);
  me.ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 3});
  EXPECT_NE(me.heard<SP_Dungeon_Start>().iResult, 0) << "it is for level 20";
  me.ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 1});
  EXPECT_EQ(me.heard<SP_Dungeon_Start>().uRemainSec, 1800u);
  me.follow();
  me.fight(1);
  me.pass(300);
  me.ask(CP_Dungeon_Info{});
  EXPECT_LT(me.heard<SP_Dungeon_Info>().stDungeonTimeInfo[0].ui32RemainTime, 1500u) << "it runs while he asks";
  me.pass(300);
  me.ask(CP_Dungeon_Out{});
  EXPECT_EQ(me.heard<SP_Dungeon_Proc>().iDungeonID, 1);
  me.follow();
  EXPECT_EQ(me.map, 1001);
  me.ask(CP_Dungeon_Info{});
  EXPECT_LT(me.heard<SP_Dungeon_Info>().stDungeonTimeInfo[0].ui32RemainTime, 1200u);
}

TEST(GameServerDungeons, WhoLiesWhenItEndsRisesFarFromTheBeasts) {
  enum { Place = 2, Unhurt = 70, Death = 89 };
  constexpr int mountain = 1002;
  GameServer server;
  Hero me(server);
  me.ask(CP_GM_Msg{.iType = Place, .iIndex = mountain, .iCnt = 64, .iCnt2 = 179});
  me.follow();
  me.ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 1});
  me.follow();
  me.ask(CP_GM_Msg{.iType = Unhurt});
  me.ask(CP_GM_Msg{.iType = Death});
  me.ask(CP_Dungeon_Out{});
  me.follow();
  EXPECT_EQ(me.map, mountain);
  EXPECT_LT(me.at.y, 30) << "at the guard post";
}

TEST(GameServerDungeons, AllGatherForOneBoss) {
  GameServer server;
  Hero me(server), other(server, "홍길동");
  for (Hero* const one : {&me, &other}) {
    one->ask(CP_Dungeon_Start{.iDungeonID = 4, .iDungeonFloor = 1});
    one->follow();
  }
  me.fight(5);
  other.pass(0);
  const SP_COOP_DUNGEON_SCORE score = other.heard<SP_COOP_DUNGEON_SCORE>();
  EXPECT_EQ(score._i32CurrentScore, score._i32MaxScore) << "though he has struck nobody";
  std::map<int, int> kinds;
  for (const auto& [unique, kind] : other.kinds) ++kinds[kind];
  EXPECT_TRUE(std::ranges::any_of(kinds, [](const auto& one) { return one.second == 1; }));
}

TEST(GameServerDungeons, ATowersFloorIsClimbed) {
  GameServer server;
  Hero me(server);
  me.ask(CP_INFINITYTOWER_ENTER{.i32SelectFloor = 1});
  EXPECT_NE(me.heard<SP_INFINITYTOWER_ENTER>().iResult, 0) << "bandits are nothing for a newcomer";
  server.with([&](sandbox::World& world) { world.character(me.unique)->level = 20; });
  me.ask(CP_INFINITYTOWER_ENTER{.i32SelectFloor = 1});
  me.follow();
  me.fight(3);
  EXPECT_EQ(me.heard<SP_INFINITYTOWER_RESULT>().iFloor, 1);
  me.ask(CP_INFINITYTOWER_ENTER{.i32SelectFloor = 1, .iType = 3});
  me.follow();
  me.ask(CP_INFINITYTOWER_ENTER{.iType = 1});
  me.follow();
  EXPECT_EQ(me.map, 1001);
  me.ask(CP_INFINITYTOWER_SKIP{.i32SelectFloor = 1, .i32Count = 1});
  EXPECT_EQ(me.heard<SP_INFINITYTOWER_RESULT>().iType, 635);
}

TEST(GameServerDungeons, APartyWinsItsReward) {
  GameServer server;
  Hero me(server);
  me.ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  EXPECT_EQ(me.heard<SP_PARTY_DUNGEON_SETTING>().result, 0);
  me.ask(CP_PARTY_DUNGEON_START{});
  me.follow();
  EXPECT_EQ(me.heard<SP_PARTY_DUNGEON_TALK>().type, 1);
  for (int i = 0; i < 8 && me.heard<SP_PARTY_DUNGEON_TALK>().type != 6; ++i) me.fight(1);
  EXPECT_EQ(me.heard<SP_PARTY_DUNGEON_TALK>().type, 6);
  me.ask(CP_PARTY_DUNGEON_OUT{});
  me.follow();
  me.ask(CP_PARTY_DUNGEON_REWARD{.i32Count = 1});
  EXPECT_EQ(me.heard<SP_PARTY_DUNGEON_REWARD>().i32RewardIndex[0], 703);
  me.ask(CP_PARTY_DUNGEON_REWARD{.i32Count = 1});
  EXPECT_NE(me.heard<SP_PARTY_DUNGEON_REWARD>().i32Result, 0) << "once";
}

TEST(GameServerDungeons, APartyFindsEachOtherInside) {
  GameServer server;
  Hero me(server);
  std::optional<Hero> other(std::in_place, server, "홍길동");
  enum { Create, Invite = 2, InviteAccept = 12 };
  me.ask(CP_Party{.iType = Create, .iVar1 = 4});
  me.ask(CP_Party{.strName = "홍길동", .iType = Invite});
  other->ask(CP_Party{.strName = "갑돌이", .iType = InviteAccept});
  other->ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  EXPECT_NE(other->heard<SP_PARTY_DUNGEON_SETTING>().result, 0) << "that is for who leads";
  for (const bool elsewhere : {true, false}) {
    if (elsewhere) other->ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 1}), other->follow();
    me.ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
    other->ask(CP_PARTY_DUNGEON_CONFIRM_RESULT{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
    me.pass(0);
    EXPECT_EQ(me.heard<SP_PARTY_DUNGEON_CONFIRM_RESULT>().result != 0, elsewhere) << "nobody is in two dungeons";
    if (elsewhere) other->ask(CP_Dungeon_Out{}), other->follow();
  }
  me.ask(CP_PARTY_DUNGEON_START{});
  me.follow();
  me.fight(1);
  const auto felled = [](Hero& who) { return who.heard<SP_PARTY_DUNGEON_TARGET>().i32CurCount; };
  other->follow();  // a slow device
  EXPECT_EQ(felled(*other), 1);
  other.reset();  // and a bad line
  me.fight(1);
  EXPECT_EQ(felled(me), 2);
  other.emplace(server, "홍길동");
  EXPECT_EQ(other->map, me.map);
  EXPECT_EQ(felled(*other), 2);
  for (int i = 0; i < 8 && me.heard<SP_PARTY_DUNGEON_TALK>().type != 6; ++i) me.fight(1);
  other->pass(0);
  EXPECT_EQ(other->heard<SP_PARTY_DUNGEON_TALK>().type, 6);
}

TEST(GameServerDungeons, APartyHearsWhoGoesWhileItGetsReady) {
  GameServer server;
  std::optional<Hero> leader(std::in_place, server);
  Hero first(server, "홍길동");
  std::optional<Hero> second(std::in_place, server, "을순이");
  enum { Create, Invite = 2, InviteAccept = 12 };
  leader->ask(CP_Party{.iType = Create, .iVar1 = 4});
  for (Hero* const one : {&first, &*second}) {
    leader->ask(CP_Party{.uUnique = one->unique, .iType = Invite});
    one->ask(CP_Party{.strName = "갑돌이", .iType = InviteAccept});
  }
  leader->ask(CP_PARTY_DUNGEON_SETTING{.i32PartyDungeonIndex = 1, .i32PartyDungeonDifficulty = 1});
  const auto who = second->unique;
  second.reset();
  constexpr int gone = 2;
  first.pass(0.1);
  leader->pass(0);
  const auto answer = leader->heard<SP_PARTY_DUNGEON_CONFIRM_RESULT>();
  EXPECT_EQ(std::tuple(answer.i32Charunique, answer.result), std::tuple(CharId(who), gone));
  EXPECT_TRUE(first.all<SP_PARTY_DUNGEON_CANCLE>().empty());
  leader.reset();
  first.pass(0.1);
  EXPECT_EQ(first.all<SP_PARTY_DUNGEON_CANCLE>().size(), 1u) << "nobody else can start";
}

TEST(GameServerDungeons, ARaidEndsWithItsBoss) {
  GameServer server;
  Hero me(server);
  me.ask(CP_ENTER_BOSS_RAID{.i32BossIndex = 1, .i32Floor = 1});
  me.follow();
  EXPECT_EQ(me.heard<SP_BOSS_RAID_PROCESS>()._i32CurrentState, 1);
  me.pass(11);
  EXPECT_EQ(me.heard<SP_BOSS_RAID_PROCESS>()._i32CurrentState, 2);
  me.fight(1);
  EXPECT_EQ(me.heard<SP_BOSS_RAID_CLEAR>()._i32Rank, 1);
  me.pass(30);
  me.follow();
  EXPECT_EQ(me.map, 1001);
}

TEST(GameServerDungeons, ARaidsBossIsThereOnceForAllAndRanksThem) {
  GameServer server;
  Hero me(server), other(server, "홍길동");
  for (Hero* const one : {&me, &other}) {
    one->ask(CP_ENTER_BOSS_RAID{.i32BossIndex = 1, .i32Floor = 1});
    one->follow();
  }
  me.pass(11);
  other.pass(0);
  EXPECT_EQ(other.kinds.size(), 1u);
  me.fight(1);
  other.pass(0);
  EXPECT_EQ(me.heard<SP_BOSS_RAID_CLEAR>()._i32Rank, 1);
  EXPECT_EQ(other.heard<SP_BOSS_RAID_CLEAR>()._i32Rank, 2);
}

TEST(GameServerDungeons, ANewDayBringsNewEntriesAndTime) {
  GameServer server;
  Hero me(server);
  const auto left = [&me] {  // of a raid, a daily dungeon and a timed one
    me.ask(CP_BOSS_RAID_INFO{});
    me.ask(CP_DAILY_DUNGEON_INFO{});
    me.ask(CP_Dungeon_Info{});
    return std::array{uint32_t(me.heard<SP_BOSS_RAID_INFO>().i32RemainEnterCount),
                      uint32_t(me.heard<SP_DAILY_DUNGEON_INFO>().i32Count[0]),
                      me.heard<SP_Dungeon_Info>().stDungeonTimeInfo[0].ui32RemainTime};
  };
  const auto whole = left();
  me.ask(CP_ENTER_BOSS_RAID{.i32BossIndex = 1, .i32Floor = 1});
  me.follow();
  me.ask(CP_EXIT_BOSS_RAID{});
  me.follow();
  me.ask(CP_DAILY_DUNGEON_START{.i32DailyDungeonIndex = 1, .i32DailyDungeonFloor = 1});
  me.follow();
  me.ask(CP_DAILY_DUNGEON_OUT{});
  me.follow();
  me.ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 1});
  me.follow();
  me.pass(5);
  me.ask(CP_Dungeon_Out{});
  me.follow();
  const auto used = left();
  for (size_t i = 0; i < whole.size(); ++i) EXPECT_LT(used[i], whole[i]) << i;
  server.with([](sandbox::World& world) { return world.time.sleep(24 * 60 * 60), 0; });
  EXPECT_EQ(left(), whole);
}

TEST(GameServerDungeons, ANewDayFindsHimInside) {
  GameServer server;
  Hero me(server);
  me.ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 1});
  me.follow();
  server.with([](sandbox::World& world) { return world.time.sleep(17 * 60 * 60 + 60), 0; });  // from noon to dawn
  me.ask(CP_Dungeon_Info{});
  EXPECT_GT(me.heard<SP_Dungeon_Info>().stDungeonTimeInfo[0].ui32RemainTime, 1700u) << "the rest was yesterday's";
}

TEST(GameServerDungeons, TimeStandsStillWhileHeIsAway) {
  GameServer server;
  {
    Hero me(server);
    me.ask(CP_Dungeon_Start{.iDungeonID = 1, .iDungeonFloor = 1});
    me.follow();
    me.pass(60);
  }
  while (server.with([](sandbox::World& world) { return !world.players.empty(); })) std::this_thread::yield();
  server.advance(3600);
  Hero back(server);
  back.ask(CP_Dungeon_Info{});
  const uint32_t left = back.heard<SP_Dungeon_Info>().stDungeonTimeInfo[0].ui32RemainTime;
  EXPECT_GT(left, 1700u);
  EXPECT_LT(left, 1760u);
}

TEST(GameServerDungeons, ABossWaitsForWhoIsBetweenTwoMaps) {
  GameServer server;
  Hero me(server);
  me.ask(CP_ENTER_BOSS_RAID{.i32BossIndex = 1, .i32Floor = 1});
  me.follow();
  constexpr int warp = 2;
  me.ask(CP_GM_Msg{.iType = warp, .iIndex = me.map});
  me.pass(15);
  EXPECT_TRUE(me.kinds.empty());
  me.follow();
  me.pass(1);
  EXPECT_FALSE(me.kinds.empty());
}

TEST(GameServerDungeons, DamageIsCounted) {
  GameServer server;
  Hero me(server);
  me.ask(CP_Dungeon_Start{.iDungeonID = 6, .iDungeonFloor = 1});
  me.follow();
  me.pass(11);
  for (int blow = 0; blow < 10; ++blow) me.strike();  // it may fall or not
  me.pass(60);
  const int score = me.heard<SP_DPS_DUNGEON_RESULT>()._i32Score;
  EXPECT_GT(score, 0);
  constexpr int ofSwordsmen = 4;
  me.ask(CP_RANKING{._iType = ofSwordsmen});
  EXPECT_EQ(me.heard<SP_RANKING>()._myRank._i32score, score);
  me.pass(20);
  me.follow();
}

constexpr Cell besideBoss{39, 32};  // the nearest of the area

TEST(GameServerDungeons, ATicketLeadsToTheBosses) {
  GameServer server;
  Hero me(server);
  me.ask(CP_BossArea{._i32Type = CP_BossArea::AreaGroupDataRequest, ._i32Data = 1});
  EXPECT_EQ(me.all<SP_BOSSAREA_BOSSDATA>().size(), 3u);
  me.ask(CP_BossArea{._i32Type = CP_BossArea::Buy_Ticket_Request});
  me.ask(CP_BossArea{._i32Type = CP_BossArea::EnterRequest, ._i32Data = 1});
  EXPECT_NE(me.heard<SP_BossArea>()._i32Result, 0) << "too early";
  me.pass(10);
  me.ask(CP_BossArea{._i32Type = CP_BossArea::EnterRequest, ._i32Data = 1});
  me.follow();
  me.comeBack(besideBoss);
  me.fight(1);
  me.comeBack(me.at);
  me.pass(25);
  EXPECT_EQ(me.kinds.size(), 1u) << "the next boss comes once";
  me.ask(CP_BossArea{._i32Type = CP_BossArea::OutRequest});
  me.follow();
  EXPECT_EQ(me.map, 1001);
}

TEST(GameServerDungeons, TheAreasBossIsThereOnceForAll) {
  GameServer server;
  Hero me(server), other(server, "홍길동");
  for (Hero* const one : {&me, &other}) {
    one->ask(CP_BossArea{._i32Type = CP_BossArea::Buy_Ticket_Request});
    one->pass(10);
    one->ask(CP_BossArea{._i32Type = CP_BossArea::EnterRequest, ._i32Data = 1});
    one->follow();
    one->comeBack(besideBoss);
  }
  EXPECT_EQ(other.kinds.size(), 1u);
  me.fight(1);
  me.ask(CP_BossArea{._i32Type = CP_BossArea::OutRequest});
  me.follow();
  other.pass(25);
  EXPECT_EQ(other.kinds.size(), 1u) << "the next one comes also when who has felled the first has gone";
}
}  // namespace
