#pragma once
#include "engine/world/TileMap.h"

class WorldView;

namespace devtools {
void markTile(const WorldView& view, Cell tile, Color color);  // on the ground
}
