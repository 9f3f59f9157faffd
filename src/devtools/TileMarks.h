#pragma once
#include "engine/world/TileMap.h"

class WorldView;

namespace devtools {
void markTile(const WorldView& view, Cell tile, Color color);  // on the ground
std::optional<Cell> tileUnder(Vec2 pixels);                    // none: the camera sees no ground there
}  // namespace devtools
