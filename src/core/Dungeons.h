#pragma once
#include "engine/Precompiled.h"

struct stAnarchyDungeonRankInfo;

// Timers and counters of dungeons and raids. Times are the server's.
namespace GameMain {
extern State<bool> bCurDungeon;  // inside a dungeon that has a time limit
extern State<uint32_t> uDungeonEndTimeStamp, dungeonEndTimeStamp;
extern State<uint32_t> uDungeonEndTimeStamp_Charge, dungeonEndTimeStamp_Charge;  // of the time that was paid for
extern State<int> uDungeonCurID, dungeonCurID, uDungeonCurFloor, dungeonCurFloor;
extern State<int> uDungeonCurLV, dungeonCurLv;  // of the guild raid
extern State<OrderedMap<int, uint32_t>> Dic_SD_BasicRemainT_Sec, dic_SD_BasicRemainT_Sec;
extern State<OrderedMap<int, uint32_t>> Dic_SD_ChargeRemainT_Sec, dic_SD_ChargeRemainT_Sec;

// The dungeon that ranks damage.
extern State<int> uDPSDungeonRemainEnterCount;
extern State<int> uDPSDungeonSocre, uDPSDungeonState, DPSDungeonState;
extern State<uint32_t> uDPSDungeonQuitTimeStamp, DPSDungeonQuitTimeStamp;
extern State<uint32_t> uDPSDungeonEndTimeStamp, DPSDungeonEndTimeStamp;

extern State<bool> bPartyDungeon_Clear, bpartyDungeon_Clear;
extern State<int> iCur_Stage_Clear_Type, icur_Stage_Claer_Type;
extern State<int> iCurTarget_ID, curTarget_ID, iCurGoal_Count, curGoal_Count, iMaxGoal_Count, maxGoal_Count;
extern State<uint32_t> uDungeon_LimitTimeStamp, uDungeon_Limit_TimeStamp;
extern State<uint32_t> uDungeon_Resurrection_Time, uDungeon_Resurrcetion_Time;

extern State<int> iBossRaidEnterableFloor, bossRaidEnterableFloor;
extern State<int> uBossRaidPlayerCount, bossRaidPlayerCount, uBossRaidDungeonState, bossRaidDungeonState;
extern State<int> uBossRaidEnterCount, bossRaidEnterCount, uBossRaidDefaultEnterCount, bossRaidDefaultEnterCount;
extern State<uint32_t> uBossRaidEndTimeStamp, bossraidEndTimeStamp;
extern State<uint32_t> uBossRaidDungeonExitTimeStamp, bossRaidDungeonExitTimeStamp;
extern State<bool> bBossRaidDungeon_Clear, _bBossRaidDungeon_Clear;

// The infinity tower.
extern State<int> iCurrent_Count, icurrent_Count, iMax_Floor, imax_Floor, iCur_Floor, icur_Floor;
extern State<bool> bClear_MaxFloor, bclear_MaxFloor;
extern State<int> iCur_TargetCount, icur_TargetCount, iMax_TargetCount, imax_TargetCount;
extern State<uint32_t> uTower_EndTimeStamp, utower_EndTimeStamp;

extern State<uint32_t> uBangpaRaidEndTimeStamp, bangpaRaidEndTimeStamp;
extern State<int> i32BangpaBossValue, bangpaBossValue;
extern State<uint32_t> uTrainingEndTimeStamp;
extern State<int> iTraingMapIndex, trainingMapIndex;

// The war between the guilds of all servers.
extern State<int> i32WorldBangPa_Rank, _i32WorldBangPa_Rank;
extern State<uint32_t> uWorldBangPaEndTimeStamp, worldBangPaEndTimeStamp;
extern State<uint32_t> uWorldBangPaChargeEndTimeStamp, worldBangPaChargeEndTimeStamp;

extern State<int> uRankingDungeonCurRound, rankingDungeonCurRound, uRankingDungeonNPCCount, rankingDungeonNPCCount;
extern State<OrderedMap<int, stAnarchyDungeonRankInfo>> Dic_AnarchyRanking, dic_AnarchyRanking;

extern State<bool> _bDungeonOutAutoPlay;  // hunting was automatic when the player left
}  // namespace GameMain

namespace NetworkMain {
extern State<bool> bDungeonReady;  // the player has said that his party may start
}
