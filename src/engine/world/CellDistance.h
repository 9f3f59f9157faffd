#pragma once
#include <algorithm>
#include <cstdlib>

#include "engine/world/TileMap.h"

// In steps, diagonal ones too.
inline int distance(Cell a, Cell b) { return std::max(std::abs(a.x - b.x), std::abs(a.y - b.y)); }
