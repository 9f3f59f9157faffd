#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"

struct Cell {
  int x = 0, y = 0;
  bool operator==(const Cell&) const = default;
};

// Square cells on the ground: x runs along the world's x, y along its z.
struct TileGrid {
  float cellSize = 1;
  Vec3 origin;
  Vec3 corner(Cell cell) const { return origin + Vec3{float(cell.x) * cellSize, 0, float(cell.y) * cellSize}; }
  Vec3 center(Cell cell) const { return corner(cell) + Vec3{cellSize / 2, 0, cellSize / 2}; }
  Cell at(Vec3 world) const;
};

// Named tiles within bounds; a cell without one has the empty name.
class TileMap : public Component, public Listed<TileMap> {
 public:
  TileGrid grid;
  void setTile(Cell cell, std::string_view name);  // bounds grow as needed
  const std::string& tile(Cell cell) const;
  Cell first() const { return first_; }
  int width() const { return width_; }
  int height() const { return height_; }
  void compressBounds();  // to the cells that have a tile
  void clear();
  void onCopied(const Component& original) override;

 private:
  void resize(Cell first, int width, int height);
  Cell first_;
  int width_ = 0, height_ = 0;
  std::vector<uint16_t> tiles_;  // x runs fastest; 0: none
  std::vector<std::string> names_{""};
};
