#pragma once
#include "net/packets/Dungeons.h"

// The dungeons of the dungeon screen: each is entered with a floor, lasts for the time that is left of it, and is left
// again. Boss raids and the dungeon that counts damage tell how they go.
namespace NetworkMain {
void GetDungeonInfo();  // how much time and how many entries are left
void DungeonStart(int did, int floor);
void DungeonOut();
void BossRaidInfo();
void BossRaid_Enter(int index, int stair);
void BossRaid_Exit();
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveDungeonInfo(const SP_Dungeon_Info& info);
void ReceiveDungeonStart(const SP_Dungeon_Start& reply);
void ReceiveDungeonProc(const SP_Dungeon_Proc& news);
void ReciveBossRaidInfo(const SP_BOSS_RAID_INFO& info);
void ReciveEnterBossRaid(const SP_ENTER_BOSS_RAID& reply);
void ReciveExitBossRaid(const SP_EXIT_BOSS_RAID& reply);
void ReciveBossRaidProcess(const SP_BOSS_RAID_PROCESS& news);
void ReceiveBossRaidClear(const SP_BOSS_RAID_CLEAR& result);
void ReceiveDPSDungeonProcess(const SP_DPS_DUNGEON_PROCESS& news);
void ReceiveDPSDungeonResult(const SP_DPS_DUNGEON_RESULT& result);
void ReceiveCooperDungeon(const SP_COOP_DUNGEON_SCORE& score);
void ReceiveAnarchyDungeonScore(const SP_ANARCHY_SCORE& score);
void ReceiveAnarchyRanking(const SP_ANARCHY_RANKING& ranking);
}  // namespace NetworkProcess

// How it goes in the dungeon that the player is in, as the server said last; it may say so before the map stands.
namespace dungeons {
struct RaidRank {
  int rank = 0;
  std::string name;  // empty: nobody
  float share = 0;   // of all damage, per cent
};
extern State<std::array<RaidRank, 4>> raidRanks;  // the player's own, then the first three
extern State<SP_COOP_DUNGEON_SCORE> cooperation;
extern State<SP_ANARCHY_SCORE> lawlessScore;
extern State<int> guildRaidStage;  // 1 before, 2 while, 3 after it
}  // namespace dungeons
