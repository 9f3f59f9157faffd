#pragma once
#include <vector>

#include "engine/base/Listeners.h"
#include "engine/base/NamedEnum.h"

// To another place of the world, most often a row of the warp table. The server carries it out; the journey itself
// arrives as a new map.
NAMED_ENUM(enum_TryWarpBit, int, IsDead = 0, NoneWarpIndex_TextNotFilled = 1, NoneWarpIndex = 2,
           CanNotWarpPlaceHere_ByQuest_OnMapInfo = 3, GwangSal = 4, OnTraning = 5, OnDungeon = 6, OnTutorial = 7,
           OnMapLoad = 8, SiegeField = 10)

namespace GameMain {
// Why not? One bit for each reason, but for the excepted ones; 0: he may. Index -1 is a place that the table lacks.
int TryWarp(int WarpIndex, const std::vector<enum_TryWarpBit>& except = {});
int TryWarp_ExceptionQuestWarpCheck(std::vector<enum_TryWarpBit> except);
void TryWarpErrorMsg(int refusal);

extern Listeners<> warped;  // the server has let the player go: what was begun here is over
}  // namespace GameMain

namespace NetworkMain {
bool mayWarpNow();  // neither held, in a dungeon nor on the way already; says so
void UIWarp(int warpIndex);
}  // namespace NetworkMain

// Asks for the cost, and warps.
void askForWarp(int index);
void offerWarp(int index);  // only where nothing speaks against it; says what does
