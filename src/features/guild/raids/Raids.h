#pragma once
#include "features/guild/GuildMessages.h"

NAMED_ENUM(RaidProcess_Type, int, Summon = 1, Join = 2, Exit = 3, Summon_Check = 4)

// Bosses that a guild calls, and the dungeons behind them.
namespace guild {
extern State<SP_MUNPA_RAID_DUNGEON_INFO> raidDungeon;  // as it was last told
extern State<SP_MUNPA_RAID_RANK_INFO> raidRanking;
}  // namespace guild

namespace NetworkMain {
void BangPa_BossInfo_Request(int raid, int diff);
void BangPa_BossProcess_Request(int boss, int type);  // of the older raids, which have no levels
void MunpaRaidEntry(int raid, int diff, int type);
void GetMunpaDungeon(int raid);  // the one behind this raid
void MunpaDungeonOpen(int dungeon);
void MunpaDungeonEnter(int dungeon);
void GetMunpaRanking(int raid);
}  // namespace NetworkMain
