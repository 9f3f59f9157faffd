#pragma once
#include "net/packets/Dungeons.h"

// Dungeons that each player enters alone, once a day. A talk ends them; the reward comes on the map behind.
namespace NetworkMain {
void Daily_Dungeon_Info();
void Daily_Dungeon_Start(int DungeonIndex, int iDungeonFloor);
void Daily_Dungeon_Out();
void Daily_Dungeon_Reward();
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveDailyDungeonInfo(const SP_DAILY_DUNGEON_INFO& info);
void ReceiveDailyDungeonStart(const SP_DAILY_DUNGEON_START& reply);
void ReceiveDailyClear(const SP_DAILY_CLEAR& news);
void ReceiveDailyDungeonOut(const SP_DAILY_DUNGEON_OUT& reply);
}  // namespace NetworkProcess
