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

// The running events; each list of them from the server replaces all.
namespace GameMain {
extern State<OrderedMap<enum_EventData, EventData_1>> Dic_Event, dic_Event;
extern State<OrderedMap<uint32_t, EventData_1>> Dic_EventGrowPackage, dic_EventGrowPackage;
extern State<std::vector<EventData_1>> List_Event_DiscountSales, list_Event_DiscountSales;
extern State<std::vector<EventData_1>> List_Event_Buff, list_Event_Buff;
extern State<OrderedMap<uint32_t, EventData_3>> Dic_Event_Charge, dic_Event_Charge;
extern State<OrderedMap<uint32_t, EventData_3>> Dic_Event_Mission, dic_Event_Mission;
extern State<std::optional<EventData_1>> Event_BonusMileage, event_BonusMileage;
extern State<std::optional<EventData_3>> Event_GoalMileage, event_GoalMileage;
extern State<int> FirstPayment, firstPayment;

extern State<OrderedMap<int, EventData_2>> Dic_Event_Level, dic_Event_Level;
extern State<OrderedMap<int, EventData_3>> Dic_Event_Exchange, dic_Event_Exchange;
extern State<OrderedMap<int, int>> Dic_Event_Draw, dic_Event_Draw;
extern State<OrderedMap<int, EventData_2>> Dic_Event_AccumulatePayment, dic_Event_AccumulatePayment;
extern State<int> i32_AccumulatePayment_CheckBadge, _i32_accumulatePayment_CheckBadge;

// Attendance, by day from 0.
extern State<OrderedMap<int, EventData_2>> Dic_Event_Attend, dic_event_Attend;
extern State<OrderedMap<int, EventData_2>> Dic_Event_Continuity, dic_event_Continuity;
extern State<OrderedMap<int, EventData_2>> Dic_Event_NewAttend, dic_event_NewAttend;
extern State<OrderedMap<int, int>> Dic_Event_AttendReward, dic_event_AttendReward;
extern State<OrderedMap<int, EventData_2>> Dic_Event_AttendanceEvent, list_Event_AttendanceEvent;
extern State<OrderedMap<int, EventData_2>> Dic_Event_SevenDaysAttendanceEvent, list_Event_SevenDaysAttendanceEvent;
extern State<OrderedMap<int, EventData_3>> Dic_Event_SevenDayMission, dic_Event_SevenDayMission;
extern State<OrderedMap<int, EventData_2>> Dic_Event_SevenDayMissionAchieve, dic_Event_SevenDayMissionAchieve;

// Time spent in the game.
extern State<std::vector<EventData_2>> List_Event_AccessTime_Reward, list_Event_AccessTime_Reward;
extern State<EventData_1> accesTimeEventData, premiumSeasonPassEventData;
extern State<std::vector<EventData_2>> List_Event_AccesTimeReward_New, list_Event_AccesTimeReward;
extern State<std::vector<EventData_2>> List_Event_AccesTimeStackReward_New, list_Event_AccesTimeStackReward;

extern State<EventData_3> Event_NewYearBingo, event_NewYearBingo;
extern State<OrderedMap<int, EventData_2>> Dic_Event_NewYearBingoCell, dic_Event_NewYearBingoCell;
extern State<OrderedMap<int, EventData_2>> Dic_Event_NewYearBingoLine, dic_Event_NewYearBingoLine;
extern State<OrderedMap<int, EventData_2>> Dic_Event_NewYearBingoCum, dic_Event_NewYearBingoCum;
extern State<::YutnoriEventData> YutnoriEventData;
}  // namespace GameMain
