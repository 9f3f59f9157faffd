#pragma once
#include "engine/Precompiled.h"

enum class Enum_DungeonType;
struct stAnarchyDungeonRankInfo;

// Each kind of dungeon has its own numbers from 1 on, so one is only worth something together with its kind.
struct EnteredDungeon {
  Enum_DungeonType kind{};
  int index = 0;  // 0: none is known
  int level = 0;  // its floor, or how hard it is
  int of(Enum_DungeonType wanted) const { return kind == wanted ? index : 0; }
};

// Timers and counters of dungeons and raids. Times are the server's, 0: there is none.
namespace GameMain {
extern State<bool> bCurDungeon;  // inside a dungeon that was entered from the dungeon screen
extern State<uint32_t> dungeonEndTimeStamp, dungeonEndTimeStamp_Charge;  // the latter of the time that was paid for
extern State<EnteredDungeon> enteredDungeon;                             // the last one
extern State<OrderedMap<int, uint32_t>> dic_SD_BasicRemainT_Sec, dic_SD_ChargeRemainT_Sec;  // seconds by dungeon

// The dungeon that ranks damage.
extern State<int> DPSDungeonEnterCnt, DPSDungeonCurScore, DPSDungeonState;
extern State<uint32_t> DPSDungeonEndTimeStamp, DPSDungeonQuitTimeStamp;

// Of the party's dungeon.
extern State<bool> bpartyDungeon_Clear;
extern State<int> icur_Stage_Claer_Type, curTarget_ID, curGoal_Count, maxGoal_Count;
extern State<uint32_t> uDungeon_Limit_TimeStamp, uDungeon_Resurrcetion_Time;

extern State<int> bossRaidEnterableFloor, bossRaidDungeonPlayerCount, bossRaidDungeonState;
extern State<int> bossRaidDungeonEnterCount, bossRaidDungeonEnterDefultCount;
extern State<uint32_t> bossraidEndTimeStamp, bossRaidDungeonExitTimeStamp;
extern State<bool> _bBossRaidDungeon_Clear;

// The infinity tower.
extern State<int> icurrent_Count, imax_Floor, icur_Floor;  // entries left today, its top, as far as the player is
extern State<bool> bclear_MaxFloor;
extern State<int> icur_TargetCount, imax_TargetCount;
extern State<uint32_t> utower_EndTimeStamp;

extern State<uint32_t> bangpaRaidEndTimeStamp;
extern State<int> bangpaBossValue;
extern State<uint32_t> uTrainingEndTimeStamp;
extern State<int> trainingMapIndex;

// The war between the guilds of all servers.
extern State<int> _i32WorldBangPa_Rank;
extern State<uint32_t> worldBangPaEndTimeStamp, worldBangPaChargeEndTimeStamp;

extern State<int> rankingDungeonCurRound, rankingDungeonNPCCount;
extern State<OrderedMap<int, stAnarchyDungeonRankInfo>> dic_AnarchyRanking;  // by rank

extern State<bool> _bDungeonOutAutoPlay;  // hunting was automatic when the player left
}  // namespace GameMain

namespace NetworkMain {
extern State<bool> bDungeonReady;  // the player has said that his party may start
}
