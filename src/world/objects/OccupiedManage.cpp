#include "world/objects/OccupiedManage.h"

#include "engine/base/Log.h"

namespace {
template <class Use>
void footprint(Cell tile, int size, Use use) {
  for (int i = -size; i <= size; ++i)
    for (int j = -size; j <= size; ++j) use(Cell{tile.x + i, tile.y + j});
}
}  // namespace

void OccupiedManage::AddOccupiedBlocks(FieldId unique, Cell tile, int appearType, int size) {
  footprint(tile, std::max(size, 0), [&](Cell one) {
    if (!add(one) && appearType != 7) Log::error("tile is occupied already! : {} {} {}", unique, one.x, one.y);
  });
}
void OccupiedManage::RemoveOccupiedBlocks(FieldId unique, Cell tile, int size) {
  footprint(tile, std::max(size, 0), [&](Cell one) {
    if (_OccupiedTile.erase(key(one)) == 0) Log::error("not occupied tile removing ! : {} {} {}", unique, one.x, one.y);
  });
}
