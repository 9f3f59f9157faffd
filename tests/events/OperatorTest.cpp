#include "net/packets/Combat.h"
#include "net/packets/Events.h"
#include "net/packets/Quests.h"
#include "net/packets/Social.h"
#include "sandbox/Visitor.h"

namespace {
constexpr std::time_t day = 24 * 60 * 60;

struct Calendar : testing::Test {
  GameServer server;
  Calendar() {
    server.with([](GameServer::World& world) { world.time.beginInTheMorning(); });
  }
  void sleep(std::time_t seconds) {
    server.with([=](GameServer::World& world) { world.time.sleep(double(seconds)); });
  }
  std::time_t until(std::time_t ofDay) {  // in seconds since midnight; today or tomorrow
    return server.with([=](GameServer::World& world) { return (day + ofDay - world.time.stamp() % day) % day; });
  }
};
struct Guest : Visitor {
  using Visitor::Visitor;
  SP_EventList list() {
    ask(CP_EventList{});
    return heard<SP_EventList>();
  }
  int claim(int type, int order, uint32_t event) {
    ask(CP_Event{.iEventType = type, .iRewardOrder = order, .uEUnique = event});
    return heard<SP_Event>().iResult;
  }
};

TEST_F(Calendar, MidnightBringsTheNextDayAndCountsTheMinutesAnew) {
  sleep(until(day - 400));
  Guest me(server, "갑돌이");
  const int today = me.list().m_AttendInfo.iVar1;
  const uint32_t days = me.list().m_AttendanceEvent.uEUnique, minutes = me.list().m_AccessSum.uEUnique;
  me.pass(310);
  EXPECT_EQ(me.claim(10, 2, minutes), 0);
  EXPECT_NE(me.claim(10, 2, minutes), 0);
  EXPECT_NE(me.claim(100, 3, days), 0);  // the third day is tomorrow
  const auto diamonds = [&] {
    return server.with([](GameServer::World& world) { return world.named("갑돌이")->rubies; });
  };
  const int before = diamonds();
  me.pass(100);
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, 7);
  EXPECT_EQ(me.list().m_AttendInfo.iVar1, today + 1);
  EXPECT_EQ(diamonds(), before + 10) << "the card gives by itself";
  EXPECT_FALSE(me.list().m_AccessSumRewardItemList[1].bReward);
  EXPECT_EQ(me.claim(100, 3, days), 0);
}

TEST_F(Calendar, MinutesCountOnForWhoComesBackOnTheSameDay) {
  constexpr int aStep = 10, fiveMinutes = 2;
  sleep(until(day - 3600));
  {
    Guest me(server, "갑돌이");
    me.pass(200);
  }
  server.cut();
  sleep(600);  // he is away
  {
    Guest me(server, "갑돌이");
    const uint32_t minutes = me.list().m_AccessSum.uEUnique;
    EXPECT_NE(me.claim(aStep, fiveMinutes, minutes), 0);
    me.pass(110);
    EXPECT_EQ(me.list().m_AccessSum.dwProgressInfo, 310u);
    EXPECT_EQ(me.claim(aStep, fiveMinutes, minutes), 0);
  }
  server.cut();
  sleep(until(0));
  Guest me(server, "갑돌이");
  EXPECT_EQ(me.list().m_AccessSum.dwProgressInfo, 0u);
  EXPECT_FALSE(me.list().m_AccessSumRewardItemList[fiveMinutes - 1].bReward);
}

TEST_F(Calendar, MidnightBringsTheMissionsOfTheDayAnew) {
  constexpr int signingIn = 8, reward = 104;
  sleep(until(day - 10));
  Visitor me(server, "갑돌이");
  const auto claim = [&] {
    me.ask(CP_Quest_Process{.iType = reward, .iQIDX = signingIn});
    return me.heard<SP_Quest_Process>().iResult;
  };
  EXPECT_EQ(claim(), 0);
  EXPECT_NE(claim(), 0);
  me.pass(20);
  EXPECT_GE(me.heard<SP_Quest_Init>().m_byInterval, 1);
  EXPECT_EQ(claim(), 0);
}

TEST_F(Calendar, AMonthsEndCutsNoWeekInTwo) {
  using namespace std::chrono;
  const auto tomorrow = [this] {
    return sys_days(days(server.with([](GameServer::World& world) { return world.time.stamp() / day + 1; })));
  };
  sleep(until(day - 10));
  while (year_month_day(tomorrow()).day() != std::chrono::day(1) || weekday(tomorrow()) == Monday) sleep(day);
  Visitor me(server, "갑돌이");
  me.pass(20);
  EXPECT_EQ(me.heard<SP_Quest_Init>().m_byInterval, 1);
}

TEST_F(Calendar, WhoStaysAwayGetsNothingForThoseDays) {
  constexpr int aDay = 100;
  uint32_t days = 0;
  int stamps = 0;
  {
    Guest me(server, "갑돌이");
    days = me.list().m_AttendanceEvent.uEUnique;
    stamps = me.list().m_AttendInfo.iVar1;
  }
  server.cut();
  sleep(7 * day);
  Guest me(server, "갑돌이");
  EXPECT_EQ(me.list().m_AttendInfo.iVar1, stamps + 1);
  EXPECT_EQ(me.list().m_AttendInfo.dwProgressInfo, 1u) << "on end";
  for (const int seen : {0, 1}) {  // the older card stamps a day before the player's eyes, once
    me.ask(CP_Attend{});
    EXPECT_EQ(me.heard<SP_Attend>().m_iResult, seen);
  }
  EXPECT_EQ(me.claim(aDay, 3, days), 0);
  EXPECT_NE(me.claim(aDay, 4, days), 0);
}

TEST_F(Calendar, ABoonGivesWhatItSaysUntilItsEventIsOver) {
  constexpr int level = 12, summon = 61, boar = 1002;
  Guest me(server, "갑돌이");
  me.ask(CP_GM_Msg{.iType = level, .iIndex = 50});
  const auto money = [&] { return server.with([](GameServer::World& world) { return world.named("갑돌이")->money; }); };
  const auto earned = [&] {
    const int64_t before = money();
    me.ask(CP_GM_Msg{.iType = summon, .iIndex = boar, .iCnt = 1});
    for (int blow = 0; blow < 50 && money() == before; ++blow) {
      me.ask(CP_Attack{.dwFieldUnique = me.nearest(boar)});
      me.pass(1);
    }
    return money() - before;
  };
  const EventInfo_1 boon = me.list().m_TodaysBuffList[1];
  const int64_t today = earned();
  sleep(boon.uEndTime - boon.uStartTime);
  const int64_t later = earned();
  ASSERT_GT(later, 0);
  EXPECT_EQ(today, later + later * boon.iVar1 / 100);
}

TEST_F(Calendar, WhoseBagIsFullFindsTheBoardsRewardInHisMail) {
  constexpr int choose = 216, aThrow = 217, secondReward = 1, itsItem = 502, itsCount = 10;
  Guest me(server, "갑돌이");
  server.with([](GameServer::World& world) {
    world.named("갑돌이")->bag.clear();
    world.named("갑돌이")->bagSlots = 0;
  });
  const auto board = uint32_t(me.list().stPlayYutEvent._i32Eventunique);
  ASSERT_EQ(me.claim(choose, secondReward, board), 0);
  while (me.list().stPlayYutEvent._i32CompletedCount == 0) ASSERT_EQ(me.claim(aThrow, 0, board), 0);
  me.ask(CP_Mail_List{});
  const SP_Mail_List mail = me.heard<SP_Mail_List>();
  EXPECT_TRUE(std::ranges::any_of(mail.m_MailList, [](const Mail& letter) {
    return letter.m_dwVar1[0] == itsItem && letter.m_dwVar2[0] == itsCount;
  }));
}

TEST_F(Calendar, NothingIsToBeHadOnceAnEventIsOver) {
  Guest me(server, "갑돌이");
  const EventInfo_1 event = me.list().m_AttendanceEvent;
  sleep(std::time_t(event.uEndTime - event.uStartTime));  // it began before he came
  EXPECT_NE(me.claim(100, 1, event.uEUnique), 0);
  EXPECT_EQ(me.list().m_AttendanceEvent.uStartTime, 0u);
}
}  // namespace
