#include "core/Dungeons.h"

#include "net/packets/Dungeons.h"

State<bool> GameMain::bCurDungeon = fresh;
State<uint32_t> GameMain::uDungeonEndTimeStamp = fresh, GameMain::dungeonEndTimeStamp = uDungeonEndTimeStamp;
State<uint32_t> GameMain::uDungeonEndTimeStamp_Charge = fresh,
                GameMain::dungeonEndTimeStamp_Charge = uDungeonEndTimeStamp_Charge;
State<int> GameMain::uDungeonCurID = fresh, GameMain::dungeonCurID = uDungeonCurID, GameMain::uDungeonCurFloor = fresh,
           GameMain::dungeonCurFloor = uDungeonCurFloor;
State<int> GameMain::uDungeonCurLV = fresh, GameMain::dungeonCurLv = uDungeonCurLV;
State<OrderedMap<int, uint32_t>> GameMain::Dic_SD_BasicRemainT_Sec = fresh,
                                 GameMain::dic_SD_BasicRemainT_Sec = Dic_SD_BasicRemainT_Sec;
State<OrderedMap<int, uint32_t>> GameMain::Dic_SD_ChargeRemainT_Sec = fresh,
                                 GameMain::dic_SD_ChargeRemainT_Sec = Dic_SD_ChargeRemainT_Sec;
State<int> GameMain::uDPSDungeonRemainEnterCount = fresh;
State<int> GameMain::uDPSDungeonSocre = fresh, GameMain::uDPSDungeonState = fresh,
           GameMain::DPSDungeonState = uDPSDungeonState;
State<uint32_t> GameMain::uDPSDungeonQuitTimeStamp = fresh,
                GameMain::DPSDungeonQuitTimeStamp = uDPSDungeonQuitTimeStamp;
State<uint32_t> GameMain::uDPSDungeonEndTimeStamp = fresh, GameMain::DPSDungeonEndTimeStamp = uDPSDungeonEndTimeStamp;
State<bool> GameMain::bPartyDungeon_Clear = fresh, GameMain::bpartyDungeon_Clear = bPartyDungeon_Clear;
State<int> GameMain::iCur_Stage_Clear_Type = fresh, GameMain::icur_Stage_Claer_Type = iCur_Stage_Clear_Type;
State<int> GameMain::iCurTarget_ID = fresh, GameMain::curTarget_ID = iCurTarget_ID, GameMain::iCurGoal_Count = fresh,
           GameMain::curGoal_Count = iCurGoal_Count, GameMain::iMaxGoal_Count = fresh,
           GameMain::maxGoal_Count = iMaxGoal_Count;
State<uint32_t> GameMain::uDungeon_LimitTimeStamp = fresh, GameMain::uDungeon_Limit_TimeStamp = uDungeon_LimitTimeStamp;
State<uint32_t> GameMain::uDungeon_Resurrection_Time = fresh,
                GameMain::uDungeon_Resurrcetion_Time = uDungeon_Resurrection_Time;
State<int> GameMain::iBossRaidEnterableFloor = fresh, GameMain::bossRaidEnterableFloor = iBossRaidEnterableFloor;
State<int> GameMain::uBossRaidPlayerCount = fresh, GameMain::bossRaidPlayerCount = uBossRaidPlayerCount,
           GameMain::uBossRaidDungeonState = fresh, GameMain::bossRaidDungeonState = uBossRaidDungeonState;
State<int> GameMain::uBossRaidEnterCount = fresh, GameMain::bossRaidEnterCount = uBossRaidEnterCount,
           GameMain::uBossRaidDefaultEnterCount = fresh,
           GameMain::bossRaidDefaultEnterCount = uBossRaidDefaultEnterCount;
State<uint32_t> GameMain::uBossRaidEndTimeStamp = fresh, GameMain::bossraidEndTimeStamp = uBossRaidEndTimeStamp;
State<uint32_t> GameMain::uBossRaidDungeonExitTimeStamp = fresh,
                GameMain::bossRaidDungeonExitTimeStamp = uBossRaidDungeonExitTimeStamp;
State<bool> GameMain::bBossRaidDungeon_Clear = fresh, GameMain::_bBossRaidDungeon_Clear = bBossRaidDungeon_Clear;
State<int> GameMain::iCurrent_Count = fresh, GameMain::icurrent_Count = iCurrent_Count, GameMain::iMax_Floor = fresh,
           GameMain::imax_Floor = iMax_Floor, GameMain::iCur_Floor = fresh, GameMain::icur_Floor = iCur_Floor;
State<bool> GameMain::bClear_MaxFloor = fresh, GameMain::bclear_MaxFloor = bClear_MaxFloor;
State<int> GameMain::iCur_TargetCount = fresh, GameMain::icur_TargetCount = iCur_TargetCount,
           GameMain::iMax_TargetCount = fresh, GameMain::imax_TargetCount = iMax_TargetCount;
State<uint32_t> GameMain::uTower_EndTimeStamp = fresh, GameMain::utower_EndTimeStamp = uTower_EndTimeStamp;
State<uint32_t> GameMain::uBangpaRaidEndTimeStamp = fresh, GameMain::bangpaRaidEndTimeStamp = uBangpaRaidEndTimeStamp;
State<int> GameMain::i32BangpaBossValue = fresh, GameMain::bangpaBossValue = i32BangpaBossValue;
State<uint32_t> GameMain::uTrainingEndTimeStamp = fresh;
State<int> GameMain::iTraingMapIndex = fresh, GameMain::trainingMapIndex = iTraingMapIndex;
State<int> GameMain::i32WorldBangPa_Rank = fresh, GameMain::_i32WorldBangPa_Rank = i32WorldBangPa_Rank;
State<uint32_t> GameMain::uWorldBangPaEndTimeStamp = fresh,
                GameMain::worldBangPaEndTimeStamp = uWorldBangPaEndTimeStamp;
State<uint32_t> GameMain::uWorldBangPaChargeEndTimeStamp = fresh,
                GameMain::worldBangPaChargeEndTimeStamp = uWorldBangPaChargeEndTimeStamp;
State<int> GameMain::uRankingDungeonCurRound = fresh, GameMain::rankingDungeonCurRound = uRankingDungeonCurRound,
           GameMain::uRankingDungeonNPCCount = fresh, GameMain::rankingDungeonNPCCount = uRankingDungeonNPCCount;
State<OrderedMap<int, stAnarchyDungeonRankInfo>> GameMain::Dic_AnarchyRanking = fresh,
                                                 GameMain::dic_AnarchyRanking = Dic_AnarchyRanking;
State<bool> GameMain::_bDungeonOutAutoPlay = fresh;

State<bool> NetworkMain::bDungeonReady = fresh;
