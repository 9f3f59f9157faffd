#pragma once

// A tile of a map, as tables and warps name it.
struct TilePoint {
  int x = 0, y = 0, z = 0;
  bool operator==(const TilePoint&) const = default;
};
