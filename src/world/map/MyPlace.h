#pragma once
#include "engine/base/Listeners.h"
#include "engine/world/TileMap.h"

struct InnerMapInfo;

// Where on the map the player is. Each part of a map has its own name, music and rules.
namespace GameMain {
Cell myTile();
const InnerMapInfo* myMapPart();    // none: no such part
extern Listeners<> mapPartChanged;  // he has come into another one, or onto another map
void cameTo(Cell tile);
}  // namespace GameMain
