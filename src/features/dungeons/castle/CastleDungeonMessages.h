#pragma once
#include "core/Dungeons.h"
#include "data/castle/TextData_CastleDungeonInfo.h"
#include "engine/base/Listeners.h"
#include "net/packets/Castles.h"

// Dungeons of a guild's castle: its master opens one for a while, then the members go in.
namespace GameMain {
extern State<OrderedMap<int, CastleDungeonData>> Dic_CastleDungeonTime;  // by dungeon
}

namespace NetworkMain {
void SendCastleDungeonInfo(int iDungeonIndex);  // of this one and all behind it in the table
void SendCastleDungeonStart(int iDungeonIndex);
void SendCastleDungeonEnter(int iDungeonIndex, int iDungeonFloor, int iType);  // 0: in, 1: out
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveCastleDungeonInfo(const SP_MUNPA_CASTLE_RAID_DUNGEON_INFO& info);
void ReceiveCastleDungeonStart(const SP_MUNPA_CASTLE_RAID_DUNGEON_START& reply);
void ReceiveCastleDungeonEnter(const SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& reply);
void ReceiveCastleDungeonTime(const SP_MUNPA_CASTLERAID_DUNGEON_TIME& news);
}  // namespace NetworkProcess

namespace dungeons {
extern Listeners<> castleDungeonsChanged;  // the last of them has come, one was opened, or its time has changed
}
