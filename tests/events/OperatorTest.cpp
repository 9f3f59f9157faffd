#include "net/packets/Events.h"
#include "sandbox/Visitor.h"

namespace {
constexpr double day = 24 * 60 * 60;

struct Calendar : testing::Test {
  GameServer server;
  Visitor me{server, "갑돌이"};
  SP_EventList list() {
    me.ask(CP_EventList{});
    return me.heard<SP_EventList>();
  }
  int claim(int type, int order, uint32_t event) {
    me.ask(CP_Event{.iEventType = type, .iRewardOrder = order, .uEUnique = event});
    return me.heard<SP_Event>().iResult;
  }
};

TEST_F(Calendar, MidnightBringsTheNextDayAndCountsTheMinutesAnew) {
  const int today = list().m_AttendInfo.iVar1;
  const uint32_t days = list().m_AttendanceEvent.uEUnique, minutes = list().m_AccessSum.uEUnique;
  me.pass(5 * 60);
  EXPECT_EQ(claim(10, 2, minutes), 0);
  EXPECT_NE(claim(10, 2, minutes), 0);
  EXPECT_NE(claim(100, 3, days), 0);  // the third day is tomorrow
  me.pass(day);
  EXPECT_EQ(me.heard<SP_New_Sync>().iType, 7);
  EXPECT_EQ(list().m_AttendInfo.iVar1, today + 1);
  EXPECT_FALSE(list().m_AccessSumRewardItemList[1].bReward);
  EXPECT_EQ(claim(100, 3, days), 0);
}

TEST_F(Calendar, NothingIsToBeHadOnceAnEventIsOver) {
  const EventInfo_1 event = list().m_AttendanceEvent;
  const double weeks = event.uEndTime - event.uStartTime;  // it began before he came
  server.with([=](GameServer::World& world) { return world.time.sleep(weeks), 0; });
  EXPECT_NE(claim(100, 1, event.uEUnique), 0);
  EXPECT_EQ(list().m_AttendanceEvent.uEndTime, event.uEndTime);
}
}  // namespace
