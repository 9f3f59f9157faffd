#include "core/Events.h"

State<OrderedMap<enum_EventData, EventData_1>> GameMain::dic_Event = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_event_Attend = fresh;
State<OrderedMap<int, int>> GameMain::dic_event_AttendReward = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_event_NewAttend = fresh;
State<OrderedMap<int, EventData_2>> GameMain::list_Event_AttendanceEvent = fresh;
State<OrderedMap<int, EventData_2>> GameMain::list_Event_SevenDaysAttendanceEvent = fresh;
State<std::vector<EventData_2>> GameMain::list_Event_AccessTime_Reward = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_Event_Level = fresh;
State<std::vector<EventData_1>> GameMain::list_Event_Buff = fresh;
State<OrderedMap<int, EventData_3>> GameMain::dic_Event_Exchange = fresh;
State<OrderedMap<int, int>> GameMain::dic_Event_Draw = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_Event_AccumulatePayment = fresh;
State<int> GameMain::_i32_accumulatePayment_CheckBadge = fresh;
State<OrderedMap<int, EventData_3>> GameMain::dic_Event_SevenDayMission = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_Event_SevenDayMissionAchieve = fresh;
State<EventData_3> GameMain::event_NewYearBingo = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_Event_NewYearBingoCell = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_Event_NewYearBingoLine = fresh;
State<OrderedMap<int, EventData_2>> GameMain::dic_Event_NewYearBingoCum = fresh;
State<::YutnoriEventData> GameMain::YutnoriEventData = fresh;
State<OrderedMap<uint32_t, EventData_1>> GameMain::dic_EventGrowPackage = fresh;
