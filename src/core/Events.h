#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

NAMED_ENUM(enum_EventData, int, LoginCheck = 0, NewMemberAttend = 1, EventAttend = 2, SevenDaysAttend = 3,
           AccessTime = 4, LevelUp = 5, Exchange = 6, Draw = 7, TodaysBuff = 8, FirstPayment = 9, SevenDayMission = 10,
           NewYearBingo = 11, AccumulatePayment = 12, PremiumSeasonPass = 13, Yutnori = 14, Max = 15)

// A running event.
struct EventData_1 {
  uint32_t uEUnique = 0, uStartTime = 0, uEndTime = 0;
  uint8_t m_byType = 0;
  uint32_t dwProgressInfo = 0, dwRewardInfo = 0;  // a bit for each step
  int iVar1 = 0, iVar2 = 0;
  bool bVar3 = false;
};
// One of its rewards.
struct EventData_2 {
  uint32_t uEUnique = 0;
  int m_byType = 0, iVar1 = 0, iVar2 = 0, iVar3 = 0;
  bool bVar4 = false, bReward = false;
};
// One of its missions or goods.
struct EventData_3 {
  uint32_t uEUnique = 0, uStartTime = 0, uEndTime = 0;
  uint8_t m_byEventType = 0;
  int iVar1 = 0, iVar2 = 0, iVar3 = 0, iVar4 = 0;
  bool bVar5 = false;
  uint8_t m_byRewardType = 0;
  int iRewardVar1 = 0, iRewardVar2 = 0;
  bool bBoundType = false, bReward = false;
};
// The board game.
struct YutnoriEventData {
  int _i32Eunique = 0;
  uint32_t _ui32StartTime = 0, _ui32EndTime = 0;
  int _i32Progress = 0, _i32SelectReward = 0, _i32Completed = 0, _i32BasicChallenge = 0, _i32AddChallenge = 0;
};

// The running events; each list of them from the server replaces all. Rows are kept by their place in it, from 0, those
// that nothing stands in too.
namespace GameMain {
extern State<OrderedMap<enum_EventData, EventData_1>> dic_Event;

// Attendance. A card gives its rewards by itself; the first 28 are for single days, the next four for days on end, the
// last one for what a month has more.
extern State<OrderedMap<int, EventData_2>> dic_event_Attend;
extern State<OrderedMap<int, int>> dic_event_AttendReward;  // by the day, from 1: has its stamp been seen?
extern State<OrderedMap<int, EventData_2>> dic_event_NewAttend, list_Event_AttendanceEvent,
    list_Event_SevenDaysAttendanceEvent;

extern State<std::vector<EventData_2>> list_Event_AccessTime_Reward;  // for the time spent in the game
extern State<OrderedMap<int, EventData_2>> dic_Event_Level;
extern State<std::vector<EventData_1>> list_Event_Buff;
extern State<OrderedMap<int, EventData_3>> dic_Event_Exchange;  // by the kind of the goods
extern State<OrderedMap<int, int>> dic_Event_Draw;
extern State<OrderedMap<int, EventData_2>> dic_Event_AccumulatePayment;
extern State<int> _i32_accumulatePayment_CheckBadge;  // 2: there is something to take
extern State<OrderedMap<int, EventData_3>> dic_Event_SevenDayMission;
extern State<OrderedMap<int, EventData_2>> dic_Event_SevenDayMissionAchieve;
extern State<EventData_3> event_NewYearBingo;
extern State<OrderedMap<int, EventData_2>> dic_Event_NewYearBingoCell, dic_Event_NewYearBingoLine,
    dic_Event_NewYearBingoCum;
extern State<::YutnoriEventData> YutnoriEventData;

// Sales of an older event screen; nothing fills them.
extern State<OrderedMap<uint32_t, EventData_1>> dic_EventGrowPackage;
}  // namespace GameMain
