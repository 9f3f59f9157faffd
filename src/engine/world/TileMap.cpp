#include "engine/world/TileMap.h"

Cell TileGrid::at(Vec3 world) const {
  const Vec3 in = (world - origin) / cellSize;
  return {int(std::floor(finite(in.x))), int(std::floor(finite(in.z)))};
}

void TileMap::resize(Cell first, int width, int height) {
  std::vector<uint16_t> tiles(size_t(width) * height);
  for (int y = 0; y < height_; ++y)
    for (int x = 0; x < width_; ++x) {
      const int toX = first_.x + x - first.x, toY = first_.y + y - first.y;
      if (toX >= 0 && toX < width && toY >= 0 && toY < height)
        tiles[size_t(toY) * width + toX] = tiles_[size_t(y) * width_ + x];
    }
  first_ = first;
  width_ = width;
  height_ = height;
  tiles_ = std::move(tiles);
}

void TileMap::setTile(Cell cell, std::string_view name) {
  if (!width_) resize(cell, 1, 1);
  if (cell.x < first_.x || cell.y < first_.y || cell.x >= first_.x + width_ || cell.y >= first_.y + height_) {
    const Cell low{std::min(cell.x, first_.x), std::min(cell.y, first_.y)};
    const Cell high{std::max(cell.x + 1, first_.x + width_), std::max(cell.y + 1, first_.y + height_)};
    resize(low, high.x - low.x, high.y - low.y);
  }
  auto known = std::find(names_.begin(), names_.end(), name);
  if (known == names_.end()) known = names_.insert(names_.end(), std::string(name));
  tiles_[size_t(cell.y - first_.y) * width_ + cell.x - first_.x] = uint16_t(known - names_.begin());
}

const std::string& TileMap::tile(Cell cell) const {
  const int x = cell.x - first_.x, y = cell.y - first_.y;
  if (x < 0 || y < 0 || x >= width_ || y >= height_) return names_[0];
  return names_[tiles_[size_t(y) * width_ + x]];
}

void TileMap::compressBounds() {
  Cell low{INT32_MAX, INT32_MAX}, high{INT32_MIN, INT32_MIN};
  for (int y = 0; y < height_; ++y)
    for (int x = 0; x < width_; ++x)
      if (tiles_[size_t(y) * width_ + x]) {
        low = {std::min(low.x, x), std::min(low.y, y)};
        high = {std::max(high.x, x), std::max(high.y, y)};
      }
  if (high.x < low.x) return clear();
  resize({first_.x + low.x, first_.y + low.y}, high.x - low.x + 1, high.y - low.y + 1);
}
void TileMap::clear() {
  tiles_.clear();
  width_ = height_ = 0;
}

void TileMap::onCopied(const Component& original) {
  const auto& other = static_cast<const TileMap&>(original);
  grid = other.grid;
  first_ = other.first_;
  width_ = other.width_;
  height_ = other.height_;
  tiles_ = other.tiles_;
  names_ = other.names_;
}
