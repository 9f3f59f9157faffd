#include "features/events/attendance/DayRewards.h"

EVENT_PANEL(AttendanceEventCon, EventAttend)
EVENT_PANEL(SevenDaysAttendanceEventCon, SevenDaysAttend)
EVENT_PANEL(NewMemberAttendCon, NewMemberAttend)

namespace {
void dayClaimed(enum_EventData kind, const OrderedMap<int, EventData_2>& days, const CP_Event& claim) {
  const int day = claim.iRewardOrder - 1;
  EventData_1* const event = GameMain::dic_Event.find(kind);
  const EventData_2* const row = days.find(day);
  if (!event || !row) return;
  event->dwRewardInfo |= 1u << day;
  ui::announceRewards(tr("UI.EVENT.NewMemberAttendCon.RewardConfirm"), "", {events::rewardOf(*row)});
}
const events::Granted newMember{201, [](const CP_Event& claim, int) {
                                  dayClaimed(enum_EventData::NewMemberAttend, GameMain::dic_event_NewAttend, claim);
                                }};
const events::Granted attendance{211, [](const CP_Event& claim, int) {
                                   dayClaimed(enum_EventData::EventAttend, GameMain::list_Event_AttendanceEvent, claim);
                                 }};
const events::Granted sevenDays{218, [](const CP_Event& claim, int) {
                                  dayClaimed(enum_EventData::SevenDaysAttend,
                                             GameMain::list_Event_SevenDaysAttendanceEvent, claim);
                                }};
}  // namespace

void ListItem_NewMemberDay::show(const EventData_1& event, int day, const EventData_2& row) {
  day_ = day;
  const Reward reward = events::rewardOf(row);
  ui::showReward(*Icon, reward);
  object().setActive(Icon->activeSelf() && reward.count > 0);  // the server sends more days than there are
  const uint32_t bit = 1u << (day - 1);
  Text_Day = std::to_string(day) + tr("UI.EVENT.BlankDay");
  Obj_Complete.shown(event.dwRewardInfo & bit);
  Button_Type1_Reward.dimmed(!(event.dwProgressInfo & ~event.dwRewardInfo & bit));  // a tap too early says why not
}
void ListItem_NewMemberDay::ClickReward() { above<DayRewards>(*this).claim(day_); }

void DayRewards::showEvent(const EventData_1& event) {
  _Image_Lock.shown(event.dwProgressInfo == 0);
  if (Text_Warning.inLayout()) {
    Text_EventPeriod = "이벤트 기간 : " + events::periodDaysText(event.uStartTime, event.uEndTime);
    Text_Warning = tr("UI.EVENT.FOURTEENDAYS_ATTENDANCE");
  }
  for (size_t i = 0; i < Days.size(); ++i) {
    const EventData_2* const row = rows_.find(int(i));
    Days[i].show(event, int(i) + 1, row ? *row : EventData_2{});
  }
}
void DayRewards::claim(int day) {
  constexpr int aDay = 100;
  NetworkMain::EventReward(aDay, day, GameMain::dic_Event.at(kind).uEUnique);
}
