// The list of all that runs: it replaces what the client knew of events.
#include "core/PlayerState.h"
#include "features/events/UICon_Event.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "ui/badges/EventBadges.h"
#include "ui/framework/UIManager.h"

namespace {
using Event = enum_EventData;

EventData_1 header(const EventInfo_1& sent) {
  return {.uEUnique = sent.uEUnique,
          .uStartTime = sent.uStartTime,
          .uEndTime = sent.uEndTime,
          .m_byType = sent.m_byType,
          .dwProgressInfo = sent.dwProgressInfo,
          .dwRewardInfo = sent.dwRewardInfo,
          .iVar1 = sent.iVar1,
          .iVar2 = sent.iVar2};
}
EventData_2 rowOf(const EventInfo_2& sent) {
  return {.uEUnique = sent.uEUnique,
          .m_byType = sent.m_byType,
          .iVar1 = sent.iVar1,
          .iVar2 = sent.iVar2,
          .iVar3 = sent.iVar3,
          .bReward = sent.bReward};
}
EventData_3 rowOf(const EventInfo_3& sent) {
  return {.uEUnique = sent.uEUnique,
          .uStartTime = sent.uStartTime,
          .uEndTime = sent.uEndTime,
          .m_byEventType = sent.m_byEventType,
          .iVar1 = sent.iVar1,
          .iVar2 = sent.iVar2,
          .iVar3 = sent.iVar3,
          .iVar4 = sent.iVar4,
          .m_byRewardType = sent.m_byRewardType,
          .iRewardVar1 = sent.iRewardVar1,
          .iRewardVar2 = sent.iRewardVar2,
          .bReward = sent.bReward};
}
template <class Row, class Rows>
void take(OrderedMap<int, Row>& rows, const Rows& sent) {
  rows.clear();
  for (size_t i = 0; i < sent.size(); ++i) rows[int(i)] = rowOf(sent[i]);
}
// What has no start doesn't run.
void take(Event kind, const EventData_1& event) {
  if (event.uStartTime != 0) GameMain::dic_Event[kind] = event;
}

void takeCard(const SP_EventList& list) {
  constexpr int over = 2;  // the card has been used up
  const EventData_1 card = header(list.m_AttendInfo);
  if (card.iVar2 < over) take(Event::LoginCheck, card);
  take(GameMain::dic_event_Attend, list.m_AttendRewardInfo);
  auto& stamps = GameMain::dic_event_AttendReward;
  constexpr int days = 31;
  const int stamped = std::min(card.iVar1, days);
  if (stamps.find(stamped + 1)) stamps.clear();  // a new card
  for (int day = 1; day <= stamped; ++day)
    if (!stamps.find(day)) stamps[day] = card.iVar2;
}

void takeGames(const SP_EventList& list) {
  const stPlayYutEventInfo& board = list.stPlayYutEvent;
  GameMain::YutnoriEventData = {._i32Eunique = board._i32Eventunique,
                                ._ui32StartTime = board._ui32StartTime,
                                ._ui32EndTime = board._ui32EndTime,
                                ._i32Progress = board._i32Progress,
                                ._i32SelectReward = board._i32SelectReward,
                                ._i32Completed = board._i32CompletedCount,
                                ._i32BasicChallenge = board._i32BasicChallenge,
                                ._i32AddChallenge = board._i32AddChallenge};
  take(Event::Yutnori, {.uEUnique = uint32_t(board._i32Eventunique),
                        .uStartTime = board._ui32StartTime,
                        .uEndTime = board._ui32EndTime});

  const EventData_3 bingo = GameMain::event_NewYearBingo = rowOf(list.m_NewYearBingoInfo);
  take(Event::NewYearBingo, {.uEUnique = bingo.uEUnique, .uStartTime = bingo.uStartTime, .uEndTime = bingo.uEndTime});
  take(GameMain::dic_Event_NewYearBingoCell, list.m_NewYearBingoCellInfo);
  take(GameMain::dic_Event_NewYearBingoLine, list.m_NewYearBingoLineInfo);
  take(GameMain::dic_Event_NewYearBingoCum, list.m_NewYearBingoCumuInfo);
}

const net::Reply onList(+[](const SP_EventList& list) {
  GameMain::dic_Event.clear();
  takeCard(list);
  take(Event::NewMemberAttend, header(list.m_NewUser7));
  take(GameMain::dic_event_NewAttend, list.m_NewUser7_Reward);
  take(Event::EventAttend, header(list.m_AttendanceEvent));
  take(GameMain::list_Event_AttendanceEvent, list.m_AttendanceEvent_Reward);
  take(Event::SevenDaysAttend, header(list._SpecialAtt7DaysUserInfo));
  take(GameMain::list_Event_SevenDaysAttendanceEvent, list._SpecialAtt7DaysUserRewardItemList);
  take(Event::AccessTime, header(list.m_AccessSum));
  GameMain::list_Event_AccessTime_Reward.clear();
  for (const EventInfo_2& step : list.m_AccessSumRewardItemList)
    GameMain::list_Event_AccessTime_Reward.push_back(rowOf(step));
  take(Event::LevelUp, header(list.m_LevelUpEventData));
  take(GameMain::dic_Event_Level, list.m_LevelUpEventData_Reward);

  GameMain::list_Event_Buff.clear();
  for (const EventInfo_1& buff : list.m_TodaysBuffList)
    if (buff.uStartTime != 0) GameMain::list_Event_Buff.push_back(header(buff));
  if (!GameMain::list_Event_Buff.empty()) take(Event::TodaysBuff, GameMain::list_Event_Buff.front());

  take(Event::Exchange, header(list.m_ExchangeEvent));
  GameMain::dic_Event_Exchange.clear();
  for (const EventInfo_3& product : list.m_ExchangeProductList)
    if (product.iVar3 != 0) GameMain::dic_Event_Exchange[product.m_byEventType] = rowOf(product);
  take(Event::Draw, header(list.m_DrawEvent));
  GameMain::dic_Event_Draw.clear();
  for (size_t i = 0; i < list.m_DrawEventList.size(); ++i) GameMain::dic_Event_Draw[int(i)] = list.m_DrawEventList[i];
  take(Event::AccumulatePayment, header(list.m_AccumulatePaymentEvent));
  take(GameMain::dic_Event_AccumulatePayment, list.m_AccumulatePayment_RewardList);
  take(Event::SevenDayMission, header(list.m_SevenDayMissionInfo));
  take(GameMain::dic_Event_SevenDayMission, list.m_SevenDayMission_Reward);
  take(GameMain::dic_Event_SevenDayMissionAchieve, list.m_SevenDayMission_AchieveReward);
  takeGames(list);

  BadgeManager_New::CheckTabBadge(true);
  if (auto* screen = shown<UICon_Event>()) screen->refresh();
});
}  // namespace

// The player goes on meanwhile: what is known already shows.
void NetworkMain::GetEventList() {
  Log::log("CM_EVENT_LIST : ");
  SendPacket(CP_EventList{});
  UIManager::UILock_Hold(UILock::GetEventList);
}
