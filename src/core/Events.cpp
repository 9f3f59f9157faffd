#include "core/Events.h"

State<OrderedMap<enum_EventData, EventData_1>> GameMain::Dic_Event = fresh, GameMain::dic_Event = Dic_Event;
State<OrderedMap<uint32_t, EventData_1>> GameMain::Dic_EventGrowPackage = fresh,
                                         GameMain::dic_EventGrowPackage = Dic_EventGrowPackage;
State<std::vector<EventData_1>> GameMain::List_Event_DiscountSales = fresh,
                                GameMain::list_Event_DiscountSales = List_Event_DiscountSales;
State<std::vector<EventData_1>> GameMain::List_Event_Buff = fresh, GameMain::list_Event_Buff = List_Event_Buff;
State<OrderedMap<uint32_t, EventData_3>> GameMain::Dic_Event_Charge = fresh,
                                         GameMain::dic_Event_Charge = Dic_Event_Charge;
State<OrderedMap<uint32_t, EventData_3>> GameMain::Dic_Event_Mission = fresh,
                                         GameMain::dic_Event_Mission = Dic_Event_Mission;
State<std::optional<EventData_1>> GameMain::Event_BonusMileage = fresh,
                                  GameMain::event_BonusMileage = Event_BonusMileage;
State<std::optional<EventData_3>> GameMain::Event_GoalMileage = fresh, GameMain::event_GoalMileage = Event_GoalMileage;
State<int> GameMain::FirstPayment = fresh, GameMain::firstPayment = FirstPayment;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_Level = fresh, GameMain::dic_Event_Level = Dic_Event_Level;
State<OrderedMap<int, EventData_3>> GameMain::Dic_Event_Exchange = fresh,
                                    GameMain::dic_Event_Exchange = Dic_Event_Exchange;
State<OrderedMap<int, int>> GameMain::Dic_Event_Draw = fresh, GameMain::dic_Event_Draw = Dic_Event_Draw;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_AccumulatePayment = fresh,
                                    GameMain::dic_Event_AccumulatePayment = Dic_Event_AccumulatePayment;
State<int> GameMain::i32_AccumulatePayment_CheckBadge = fresh,
           GameMain::_i32_accumulatePayment_CheckBadge = i32_AccumulatePayment_CheckBadge;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_Attend = fresh, GameMain::dic_event_Attend = Dic_Event_Attend;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_Continuity = fresh,
                                    GameMain::dic_event_Continuity = Dic_Event_Continuity;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_NewAttend = fresh,
                                    GameMain::dic_event_NewAttend = Dic_Event_NewAttend;
State<OrderedMap<int, int>> GameMain::Dic_Event_AttendReward = fresh,
                            GameMain::dic_event_AttendReward = Dic_Event_AttendReward;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_AttendanceEvent = fresh,
                                    GameMain::list_Event_AttendanceEvent = Dic_Event_AttendanceEvent;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_SevenDaysAttendanceEvent = fresh,
                                    GameMain::list_Event_SevenDaysAttendanceEvent = Dic_Event_SevenDaysAttendanceEvent;
State<OrderedMap<int, EventData_3>> GameMain::Dic_Event_SevenDayMission = fresh,
                                    GameMain::dic_Event_SevenDayMission = Dic_Event_SevenDayMission;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_SevenDayMissionAchieve = fresh,
                                    GameMain::dic_Event_SevenDayMissionAchieve = Dic_Event_SevenDayMissionAchieve;
State<std::vector<EventData_2>> GameMain::List_Event_AccessTime_Reward = fresh,
                                GameMain::list_Event_AccessTime_Reward = List_Event_AccessTime_Reward;
State<EventData_1> GameMain::accesTimeEventData = fresh, GameMain::premiumSeasonPassEventData = fresh;
State<std::vector<EventData_2>> GameMain::List_Event_AccesTimeReward_New = fresh,
                                GameMain::list_Event_AccesTimeReward = List_Event_AccesTimeReward_New;
State<std::vector<EventData_2>> GameMain::List_Event_AccesTimeStackReward_New = fresh,
                                GameMain::list_Event_AccesTimeStackReward = List_Event_AccesTimeStackReward_New;
State<EventData_3> GameMain::Event_NewYearBingo = fresh, GameMain::event_NewYearBingo = Event_NewYearBingo;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_NewYearBingoCell = fresh,
                                    GameMain::dic_Event_NewYearBingoCell = Dic_Event_NewYearBingoCell;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_NewYearBingoLine = fresh,
                                    GameMain::dic_Event_NewYearBingoLine = Dic_Event_NewYearBingoLine;
State<OrderedMap<int, EventData_2>> GameMain::Dic_Event_NewYearBingoCum = fresh,
                                    GameMain::dic_Event_NewYearBingoCum = Dic_Event_NewYearBingoCum;
State<YutnoriEventData> GameMain::YutnoriEventData = fresh;
