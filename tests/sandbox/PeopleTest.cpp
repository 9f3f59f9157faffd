// Several players, and those whom the server plays itself.
#include "net/packets/Combat.h"
#include "net/packets/Guild.h"
#include "net/packets/Quests.h"
#include "net/packets/Rivals.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/World.h"
#include "sandbox/game/party/Companions.h"

namespace {
struct People : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"}, other{server, "홍길동"};

  sandbox::Number partner(const char* name) {  // who comes along from now on
    me.ask(CP_Party{.iType = 0, .iVar1 = 4});
    me.ask(CP_Party{.strName = name, .iType = 2});
    me.pass(3);
    return me.heard<SP_Party_MemberInfo>().PartyMemberInfo[1].fieldunique;
  }
  void beastUpon(sandbox::Number enemy, int away) {
    server.with([&](GameServer::World& world) {
      sandbox::Field& field = *world.playerOf(me.unique)->field;
      auto foe = std::make_unique<sandbox::Beast>(*sandbox::beastKind(1003), field.free({me.at.x + away, me.at.y}));
      foe->enemy = enemy;
      return field.add(std::move(foe)).unique;
    });
  }
  bool strikes(sandbox::Number who) {
    const auto blows = me.all<SP_Attack>();
    return std::any_of(blows.begin(), blows.end(), [&](auto& one) { return one.dwFieldUnique == who; });
  }
};
}  // namespace

TEST_F(People, WhoComesWalksAndLeavesIsSeen) {
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Appear>()._PC_Info.name, "홍길동");
  EXPECT_EQ(me.heard<SP_Appear>()._detail3, 100u) << "the speed without which he never moves";
  other.walkTo({other.at.x + 2, other.at.y});
  me.pass(0);
  EXPECT_EQ(me.places[other.unique], other.at);
  other.ask(CP_RETURN_CHARSELECT{});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_DisAppear>().dwFieldUnique, other.unique);
}

TEST_F(People, WhoComesIntoSightShowsThatHeFights) {
  other.ask(CP_PK_MODE{.i32Mode = 1});
  me.forget();
  me.arrive();
  const auto seen = me.heard<SP_Tendency>();
  EXPECT_EQ(seen.dwFieldUnique, other.unique);
  EXPECT_TRUE(seen.pkMode);
  EXPECT_EQ(uint32_t(seen.tendency), me.heard<SP_Appear>()._PC_Info.dwDetail >> 25 & 7) << "and is no worse for it";
  other.ask(CP_RETURN_CHARSELECT{});
  me.forget();
  other.ask(CP_CharSelect{.dwSelectUnique = other.unique});
  other.arrive();
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Appear>()._PC_Info.name, "홍길동");
  EXPECT_TRUE(me.all<SP_Tendency>().empty()) << "he has left his fight behind";
}

TEST_F(People, LinesReachWhoMayHearThem) {
  other.ask(CP_Chat{.iType = 0, .Msg = "안녕하세요"});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Chat>().Msg, "안녕하세요");
  EXPECT_EQ(other.heard<SP_Chat>().Name, "홍길동") << "the speaker reads it too";

  me.ask(CP_UserBlock{.m_iType = 1, .m_wszName = "홍길동"});
  me.forget();
  other.ask(CP_Chat{.iType = 0, .Msg = "여보세요?"});
  me.pass(0);
  for (const SP_Chat& line : me.all<SP_Chat>()) EXPECT_NE(line.Name, "홍길동");
  me.ask(CP_Chat_Whisper{.name = "홍길동"});
  me.ask(CP_Chat{.iType = 6, .Msg = "내 칼을 돌려주시오"});
  EXPECT_TRUE(me.heard<SP_Chat>().uDetail >> 21 & 1) << "his client hides all lines that bear a blocked name";

  other.ask(CP_Chat_Whisper{.name = "갑돌이"});
  EXPECT_EQ(other.heard<SP_Chat_Whisper>().charUnique, me.unique);

  other.ask(CP_Chat_Whisper{.name = "갑순이"});
  other.ask(CP_CHAT_ITEM{.iType = 6, .Msg = "어때요?"});
  me.pass(0);
  EXPECT_EQ(other.heard<SP_CHAT_ITEM>().Name, "갑순이");
  EXPECT_TRUE(me.all<SP_CHAT_ITEM>().empty()) << "an item shown to one alone";
}

TEST_F(People, ACompanionBecomesAFriendAndComesAlong) {
  me.ask(CP_Friend{.m_iType = 1, .m_wszName = "갑순이"});
  me.pass(2);
  EXPECT_EQ(me.heard<SP_Friend>().m_iType, 100) << "she has accepted";

  me.ask(CP_Party{.iType = 0, .iVar1 = 4});
  me.ask(CP_Party{.strName = "갑순이", .iType = 2});
  me.pass(2);
  const auto members = me.heard<SP_Party_MemberInfo>();
  EXPECT_EQ(members.PartyMemberInfo[0].charunique, me.unique);
  EXPECT_EQ(members.PartyMemberInfo[1].name, "갑순이");
  const sandbox::Number friendly = members.PartyMemberInfo[1].fieldunique;
  me.walkTo({me.at.x - 12, me.at.y - 2});
  me.pass(15);
  EXPECT_LE(distance(me.places[friendly], me.at), 2);

  me.ask(CP_Party{.uUnique = me.unique, .iType = 5});
  EXPECT_EQ(me.heard<SP_Party>().iResult, 0);
}

TEST_F(People, ACompanionStaysWithTheParty) {
  const sandbox::Number friendly = partner("갑순이");
  me.ask(CP_Party{.strName = "홍길동", .iType = 2});
  other.ask(CP_Party{.strName = "갑돌이", .iType = 12});
  me.ask(CP_Party{.uUnique = me.unique, .iType = 5});
  EXPECT_EQ(server.with([=](GameServer::World& world) { return sandbox::companion(world, friendly)->leader; }),
            other.unique);
}

TEST_F(People, WhoFightsForAnotherServerIsNobodysPartnerOrFriend) {
  constexpr int contest = 1023, gate = 16;
  constexpr const char* rival = "달그림자";
  me.ask(CP_GM_Msg{.iType = 2, .iIndex = contest, .iCnt = gate, .iCnt2 = gate});
  me.arrive();
  me.ask(CP_Party{.iType = 0, .iVar1 = 4});
  me.ask(CP_Party{.strName = rival, .iType = 2});
  EXPECT_NE(me.heard<SP_Party>().iResult, 0);
  me.ask(CP_Friend{.m_iType = 1, .m_wszName = rival});
  EXPECT_NE(me.heard<SP_Friend>().m_iResult, 0);
}

TEST_F(People, ACompanionGetsOffHisHorseToFight) {
  const sandbox::Number rider = partner("돌쇠");
  beastUpon(me.unique, 1);
  me.forget();
  me.pass(10);
  EXPECT_TRUE(strikes(rider));
  const auto rides = me.all<SP_Ride>();
  ASSERT_FALSE(rides.empty());
  EXPECT_EQ(rides.front().uFieldUnique, rider);
  EXPECT_EQ(rides.front().iIndex, 0);
}

TEST_F(People, ACompanionComesAlongWhenOneTravelsWithinTheMap) {
  const sandbox::Number friendly = partner("갑순이");
  const auto apart = [&](bool leaveBehind) {
    return server.with([&](GameServer::World& world) {
      sandbox::Player& player = *world.playerOf(me.unique);
      sandbox::Person& one = *player.field->find<sandbox::Person>(friendly);
      const Cell his = player.body()->at;
      if (leaveBehind) player.field->move(one, player.field->free({his.x - 22, his.y}), [](sandbox::Player&) {});
      return distance(one.at, his);
    });
  };
  ASSERT_GT(apart(true), 20) << "farther than anybody finds a way";
  me.pass(2);
  EXPECT_LE(apart(false), 5);
}

TEST_F(People, ACompanionStrikesBackAtWhatIsUponHim) {
  const sandbox::Number friendly = partner("돌쇠");
  beastUpon(me.unique, 7);
  beastUpon(friendly, 1);
  me.forget();
  me.pass(2);
  EXPECT_TRUE(strikes(friendly));
}

TEST_F(People, APartyTakesInWhomItKnowsOf) {
  enum { Create, Invite = 2, InviteWithdraw, JoinAccept = 7, JoinRequest = 10, JoinRequestCancel, InviteAccept };
  constexpr int noParty = 145, over = 146;
  const auto asks = [](Visitor& who, int kind, const char* whom) {
    who.ask(CP_Party{.strName = whom, .iType = kind, .iVar1 = 4});
    return who.heard<SP_Party>().iResult;
  };
  EXPECT_EQ(asks(other, JoinRequest, "갑돌이"), noParty);
  asks(me, Create, "");
  EXPECT_EQ(asks(other, InviteAccept, "갑돌이"), over) << "nobody has invited him";
  EXPECT_EQ(asks(me, JoinAccept, "홍길동"), over) << "he hasn't asked";
  asks(me, Invite, "홍길동");
  asks(me, InviteWithdraw, "홍길동");
  EXPECT_EQ(asks(other, InviteAccept, "갑돌이"), over);
  asks(other, JoinRequest, "갑돌이");
  asks(other, JoinRequestCancel, "갑돌이");
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Party_Process>().iType, int(JoinRequestCancel));
  EXPECT_EQ(asks(me, JoinAccept, "홍길동"), over);
  asks(me, Invite, "홍길동");
  EXPECT_EQ(asks(other, InviteAccept, "갑돌이"), 0);
  EXPECT_EQ(other.heard<SP_Party_MemberInfo>().PartyMemberInfo[1].name, "홍길동");
}

TEST_F(People, WhoJoinsAPartyHearsWhomItAttacks) {
  enum { Create, Invite = 2, InviteAccept = 12 };
  constexpr uint32_t foe = 77;
  me.ask(CP_Party{.iType = Create, .iVar1 = 4});
  me.ask(CP_Party_Target{.uUnique = foe});
  me.ask(CP_Party{.strName = "홍길동", .iType = Invite});
  other.ask(CP_Party{.strName = "갑돌이", .iType = InviteAccept});
  EXPECT_EQ(other.heard<SP_Party_Target>().uUnique, FieldId(foe));
}

TEST_F(People, WhoSharesPicksUpWhatIsHisPartners) {
  enum { Create, ChangeSetting, Invite, InviteAccept = 12 };
  me.ask(CP_Party{.iType = Create, .iVar1 = 4});
  me.ask(CP_Party{.strName = "홍길동", .iType = Invite});
  other.ask(CP_Party{.strName = "갑돌이", .iType = InviteAccept});
  const auto picksUp = [&] {
    constexpr int potion = 301;
    const sandbox::Number lies = server.with([&](GameServer::World& world) {
      auto drop = std::make_unique<sandbox::Drop>(potion, 1, me.unique);
      drop->at = other.at;
      drop->until = world.time.now() + 120;
      return world.playerOf(other.unique)->field->add(std::move(drop)).unique;
    });
    other.ask(CP_FieldItem_Pickup{.uFieldUnique = lies});
    return other.heard<SP_FieldItem_Pickup>().iResult == 0;
  };
  EXPECT_FALSE(picksUp());
  me.ask(CP_Party{.iType = ChangeSetting, .iVar1 = 4, .iVar2 = 1});
  EXPECT_TRUE(picksUp());
}

TEST_F(People, AMonsterThatFelledOneOfThemFightsOnWithTheOther) {
  constexpr int chief = 1005;
  const sandbox::Beast* const boss = server.with([&](GameServer::World& world) {
    sandbox::Field& field = *world.playerOf(me.unique)->field;
    auto its = std::make_unique<sandbox::Beast>(*sandbox::beastKind(chief), field.free({me.at.x + 1, me.at.y + 1}));
    const sandbox::Beast* const placed = its.get();
    field.add(std::move(its));
    return placed;
  });
  for (Visitor* const one : {&me, &other, &me}) {
    one->ask(CP_Attack{.dwFieldUnique = boss->unique});
    me.pass(1);
  }
  EXPECT_EQ(boss->owner, me.unique);
  const int wounded = boss->hp;
  ASSERT_LT(wounded, boss->kind.hp);
  server.with([](GameServer::World& world) { return world.named("갑돌이")->hp = 0; });
  me.pass(2);
  EXPECT_EQ(boss->hp, wounded);
  other.ask(CP_Attack{.dwFieldUnique = boss->unique});
  EXPECT_EQ(boss->owner, other.unique);
}

TEST_F(People, CompanionsStepPastEachOther) {
  for (int second = 0; second < 300; ++second) {
    me.pass(1);
    std::map<std::pair<int, int>, uint32_t> standing;
    for (const auto& [unique, at] : me.places)
      EXPECT_TRUE(standing.emplace(std::pair(at.x, at.y), unique).second) << unique << " at " << at.x << ' ' << at.y;
  }
}

TEST_F(People, MonstersStepPastEachOtherOnTheirWayHome) {
  const auto stray = [&](GameServer::World& world, Cell at, Cell home) {
    sandbox::Field& field = *world.playerOf(me.unique)->field;
    auto dog = std::make_unique<sandbox::Beast>(*sandbox::beastKind(1001), home);
    sandbox::Beast& its = *dog;
    field.add(std::move(dog));
    field.move(its, at, [](sandbox::Player&) {});
    return &its;
  };
  const Cell west{me.at.x - 6, me.at.y + 1}, east{me.at.x + 6, me.at.y + 1};
  const auto dogs = server.with([&](GameServer::World& world) {
    return std::array{stray(world, {me.at.x, west.y}, east), stray(world, {me.at.x + 1, west.y}, west)};
  });
  me.pass(20);
  for (const sandbox::Beast* dog : dogs) EXPECT_LE(distance(dog->at, dog->home), 4);
}

TEST_F(People, MonstersLetThePlayerListen) {
  constexpr int bandit = 1003, begins = 110, ends = 111;
  const auto isStruckWithin = [this](double seconds) {
    me.forget();
    me.pass(seconds);
    const auto blows = me.all<SP_Attack>();
    return std::any_of(blows.begin(), blows.end(), [&](auto& one) { return one.dwFieldUnique_Target == me.unique; });
  };
  server.with([&](GameServer::World& world) {
    sandbox::Field& field = *world.playerOf(me.unique)->field;
    auto foe = std::make_unique<sandbox::Beast>(*sandbox::beastKind(bandit), field.free({me.at.x + 1, me.at.y}));
    foe->enemy = me.unique;
    return field.add(std::move(foe)).unique;
  });
  me.ask(CP_Quest_Process{.iType = begins, .iQIDX = 1, .iSelectNum = 101});
  EXPECT_FALSE(isStruckWithin(20));
  me.ask(CP_Quest_Process{.iType = ends, .iQIDX = 1, .iSelectNum = 101});
  EXPECT_TRUE(isStruckWithin(20));
}

TEST_F(People, WhoIsWrittenToHearsOfIt) {
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, 4) << "a newcomer's first note";
  me.forget();
  other.ask(CP_GM_Msg{.iType = 10, .iIndex = 5000});
  other.ask(CP_Note_Send{.m_wszName = "갑돌이", .m_wszTitle = "안부", .m_wszComment = "잘 있소?"});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, 4);
  me.ask(CP_Note_List{});
  EXPECT_EQ(me.heard<SP_Note_List>().m_NoteList[2].m_wszComment, "잘 있소?");
  const sandbox::Number who = me.unique;
  me.ask(CP_RETURN_CHARSELECT{});
  server.with([](GameServer::World& world) { return world.time.sleep(90 * 24 * 3600), 0; });
  me.forget();
  me.ask(CP_CharSelect{.dwSelectUnique = who});
  me.arrive();
  EXPECT_TRUE(me.all<SP_New_Sync>().empty()) << "nothing waits any more";
}

TEST_F(People, AGuildTalksAndWritesAmongItsOwn) {
  me.ask(CP_Munpa_List{});
  const auto known = me.heard<SP_Munpa_List>().MunpaList;
  const auto open = std::find_if(known.begin(), known.end(), [](auto& one) { return one.name.str() == "청룡문"; });
  ASSERT_NE(open, known.end());
  for (Visitor* one : {&me, &other}) one->ask(CP_Munpa{.uUnique = open->uMUnique, .iType = int(GuildAct::Join)});
  other.ask(CP_GM_Msg{.iType = 10, .iIndex = 20'000});
  other.ask(CP_Chat{.iType = 3, .Msg = "모이시오"});
  other.ask(CP_Note_Send{.m_iType = 1, .m_wszName = "청룡문", .m_wszTitle = "모임", .m_wszComment = "저녁에"});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Chat>().Msg, "모이시오");
  me.ask(CP_Note_List{});
  EXPECT_EQ(me.heard<SP_Note_List>().m_NoteList[2].m_wszComment, "저녁에");
}

TEST_F(People, FriendsHearOfEachOther) {
  me.ask(CP_Friend{.m_iType = 1, .m_wszName = "홍길동"});
  other.pass(0);
  EXPECT_EQ(other.heard<SP_Friend>().m_iType, 101);
  other.ask(CP_Friend{.m_iType = 3, .m_wszName = "갑돌이"});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Friend>().m_iType, 100);
  other.ask(CP_RETURN_CHARSELECT{});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Friend>().m_iType, 104) << "he has left";
  EXPECT_NE(me.heard<SP_Friend>().m_FriendInfo.m_dwLogoutTime, 0u);
}

TEST_F(People, WhoHasDeletedHimselfCanBeTakenOffTheLists) {
  enum { Ask = 1, Accept = 3, Remove = 6, Block = 1, Unblock = 2 };
  const sandbox::Number gone = other.unique;
  me.ask(CP_Friend{.m_iType = Ask, .m_wszName = "홍길동"});
  other.ask(CP_Friend{.m_iType = Accept, .m_wszName = "갑돌이"});
  me.ask(CP_UserBlock{.m_iType = Block, .m_wszName = "홍길동"});
  other.ask(CP_RETURN_CHARSELECT{});
  server.with([](GameServer::World& world) { return world.accounts["홍길동"].characters.clear(), 0; });
  me.ask(CP_Friend{.m_iType = Remove, .m_wszName = "홍길동", .uCUnique = gone});
  EXPECT_EQ(me.heard<SP_Friend>().m_iResult, 0);
  EXPECT_EQ(me.heard<SP_Friend>().m_FriendInfo.uCUnique, CharId(gone));
  me.ask(CP_UserBlock{.m_iType = Unblock, .m_wszName = "홍길동", .uCUnique = gone});
  EXPECT_EQ(me.heard<SP_UserBlock>().m_UserBlock.m_wszName, "홍길동") << "the client finds him by his name";
}

TEST_F(People, OnAnotherDeviceTheSameAccountEndsTheFirstOne) {
  constexpr int anotherDevice = 1;
  const Visitor again(server, "갑돌이");
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Close>().iType, anotherDevice);
}

TEST_F(People, ACompanionAsksForFriendshipAndGoesNowAndThen) {
  me.pass(60);
  EXPECT_TRUE(me.all<SP_Friend>().empty()) << "while the story begins nobody speaks to him";
  server.with([&](GameServer::World& world) { return world.character(me.unique)->mainQuest = 2; });
  me.pass(21);
  const FriendInfo her = me.heard<SP_Friend>().m_FriendInfo;
  EXPECT_EQ(me.heard<SP_Friend>().m_iType, 101);
  me.ask(CP_Friend{.m_iType = 3, .m_wszName = her.m_wszName});
  std::vector<int> news;
  for (int minute = 0; minute < 8; ++minute) {
    me.forget();
    me.pass(60);
    for (const SP_Friend& one : me.all<SP_Friend>()) news.push_back(one.m_iType);
  }
  EXPECT_EQ(news, (std::vector<int>{104, 105}));
}
