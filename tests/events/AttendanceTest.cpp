#include "core/HudHooks.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/ServerTime.h"
#include "core/Wallet.h"
#include "features/events/attendance/DayRewards.h"
#include "features/events/attendance/LoginCheckCon.h"
#include "features/events/attendance/StepRewards.h"
#include "login/Played.h"
#include "support/Field.h"
#include "ui/badges/EventBadges.h"
#include "ui/hud/HudPanel.h"

namespace {
using Event = enum_EventData;
constexpr uint32_t now = 1'800'000'000, day = 24 * 60 * 60;

EventInfo_1 running(uint32_t unique, uint32_t progress = 0) {
  return {.uEUnique = unique, .uStartTime = now - day, .uEndTime = now + day, .dwProgressInfo = progress};
}

struct Events : Field {
  Events() { GameMain::SetServerTime(now); }
  void open(const SP_EventList& list) {
    Field::open<UICon_Event>();
    receive(list);
    frames(3);
  }
  bool hasTab(Event kind) { return shows("InnerTab" + std::to_string(int(kind))); }
};

TEST_F(Events, WhatIsOverSaysSoAndLosesItsTab) {
  SP_EventList list;
  list.m_AccessSum = running(5);
  list.stPlayYutEvent = {._i32Eventunique = 9, ._ui32StartTime = now - day, ._ui32EndTime = now + day};
  list.m_AttendanceEvent = running(3);
  list.m_AttendanceEvent.uEndTime = now - 1;
  list.m_NewUser7 = running(4);
  list.m_NewUser7.uEndTime = now + 90;
  open(list);
  EXPECT_FALSE(hasTab(Event::LoginCheck));
  EXPECT_TRUE(hasTab(Event::AccessTime));
  EXPECT_FALSE(shows("RightBtn"));
  EXPECT_EQ(shown<UICon_Event>()->current(), Event::NewMemberAttend);
  tap("InnerTab" + std::to_string(int(Event::EventAttend)));
  frames(3);
  EXPECT_TRUE(shows("RightBtn"));
  EXPECT_FALSE(hasTab(Event::EventAttend));
  EXPECT_EQ(shown<UICon_Event>()->current(), Event::NewMemberAttend);
  tap("RightBtn");
  frames(3);
  // It ends before the player's eyes: he hears of it, and the next one takes its place.
  advance(150);
  EXPECT_TRUE(shows("RightBtn"));
  EXPECT_FALSE(hasTab(Event::NewMemberAttend));
  EXPECT_EQ(shown<UICon_Event>()->current(), Event::AccessTime);
}

TEST_F(Events, TheAttendanceTabsFoldUnderOne) {
  const std::string minutes = "InnerTab" + std::to_string(int(Event::AccessTime));
  SP_EventList list;
  list.m_NewUser7 = running(4);
  list.m_AccessSum = running(5);
  open(list);
  tap("AttendTab");
  EXPECT_FALSE(hasTab(Event::NewMemberAttend));
  EXPECT_TRUE(shows("Img_AttendTabSelected")) << "its page shows still";
  for (int i = 0; i < 2; ++i) {  // from another page it leads there, folded or not
    tap(minutes);
    EXPECT_FALSE(shows("Img_AttendTabSelected"));
    tap("AttendTab");
    EXPECT_TRUE(hasTab(Event::NewMemberAttend));
    EXPECT_EQ(shown<UICon_Event>()->current(), Event::NewMemberAttend);
  }
}

TEST_F(Events, ABoonIsFetchedOnceAndNotWhenItIsOver) {
  constexpr int strength = 203, money = 214, experience = 213;
  const auto boon = [](uint32_t unique, int type, bool isDue) {
    EventInfo_1 its = running(unique);
    its.m_byType = uint8_t(type);
    its.iVar2 = isDue;
    return its;
  };
  SP_EventList list;
  list.m_TodaysBuffList[0] = boon(8, strength, true);
  list.m_TodaysBuffList[1] = boon(9, money, true);
  list.m_TodaysBuffList[1].uEndTime = now + 60;
  list.m_TodaysBuffList[2] = boon(10, experience, false);
  open(list);
  const auto& boons = shown<UICon_Event>()->object().getBelow<CommonUseListCon>()->Buffs;
  EXPECT_FALSE(boons[2].Button_Type1_Reward.shown()) << "it works by itself";
  tap("Button_Type1_Reward", {&boons[0].object()});
  EXPECT_EQ(sent<CP_Event>().iEventType, strength);
  receive(SP_Event{.iType = strength});
  EXPECT_FALSE(boons[0].Button_Type1_Reward.shown());
  GameMain::SetServerTime(now + 90);
  tap("Button_Type1_Reward", {&boons[1].object()});
  EXPECT_EQ(sentCount<CP_Event>(), 1);
  EXPECT_FALSE(boons[1].activeSelf());
}

TEST_F(Events, ADayIsClaimedOnceWhateverShowsWhenTheAnswerComes) {
  SP_EventList list;
  list.m_AttendanceEvent = running(3, 0b101);
  for (int i = 0; i < 4; ++i) list.m_AttendanceEvent_Reward[size_t(i)] = {.m_byType = 0, .iVar2 = 100 * (i + 1)};
  list.m_AttendanceEvent_Reward[3].m_byType = int(enum_CoinType::MapaePart);
  open(list);
  auto& days = in<AttendanceEventCon>().object->get<AttendanceEventCon>()->Days;
  EXPECT_TRUE(days[3].activeSelf()) << "pieces of tablets";
  EXPECT_FALSE(days[4].activeSelf());  // the list goes on with empty ones
  EXPECT_TRUE(days[1].Button_Type1_Reward.touchable()) << "the server says why it is too early";
  BadgeManager_New::CheckFirstDays(false);
  EXPECT_FALSE(BadgeManager_New::NeedEvent_Badge(Event::EventAttend));
  tap("Button_Type1_Reward", {&days[2].object()});
  EXPECT_EQ(sent<CP_Event>().iEventType, 100);
  EXPECT_EQ(sent<CP_Event>().iRewardOrder, 3);
  EXPECT_EQ(sent<CP_Event>().uEUnique, 3u);
  shown<UICon_Event>()->Close();
  receive(SP_Event{.iType = 211});
  EXPECT_EQ(GameMain::dic_Event.at(Event::EventAttend).dwRewardInfo, 0b100u);
  receive(SP_Event{.iType = 211});  // nobody asked for this one
  EXPECT_EQ(GameMain::dic_Event.at(Event::EventAttend).dwRewardInfo, 0b100u);
}

TEST_F(Events, MidnightOpensAllMinutesAnewAndAsksWhatTheDayBrings) {
  constexpr int newDay = 7;
  SP_EventList list;
  list.m_AccessSum = running(5, 600);
  list.m_AccessSumRewardItemList[0] = {.m_byType = 0, .iVar2 = 300, .iVar3 = 60, .bReward = true};
  open(list);
  advance(40);
  const int asked = sentCount<CP_EventList>();
  receive(SP_New_Sync{.iType = newDay});
  EXPECT_FALSE(GameMain::list_Event_AccessTime_Reward.at(0).bReward) << "coins, too";
  EXPECT_EQ(sentCount<CP_EventList>(), asked + 1);
  advance(50);
  EXPECT_FALSE(BadgeManager_New::NeedEvent_Badge(Event::AccessTime)) << "the new day is no minute old";
  shown<UICon_Event>()->Close();
  receive(SP_New_Sync{.iType = newDay});
  EXPECT_EQ(sentCount<CP_EventList>(), asked + 1) << "nobody looks";
}

TEST_F(Events, WhoBeginsWhereAllServersMeetHearsOfThemOnceHeIsHome) {
  GameMain::WorldTeam = 1;
  hud::UIInit_FirstTimeOnly();
  EXPECT_EQ(sentCount<CP_EventList>(), 0);
  GameMain::WorldTeam = 0;
  for (int map = 0; map < 2; ++map) tellHud(&HudPanel::OnMapEntered);
  EXPECT_EQ(sentCount<CP_EventList>(), 1);
}

TEST_F(Events, ADaysCoinsAreToldToTheLastThoseForDaysOnEndInShort) {
  SP_EventList list;
  list.m_AttendInfo = running(1, 5);
  for (EventInfo_2& gift : list.m_AttendRewardInfo) gift = {.m_byType = 0, .iVar2 = 15000, .iVar3 = 7};
  open(list);
  const auto& card = *in<LoginCheckCon>().object->get<LoginCheckCon>();
  EXPECT_EQ(card.list_Event_Clickable[0].itemIcon_New->Text_Up.text(), "15000");
  EXPECT_EQ(card.ListItem_Attend_C[0].itemIcon_New->Text_Up.text(), "1" + tr("UI.ItemIcon.New.Ten.Thousand"));
}

TEST_F(Events, EachStampIsSeenOnce) {
  SP_EventList list;
  list.m_AttendInfo = running(1, 5);
  list.m_AttendInfo.iVar1 = 5;
  for (EventInfo_2& gift : list.m_AttendRewardInfo) gift = {.m_byType = 0, .iVar2 = 10};
  open(list);
  receive(list);  // as it comes with each opening: the stamp still falls
  const auto marked = [this](int day) {
    auto& cell = *in<LoginCheckCon>().object->get<LoginCheckCon>();
    const Widget& mark = cell.list_Event_Clickable[size_t(day - 1)].Go_AttainCheck;
    return mark.shown() && mark.alpha() > 0;
  };
  EXPECT_TRUE(marked(4));
  EXPECT_FALSE(marked(5));
  EXPECT_FALSE(marked(6));
  advance(1);
  EXPECT_TRUE(marked(5));
  shown<UICon_Event>()->Close();
  open(list);
  EXPECT_TRUE(marked(5));
}

TEST_F(Events, MinutesInTheGameCountOnAndBecomeDue) {
  SP_EventList list;
  list.m_AccessSum = running(5, 4 * 60);
  for (const size_t step : {0u, 1u})
    list.m_AccessSumRewardItemList[step] = {.m_byType = 0, .iVar2 = 15000, .iVar3 = 5 * 60};
  open(list);
  const auto& steps = in<AccessTimeCon>().object->get<AccessTimeCon>()->Steps;
  EXPECT_EQ(steps[0].Icon->Text_Up.text(), "15000") << "\"1만\" hides a third of it";
  EXPECT_FALSE(steps[0].Button_Type1_Reward.touchable());
  EXPECT_FALSE(BadgeManager_New::NeedEvent_Badge(Event::AccessTime));
  advance(62);
  EXPECT_TRUE(BadgeManager_New::NeedEvent_Badge(Event::AccessTime));
  for (const int step : {1, 2}) {  // one right after the other
    tap("Button_Type1_Reward", {&steps[size_t(step - 1)].object()});
    EXPECT_EQ(sent<CP_Event>().iRewardOrder, step);
    receive(SP_Event{.iType = 202});
    EXPECT_TRUE(steps[size_t(step - 1)].Text_Complete.shown());
  }
}

TEST_F(Events, ALevelThatIsReachedMeanwhileOpensItsReward) {
  SP_EventList list;
  list.m_LevelUpEventData = running(6);
  list.m_LevelUpEventData_Reward[0] = {.uEUnique = 6, .m_byType = 0, .iVar2 = 300, .iVar3 = 20};
  open(list);
  const auto& its = in<LevelAttainCon>().object->get<LevelAttainCon>()->_List_LevelAttain[0]._Button_Confirm;
  EXPECT_TRUE(its.object().control->dimmed);
  setLevel(20);
  BadgeManager_New::LevelAttanceCheck(true);
  EXPECT_FALSE(its.object().control->dimmed);
}

TEST_F(Events, AMinuteBeginsWithWhatTheServerHasCounted) {
  SP_EventList list;
  list.m_AccessSum = running(5);
  list.m_AccessSumRewardItemList[0] = {.m_byType = 0, .iVar2 = 300, .iVar3 = 60};
  open(list);
  advance(50);
  receive(list);  // the next morning
  advance(50);
  EXPECT_FALSE(BadgeManager_New::NeedEvent_Badge(Event::AccessTime));
  advance(12);
  EXPECT_TRUE(BadgeManager_New::NeedEvent_Badge(Event::AccessTime));
}

TEST_F(Events, AClaimIsWaitedForThoughTheListComesFirst) {
  open({});
  NetworkMain::GetEventList();
  NetworkMain::EventReward(100, 1, 3);
  receive(SP_EventList{});
  EXPECT_TRUE(UIManager::busyOverlayShown()) << "he would claim another, and its answer be taken for this one's";
  receive(SP_Event{});
  EXPECT_FALSE(UIManager::busyOverlayShown());
}

// The operator's own events, claimed one after another in the game.
using AtTheOperator = Played;
TEST_F(AtTheOperator, RewardsAreGivenOnce) {
  UIManager::UIOpen(enum_UICon::UICon_Event, int(Event::EventAttend));
  ASSERT_TRUE(until([] { return shown<UICon_Event>() && !GameMain::list_Event_AttendanceEvent.empty(); }));
  live(1);
  const auto claim = [this](int order, uint32_t unique) {
    NetworkMain::EventReward(100, order, unique);
    live(1);
  };
  const uint32_t unique = GameMain::dic_Event.at(Event::EventAttend).uEUnique;
  const int64_t before = GameMain::money;
  for (int i = 0; i < 2; ++i) claim(1, unique);
  EXPECT_EQ(GameMain::money, before + 1000);
  claim(5, unique);  // he hasn't been here so long
  EXPECT_EQ(GameMain::dic_Event.at(Event::EventAttend).dwRewardInfo, 1u);
}
}  // namespace
