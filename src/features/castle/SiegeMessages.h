#pragma once
#include "net/packets/Castles.h"

// Who carries the blessing of a sacred beast, and where he was seen last.
struct SinmulBuff_Char {
  std::string name;  // empty: nobody
  int MapID = 0, PosX = 0, PosY = 0;
};
namespace GameMain {
extern State<OrderedMap<int, SinmulBuff_Char>> dic_SinmulBuff;  // by beast, 0 to 3
extern State<OrderedMap<int, bool>> dic_SinmulBuff_OnOff;       // the arrow leads to him
}  // namespace GameMain

namespace castle {
extern State<SP_CASTLE_WORLDMAPINFO> battlefield;  // as it was told last
extern State<uint32_t> warpFreeAt;                 // when the player may warp there again
}  // namespace castle

// What happens on a castle's field.
namespace NetworkProcess {
void Siege_BroadCast();  // from now on who stands outside the castle is prey
void CastleTeamCheck();  // everybody's name shows his side
}  // namespace NetworkProcess
namespace NetworkMain {
void Request_CastleWorldMapInfo();
void Request_CastleWorldMapInfo_Pos(int beast);  // where is the one who carries its blessing?
void Request_Castle_Enter();                     // the guild's castle, in peace
void Request_CastleBossInfo();                   // who waits there
}  // namespace NetworkMain
