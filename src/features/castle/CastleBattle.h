#pragma once
#include "net/packets/Castles.h"

// The battle for a castle, from inside. Times are the server's.
namespace GameMain {
extern State<int> iNowCastleIndex;  // whose battle the player is in; 0: none
extern State<bool> _bCastlePKOff;   // he left it fighting others, and stops on the next map
}  // namespace GameMain
namespace NetworkProcess {
extern State<std::array<int, 4>> _iTopHp;  // of the towers, in hundredths of a per cent
extern State<uint32_t> _uCastleWarpDelayTime,
    _uOriginCastleWarpDelayTime;                // no way to a tower before; how long it lasts
extern State<uint32_t> _uCastleTopDestroyTime;  // until then the main tower lies in ruins
}  // namespace NetworkProcess

enum class BattleWay : int { Enter = 0, Tower = 1, Leave = 2 };
namespace NetworkMain {
void SendCastleBattleMap(int castle, BattleWay way, int warp = 0);
}
namespace castle {
void layDownArms();  // on the next map
}
