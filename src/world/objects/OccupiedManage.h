#pragma once
#include <cstdint>
#include <unordered_set>

#include "engine/world/TileMap.h"
#include "net/Unique.h"

// The tiles on which somebody stands: nobody else can walk there.
class OccupiedManage {
 public:
  void AddOccupiedBlocks(FieldId unique, Cell tile, int appearType, int size);
  void RemoveOccupiedBlocks(FieldId unique, Cell tile, int size);
  bool isOccupied(Cell tile) const { return _OccupiedTile.count(key(tile)) != 0; }
  void clear() { _OccupiedTile.clear(); }
  bool add(Cell tile) { return _OccupiedTile.insert(key(tile)).second; }  // false: it was taken

 private:
  static uint64_t key(Cell tile) { return uint64_t(uint32_t(tile.x)) << 32 | uint32_t(tile.y); }
  std::unordered_set<uint64_t> _OccupiedTile;
};
