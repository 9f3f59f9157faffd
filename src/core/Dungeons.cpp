#include "core/Dungeons.h"

#include "net/packets/Dungeons.h"

State<bool> GameMain::bCurDungeon = fresh;
State<uint32_t> GameMain::dungeonEndTimeStamp = fresh, GameMain::dungeonEndTimeStamp_Charge = fresh;
State<EnteredDungeon> GameMain::enteredDungeon = fresh;
State<OrderedMap<int, uint32_t>> GameMain::dic_SD_BasicRemainT_Sec = fresh, GameMain::dic_SD_ChargeRemainT_Sec = fresh;
State<int> GameMain::DPSDungeonEnterCnt = fresh, GameMain::DPSDungeonCurScore = fresh,
           GameMain::DPSDungeonState = fresh;
State<uint32_t> GameMain::DPSDungeonEndTimeStamp = fresh, GameMain::DPSDungeonQuitTimeStamp = fresh;
State<bool> GameMain::bpartyDungeon_Clear = fresh;
State<int> GameMain::icur_Stage_Claer_Type = fresh, GameMain::curTarget_ID = fresh, GameMain::curGoal_Count = fresh,
           GameMain::maxGoal_Count = fresh;
State<uint32_t> GameMain::uDungeon_Limit_TimeStamp = fresh, GameMain::uDungeon_Resurrcetion_Time = fresh;
State<int> GameMain::bossRaidEnterableFloor = fresh, GameMain::bossRaidDungeonPlayerCount = fresh,
           GameMain::bossRaidDungeonState = fresh;
State<int> GameMain::bossRaidDungeonEnterCount = fresh, GameMain::bossRaidDungeonEnterDefultCount = fresh;
State<uint32_t> GameMain::bossraidEndTimeStamp = fresh, GameMain::bossRaidDungeonExitTimeStamp = fresh;
State<bool> GameMain::_bBossRaidDungeon_Clear = fresh;
State<int> GameMain::icurrent_Count = fresh, GameMain::imax_Floor = fresh, GameMain::icur_Floor = fresh;
State<bool> GameMain::bclear_MaxFloor = fresh;
State<int> GameMain::icur_TargetCount = fresh, GameMain::imax_TargetCount = fresh;
State<uint32_t> GameMain::utower_EndTimeStamp = fresh;
State<uint32_t> GameMain::bangpaRaidEndTimeStamp = fresh;
State<int> GameMain::bangpaBossValue = fresh;
State<uint32_t> GameMain::uTrainingEndTimeStamp = fresh;
State<int> GameMain::trainingMapIndex = fresh;
State<int> GameMain::_i32WorldBangPa_Rank = fresh;
State<uint32_t> GameMain::worldBangPaEndTimeStamp = fresh, GameMain::worldBangPaChargeEndTimeStamp = fresh;
State<int> GameMain::rankingDungeonCurRound = fresh, GameMain::rankingDungeonNPCCount = fresh;
State<OrderedMap<int, stAnarchyDungeonRankInfo>> GameMain::dic_AnarchyRanking = fresh;
State<bool> GameMain::_bDungeonOutAutoPlay = fresh;
State<bool> NetworkMain::bDungeonReady = fresh;
