#pragma once

// A tile of a map.
struct TilePos {
  int x = 0, y = 0;
  bool operator==(const TilePos&) const = default;
};
