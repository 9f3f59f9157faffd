// A guild's first day, as the local operator plays it.
#include "data/quests/TextData_QuestInfo.h"
#include "net/packets/Guild.h"
#include "net/packets/Inventory.h"
#include "net/packets/Quests.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/guild/Guild.h"

namespace {
struct GuildDay : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"};
  void grow(const char* name = "갑돌이") {
    server.with([name](sandbox::World& world) {
      sandbox::Character& who = *world.named(name);
      who.level = 100;
      who.money = 1'000'000;
      who.rubies = 5000;
    });
  }
};

TEST_F(GuildDay, IsFoundedFilledAndPaidFor) {
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  EXPECT_EQ(me.heard<SP_Munpa_Make>().iResult, 200);
  grow();
  me.ask(CP_Munpa_Make{.strName = "청룡문"});
  EXPECT_EQ(me.heard<SP_Munpa_Make>().iResult, 202);
  me.ask(CP_Munpa_Make{.strName = "새벽문", .strIntro = "일찍 일어나는 사람들"});
  EXPECT_EQ(me.heard<SP_Munpa_Make>()._Munpa_Info.iclass, 1);
  EXPECT_EQ(me.heard<SP_Munpa_Appear>()._Munpa_Info.munpaName, "새벽문");
  me.ask(CP_Note_Send{.m_iType = 1, .m_wszTitle = "모임", .m_wszComment = "저녁에"});
  EXPECT_EQ(me.heard<SP_Note_Send>().m_iResult, 170) << "who should read it?";

  me.pass(16);
  me.ask(CP_Munpa_Request_List{});
  const MunpaRequestList applicant = me.heard<SP_Munpa_Request_List>().MunpaRequestList[0];
  EXPECT_EQ(applicant.name, "방랑객");
  me.ask(CP_Munpa{.uUnique = applicant.uCUnique.value, .iType = 100});
  me.ask(CP_Munpa{.uUnique = applicant.uCUnique.value, .iType = 4, .iVar1 = 2});
  EXPECT_EQ(me.heard<SP_Munpa>().iResult, 0);

  me.ask(CP_MUNPA_BUFF_UPGRADE{._i32BuffIndex = 1});
  EXPECT_EQ(me.heard<SP_MUNPA_BUFF_UPGRADE>()._i32Result, 160) << "the treasury is empty";
  me.ask(CP_Munpa{.iType = 7, .iVar1 = 1, .iVar2 = 3});
  EXPECT_EQ(me.heard<SP_Munpa_Storage>().uMunpaCoin, 150'000);
  EXPECT_EQ(me.heard<SP_MUNPACONTRIBUTE>()._ui64CharWeekContribute, 30);
  me.ask(CP_MUNPA_BUFF_UPGRADE{._i32BuffIndex = 1});
  EXPECT_EQ(me.heard<SP_MUNPA_BUFF_UPGRADE>()._i32BuffLevel, 1);
  EXPECT_EQ(me.heard<SP_Munpa_Buff_Appear>().BangPaBuffInfo[0].iIndex, 1);
  me.ask(CP_Munpa{.iType = 7, .iVar1 = 1, .iVar2 = 3});
  EXPECT_EQ(me.heard<SP_Munpa>().iResult, 177);

  me.ask(CP_Munpa{.uUnique = applicant.uCUnique.value, .iType = 105});
  EXPECT_EQ(me.heard<SP_Munpa>().iType, 115);
  me.ask(CP_Munpa{.iType = 1000});
  me.ask(CP_Munpa_Info{});
  EXPECT_EQ(me.heard<SP_Munpa_Info>().iResult, 7);
}

TEST_F(GuildDay, EachMorningItsPeopleComeAndGiveAgain) {
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  for (int day = 0; day < 2; ++day) {
    me.ask(CP_Munpa{.iType = int(GuildAct::Attend)});
    EXPECT_EQ(me.heard<SP_Munpa>().iResult, 0);
    me.ask(CP_Munpa{.iType = int(GuildAct::DonateSeveral), .iVar1 = 1, .iVar2 = 5});
    EXPECT_EQ(me.heard<SP_Munpa>().iResult, 0);
    server.with([](sandbox::World& world) { return world.time.sleep(86'400), 0; });
    me.ask(CP_Munpa_Info{});
    EXPECT_EQ(me.heard<SP_Munpa_Info>().uMunpaInfo1 >> 16, 1u) << "who came yesterday, and nobody yet";
  }
}

TEST_F(GuildDay, OneIsJoinedAtOnceAnotherAfterAWhile) {
  me.ask(CP_Munpa_List{.iType = 1});
  std::map<std::string, uint32_t> known;
  for (const MunpaList& one : me.heard<SP_Munpa_List>().MunpaList) known[one.name] = one.uMUnique;
  me.ask(CP_Munpa{.uUnique = known.at("백호문"), .iType = 102, .strMsg = "받아 주세요"});
  me.ask(CP_Munpa_List{.iType = 3});
  EXPECT_EQ(me.heard<SP_Munpa_List>().MunpaList[0].name, "백호문");
  me.pass(21);
  EXPECT_EQ(me.heard<SP_Munpa>().iType, 104);
  me.ask(CP_Munpa{.iType = 1001});
  me.ask(CP_Munpa{.uUnique = known.at("청룡문"), .iType = 102});
  EXPECT_EQ(me.heard<SP_Munpa>().iResult, 193) << "he was told so before he left";
  server.with([](sandbox::World& world) { return world.time.sleep(86'400), 0; });
  me.ask(CP_Munpa{.uUnique = known.at("청룡문"), .iType = 102});
  EXPECT_EQ(me.heard<SP_Munpa_Appear>()._Munpa_Info.munpaName, "청룡문");

  me.ask(CP_BANGPA_MISSION_LIST{});
  const int quest = me.heard<SP_MUNPA_MISSION_LIST>()._MunpaMissionList[0]._i32Index;
  me.ask(CP_MUNPA_QUEST_ACCEPT{._i32Index = quest, ._i32Type = 1});
  EXPECT_TRUE(me.heard<SP_MUNPA_MISSION_LIST>()._MunpaMissionList[0]._bAccept);
  me.ask(CP_BANGPA_MISSION_REWARD{._i32RewardIndex = quest});
  EXPECT_EQ(me.heard<SP_BANGPA_MISSION_REWARD>()._i32Result, 612);
  const int other = me.heard<SP_MUNPA_MISSION_LIST>()._MunpaMissionList[1]._i32Index;
  me.ask(CP_MUNPA_QUEST_RESET{});
  const SP_MUNPA_MISSION_LIST offers = me.heard<SP_MUNPA_MISSION_LIST>();
  EXPECT_EQ(offers._MunpaMissionList[0]._i32Index, quest) << "he has accepted it";
  EXPECT_NE(offers._MunpaMissionList[1]._i32Index, other);
}

TEST_F(GuildDay, TakesInAlsoWhoHasSignedOutMeanwhile) {
  const uint32_t guild = server.with([](sandbox::World& world) {
    const auto all = sandbox::guilds(world);
    return (*std::ranges::find(all, 1, &sandbox::Guild::setting))->unique.value;
  });
  const sandbox::Number who = me.unique;
  me.ask(CP_Munpa{.uUnique = guild, .iType = int(GuildAct::Join)});
  me.ask(CP_RETURN_CHARSELECT{});
  me.pass(21);
  me.ask(CP_CharSelect{.dwSelectUnique = who});
  me.arrive();
  EXPECT_EQ(me.heard<SP_Chat_Notice>().Msg, "백호문 문파에 가입했습니다.");
}

TEST_F(GuildDay, TimeThatWasPaidForTheContestOutlastsItsWeek) {
  constexpr int ticket = 416;
  me.ask(CP_GM_Msg{.iType = 1, .iIndex = ticket, .iCnt = 1});
  me.ask(CP_ItemUse{.ItemIndex = ticket, .u64ItemUnique = me.heard<SP_Item>().item.i64unique, .ItemCount = 1});
  server.with([](sandbox::World& world) { return world.time.sleep(7 * 86'400), 0; });
  me.ask(CP_WORLDBANGPA_OPEN{});
  EXPECT_EQ(me.heard<SP_WORLDBANGPA_OPEN>()._ui32Charge_TimeStamp, 600u);
}

TEST_F(GuildDay, TheContestsBossIsThereOnceForAllAndItsKillersAreRewarded) {
  constexpr int boss = 1005;
  Visitor other{server, "홍길동"};
  for (Visitor* const one : {&me, &other}) {
    grow(one == &me ? "갑돌이" : "홍길동");
    one->ask(CP_Munpa_Make{.strName = one == &me ? "새벽문" : "노을문"});
    one->ask(CP_WORLDBANGPA_ENTER{});
    one->pass(0.5);
    one->arrive();
    one->pass(0.5);
  }
  const auto bosses = [&] {
    return std::ranges::count_if(other.kinds, [](const auto& one) { return one.second == boss; });
  };
  EXPECT_EQ(bosses(), 1);
  server.with([&](sandbox::World& world) {
    sandbox::Person& body = *world.playerOf(me.unique)->body();
    sandbox::Beast& its = *body.field->find<sandbox::Beast>(other.nearest(boss));
    sandbox::wound(its, body, its.hp);
    sandbox::die(its, body, 0);
  });
  me.ask(CP_WORLDBANGPA_OUT{});
  me.pass(0.5);
  other.pass(0);
  EXPECT_EQ(other.heard<SP_WORLDBANGPA_NOTICE_BOSSKILL>()._i32Type, 2) << "others hear of it";
  EXPECT_EQ(bosses(), 0);
  other.pass(601);
  EXPECT_EQ(bosses(), 1) << "it comes back also when its killer has gone";
  server.with([](sandbox::World& world) { return world.time.sleep(7 * 86'400), 0; });
  other.ask(CP_WORLDBANGPA_RANKING{._i32Type = 1});
  const auto& last = other.heard<SP_WORLDBANGPA_RANKING>()._Info_Ranking;
  EXPECT_TRUE(std::ranges::any_of(last, [](const auto& one) { return one._strPlayerName == "갑돌이"; }));
  me.ask(CP_Mail_List{});
  EXPECT_EQ(me.heard<SP_Mail_List>().m_MailList[0].m_wszSendName, "문파 쟁탈전");
}

TEST_F(GuildDay, WhatAllHaveEarnedInAWeekComesByMail) {
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  const auto gifts = [this] {
    me.ask(CP_Mail_List{});
    const SP_Mail_List list = me.heard<SP_Mail_List>();
    return std::ranges::count_if(list.m_MailList, [](const Mail& one) { return one.m_wszSendName == "문파"; });
  };
  me.ask(CP_Munpa{.iType = int(GuildAct::DonateSeveral), .iVar1 = 1, .iVar2 = 4});
  EXPECT_EQ(me.heard<SP_Quest_Process>().iVar, 4) << "this month's mission";
  EXPECT_EQ(gifts(), 0);
  me.ask(CP_Munpa{.iType = int(GuildAct::Donate), .iVar1 = 2});
  EXPECT_EQ(gifts(), 1);
}

TEST_F(GuildDay, WhatARaidBringsComesByMailWhenTheBagIsFull) {
  constexpr int ogre = 1, call = 1, join = 2, mailWaits = 2;
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  server.with([](sandbox::World& world) {
    sandbox::Character& who = *world.named("갑돌이");
    sandbox::Guild& its = *sandbox::guildOf(world, who);
    its.coins = its.diamonds = 100'000;
    its.members.at(who.unique).given = 50;
    who.bagSlots = int(who.bag.size());
  });
  for (const int step : {call, join})
    me.ask(CP_MUNPA_RAID_PROCESS{._i32BossIndex = ogre, ._i32Raiddiff = 1, ._i32Type = step});
  me.pass(0.5);
  me.arrive();
  me.forget();
  ASSERT_EQ(me.kinds.size(), 1u);
  server.with([boss = me.kinds.begin()->second](sandbox::World& world) {
    sandbox::did(*world.players.at(0), GoalType::Kill, boss);
  });
  me.pass(0.1);
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, mailWaits);
}

TEST_F(GuildDay, ARaidsBossWaitsForEachGuildThatHasCalledIt) {
  constexpr int ogre = 1, call = 1, join = 2;
  Visitor other{server, "홍길동"};
  for (Visitor* const one : {&me, &other}) {
    grow(one == &me ? "갑돌이" : "홍길동");
    one->ask(CP_Munpa_Make{.strName = one == &me ? "새벽문" : "노을문"});
    server.with([&](sandbox::World& world) {
      sandbox::Guild& its = *sandbox::guildOf(world, *world.character(one->unique));
      its.coins = its.diamonds = 100'000;
    });
    for (const int step : {call, join})
      one->ask(CP_MUNPA_RAID_PROCESS{._i32BossIndex = ogre, ._i32Raiddiff = 1, ._i32Type = step});
    one->pass(0.5);
    one->arrive();
  }
  ASSERT_EQ(other.kinds.size(), 1u);
  const auto [boss, kind] = *other.kinds.begin();
  server.with([&](sandbox::World& world) {
    sandbox::Person& body = *world.playerOf(me.unique)->body();
    sandbox::Beast& its = *body.field->find<sandbox::Beast>(boss);
    sandbox::wound(its, body, its.hp);
    sandbox::die(its, body, 0);
  });
  for (Visitor* const one : {&me, &other}) one->pass(1.5);
  EXPECT_EQ(me.all<SP_BANGPA_RAID_MESSAGE>().size(), 2u) << "called and won";
  EXPECT_NE(other.nearest(kind), 0u) << "the other guild has its own to fight";
}

TEST_F(GuildDay, ARaidIsWonAlsoForWhoStruckFirstAndLostHisLine) {
  constexpr int ogre = 1, call = 1, join = 2;
  std::optional<Visitor> other(std::in_place, server, "홍길동");
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  other->ask(CP_Munpa{.uUnique = me.heard<SP_Munpa_Make>()._Munpa_Info.munpaUnique, .iType = int(GuildAct::Join)});
  server.with([&](sandbox::World& world) {
    sandbox::Guild& its = *sandbox::guildOf(world, *world.character(me.unique));
    its.coins = its.diamonds = 100'000;
  });
  const auto summons = [this] {
    me.ask(CP_MUNPA_RAID_INFO{._i32RaidIndex = ogre, ._i32Raiddiff = 1});
    return me.heard<SP_MUNPA_RAID_INFO>()._i32SummonCnt;
  };
  const auto strike = [&](const Visitor& who, int damage) {
    server.with([&](sandbox::World& world) {
      sandbox::Person& body = *world.playerOf(who.unique)->body();
      sandbox::Beast& boss = *body.field->all<sandbox::Beast>().at(0);
      sandbox::wound(boss, body, damage ? damage : boss.hp);
      if (!boss.hp) sandbox::die(boss, body, 0);
    });
  };
  const int before = summons();
  me.ask(CP_MUNPA_RAID_PROCESS{._i32BossIndex = ogre, ._i32Raiddiff = 1, ._i32Type = call});
  for (Visitor* const one : {&*other, &me}) {
    one->ask(CP_MUNPA_RAID_PROCESS{._i32BossIndex = ogre, ._i32Raiddiff = 1, ._i32Type = join});
    one->pass(0.5);
    one->arrive();
  }
  strike(*other, 1);
  other.reset();
  me.pass(0.5);
  strike(me, 0);
  me.pass(1.5);
  EXPECT_EQ(me.heard<SP_BANGPA_RAID_MESSAGE>()._i32Type, 1);
  other.emplace(server, "홍길동").pass(1.5);
  EXPECT_EQ(other->heard<SP_BANGPA_RAID_MESSAGE>()._i32Type, 1);
  EXPECT_EQ(summons(), before - 1);
  server.with([](sandbox::World& world) { return world.time.sleep(7 * 86'400), 0; });
  EXPECT_EQ(summons(), before) << "a new week";
}

TEST_F(GuildDay, AStationsSeasonGivesBackWhatDidntWinItAndPaysItsHolder) {
  constexpr int station = 1, coins = 0, diamonds = 1, toAll = 1;
  Visitor other{server, "홍길동"};
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  other.ask(CP_Munpa{.uUnique = me.heard<SP_Munpa_Make>()._Munpa_Info.munpaUnique, .iType = int(GuildAct::Join)});
  server.with([&](sandbox::World& world) {
    sandbox::Guild& its = *sandbox::guildOf(world, *world.character(me.unique));
    its.coins = its.diamonds = 100'000;
  });
  const auto weekPasses = [this] {
    server.with([](sandbox::World& world) { return world.time.sleep(7 * 86'400), 0; });
    me.ask(CP_STATION_INFO{});
  };
  me.ask(CP_STATION_OBLATION{._i32StationIndex = station, ._i32CostType = coins, ._i64Cost = 100'000});
  EXPECT_EQ(me.heard<SP_Munpa_Storage>().uMunpaCoin, 0);
  weekPasses();
  EXPECT_EQ(me.heard<SP_Munpa_Storage>().uMunpaCoin, 100'000);
  EXPECT_EQ(me.heard<SP_STATION_INFO>()._stStationDetailInfo._i64Money, 0);
  me.ask(CP_STATION_OBLATION{._i32StationIndex = station, ._i32CostType = diamonds, ._i64Cost = 1000});
  const int64_t earned = me.heard<SP_STATION_INFO>()._stStationDetailInfo._i64Money;
  EXPECT_GT(earned, 0) << "it is won";
  weekPasses();
  EXPECT_EQ(me.heard<SP_STATION_INFO>()._stStationDetailInfo._i64Money, 2 * earned);
  EXPECT_EQ(me.heard<SP_Munpa_Storage>().uMunpaDia, 99'000u) << "that was its price";
  const auto purse = [&] {
    return server.with([&](sandbox::World& world) { return world.character(other.unique)->money; });
  };
  const int64_t before = purse();
  me.ask(CP_STATION_DISTRIBUTION{._i32DistributionType = toAll});
  EXPECT_EQ(purse(), before + earned) << "half of it";
}

TEST_F(GuildDay, ItsPeopleHearOfEachOther) {
  constexpr int asksToJoin = 1, exiled = 111;
  Visitor other{server, "홍길동"};
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문", .iSetting = 1});
  const uint32_t ours = me.heard<SP_Munpa_Make>()._Munpa_Info.munpaUnique;
  me.forget();
  other.ask(CP_Munpa{.uUnique = ours, .iType = int(GuildAct::Join)});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, asksToJoin);
  me.pass(25);
  me.ask(CP_Munpa{.uUnique = other.unique, .iType = int(GuildAct::Approve)});
  EXPECT_EQ(me.heard<SP_Munpa>().iResult, 0) << "it was for its master to say";
  me.ask(CP_Munpa{.uUnique = other.unique, .iType = int(GuildAct::Exile)});
  other.pass(0);
  EXPECT_EQ(GuildAct(other.heard<SP_Munpa>().iType), GuildAct::Exile);
  EXPECT_EQ(other.heard<SP_Friend>().m_iType, exiled);
}

TEST_F(GuildDay, ItsMasterFindsWhoHasAskedWhileHeWasAway) {
  constexpr int asksToJoin = 1;
  uint32_t theirs = 0;
  {
    Visitor master{server, "홍길동"};
    grow("홍길동");
    master.ask(CP_Munpa_Make{.strName = "노을문", .iSetting = 1});
    theirs = master.heard<SP_Munpa_Make>()._Munpa_Info.munpaUnique;
  }
  me.ask(CP_Munpa{.uUnique = theirs, .iType = int(GuildAct::Join)});
  const auto news = Visitor{server, "홍길동"}.all<SP_New_Sync>();
  EXPECT_TRUE(std::ranges::any_of(news, [](const SP_New_Sync& one) { return one.iType == asksToJoin; }));
}

TEST_F(GuildDay, AnAllianceIsForBothMastersToMake) {
  enum { Ask = 1, Accept, Break = 4, Asked = 13 };
  Visitor other{server, "홍길동"};
  for (Visitor* const one : {&me, &other}) {
    grow(one == &me ? "갑돌이" : "홍길동");
    one->ask(CP_Munpa_Make{.strName = one == &me ? "새벽문" : "노을문"});
  }
  me.ask(CP_Munpa_Alliance{.iType = Ask, .strName = "노을문"});
  me.pass(10);
  EXPECT_EQ(me.heard<SP_Munpa_Alliance>().iType, int(Ask)) << "nobody has answered for him";
  other.pass(0);
  EXPECT_EQ(other.heard<SP_Munpa_Alliance>().iType, int(Asked));
  other.ask(CP_Munpa_Alliance{.iType = Accept, .uTargetUnique = other.heard<SP_Munpa_Alliance>().uTargetUnique});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Munpa_Alliance>().iType, int(Accept));
  me.ask(CP_Munpa_Alliance{.iType = Break, .strName = "노을문"});
  other.pass(0);
  EXPECT_EQ(other.heard<SP_Munpa_Alliance>().iType, int(Break));
}

TEST_F(GuildDay, WhatIsDissolvedIsNobodysAllyAnyMore) {
  enum { Ask = 1, Accept, Break = 4 };
  Visitor other{server, "홍길동"}, member{server, "연돌이"};
  grow(), grow("홍길동");
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  other.ask(CP_Munpa_Make{.strName = "노을문"});
  const uint32_t theirs = other.heard<SP_Munpa_Make>()._Munpa_Info.munpaUnique;
  member.ask(CP_Munpa{.uUnique = theirs, .iType = int(GuildAct::Join)});
  other.ask(CP_Munpa_Alliance{.iType = Ask, .strName = "새벽문"});
  me.ask(CP_Munpa_Alliance{.iType = Accept, .uTargetUnique = theirs});
  other.ask(CP_Munpa{.iType = int(GuildAct::Dissolve)});
  me.pass(0);
  EXPECT_EQ(me.heard<SP_Munpa_Alliance>().iType, int(Break));
  EXPECT_EQ(me.heard<SP_Munpa_Alliance>().uTargetUnique, theirs);
  member.pass(0);
  EXPECT_EQ(member.heard<SP_Munpa>().iType, int(GuildAct::Dissolve)) << "and its people are told that they are out";
  EXPECT_EQ(member.heard<SP_Chat_Notice>().Msg, "노을문 문파가 해산되었습니다.");
}

TEST_F(GuildDay, WhatIsDissolvedOutbidsNobodyForAStation) {
  constexpr int station = 2, enough = 3'100'000;
  for (const char* name : {"새벽문", "노을문"}) {
    grow();
    me.ask(CP_Munpa_Make{.strName = name});
    server.with(
        [&](sandbox::World& world) { return sandbox::guildOf(world, *world.character(me.unique))->coins = enough; });
    me.ask(CP_STATION_OBLATION{._i32StationIndex = station, ._i64Cost = enough});
    me.ask(CP_STATION_LIST{});
    EXPECT_EQ(me.heard<SP_STATION_LIST>()._stStationInfoList[station - 1]._wMunpaName, name);
    me.ask(CP_Munpa{.iType = int(GuildAct::Dissolve)});
    server.with([](sandbox::World& world) { return world.time.sleep(86'400), 0; });
  }
}

TEST_F(GuildDay, TheHighestBidWinsTheWeeksBuff) {
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  me.ask(CP_Munpa{.iType = 7, .iVar1 = 1, .iVar2 = 3});
  const CP_BANGPA_BUFF_BID bid{._i32Type = 1, ._i32BuffIndex = 1, ._ui32Bidbond = 2000};
  me.ask(bid);
  EXPECT_EQ(me.heard<SP_BANGPA_BUFF_BID>().iResult, 1);
  EXPECT_EQ(me.heard<SP_Munpa_Storage>().uMunpaCoin, 148'000);
  me.ask(CP_BANGPA_BUFF_BID{._i32Type = 2, ._i32BuffIndex = 1});
  EXPECT_EQ(me.heard<SP_Munpa_Storage>().uMunpaCoin, 150'000) << "it was taken back";
  me.ask(bid);
  server.with([](sandbox::World& world) { return world.time.sleep(7 * 86'400), 0; });
  me.ask(CP_BANGPA_BUFF_BIDLIST{});
  const CoinBangPaBuffI0nfo won = me.heard<SP_BANGPA_AUCTION_BUFF_APPEAR>()._stWeekCoinBuffList[0];
  EXPECT_EQ(won._strBangpaName.str(), "새벽문");
  EXPECT_EQ(won._i32IsActive, 1);
  const auto moreExp = [this](sandbox::World& world) {
    return sandbox::auctioned(*world.playerOf(me.unique), sandbox::MoreExp);
  };
  EXPECT_EQ(server.with(moreExp), 10);
}

TEST_F(GuildDay, ItsHistoryTellsOfFriendsAndEnemies) {
  grow();
  me.ask(CP_Munpa_Make{.strName = "새벽문"});
  me.ask(CP_Munpa_Alliance{.iType = 1, .strName = "청룡문"});
  me.pass(4);
  me.ask(CP_Munpa_Alliance{.iType = 4, .strName = "청룡문"});
  me.ask(CP_Munpa_Alliance{.iType = 10, .strName = "백호문"});
  me.ask(CP_Munpa_Log{});
  const auto history = me.heard<SP_Munpa_Log>().MunpaLog;
  std::string told;
  for (size_t i = 0; i < 4; ++i) told += fmt::format("{} {}, ", history[i].type, std::string(history[i].name));
  EXPECT_EQ(told, "7 백호문, 8 청룡문, 6 청룡문, 1 갑돌이, ");
}
}  // namespace
