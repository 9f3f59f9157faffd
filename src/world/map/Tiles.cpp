#include "world/map/Tiles.h"

#include "core/GameOption.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "engine/base/Random.h"
#include "core/Texts.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
bool has(const std::string& name, std::string_view part) { return name.find(part) != name.npos; }

bool huntsByItself() {  // neither a tap nor the stick leads him
  return AutoPlay::autoPlaytoggle && !PlayerControl::byTap && PlayerControl::joystick == Vec2{};
}
}  // namespace

// --- may the player go there?

bool GameMain::GetGridMapBlock(int x, int y, bool tellsWhy) {
  const std::string& name = GetCurrentBlock(x, y);
  if (name.empty()) return false;
  if (name == "Block" || has(name, "Fishing")) return true;
  if (has(name, "Safe_TILE") && player::hasSiegeBuff()) {
    if (tellsWhy) toast(tr("UI.SIEGE.ERROR.MSG.26"));
    return true;
  }
  for (const char* gate : {"CastleGate_East", "CastleGate_Inner", "CastleGate_North", "CastleGate_South"})
    if (has(name, gate)) return ground::gatesAreShut();
  return has(name, "OutWarp") && huntsByItself();
}
bool GameMain::IsTileAvailable(Cell cell) {
  return !GetGridMapBlock(cell.x, cell.y) && !FieldObjectManage::_OccupiedManage.isOccupied(cell);
}
bool GameMain::CheckTileAccessible(Cell cell) {
  return MapObject::now() && GetCurrentBlock(cell.x, cell.y) != "Block" &&
         !FieldObjectManage::_OccupiedManage.isOccupied(cell);
}

// --- what is it?

const std::string& GameMain::GetCurrentBlock(int x, int y) {
  static const std::string none;
  const MapObject* map = MapObject::now();
  return map ? map->plan().tile(x, y) : none;
}
const std::string& GameMain::GetCurrentTileType() {
  const Cell me = myTile();
  return GetCurrentBlock(me.x, me.y);
}
bool GameMain::PVPTileCheck(int x, int y) { return GetCurrentBlock(x, y) == "PVP"; }
bool GameMain::CheckOnTraningTile() { return has(GetCurrentTileType(), "TRA_TILE"); }
int GameMain::GetGridMapName(int x, int y) {
  const std::string& name = GetCurrentBlock(x, y);
  return has(name, "Fishing") ? 24 : has(name, "Farming") ? 25 : has(name, "Herb") ? 26 : CheckOnTraningTile() ? 28 : 0;
}
bool GameMain::MapType_ActionLimit() {
  const MapInfo* map = mapManage.GetMapInfo(MyMapIndex);
  return !map || (map->MapType != enum_MapType::CastleMap && map->MapType != enum_MapType::WorldBangPa &&
                  map->MapType != enum_MapType::LawnesslessDungeon);
}
int GameMain::GetMapNumber(int x, int y, int mapSize) { return mapSize > 0 ? x / mapSize * 4 + y / mapSize : 0; }

// --- tiles around a tile

std::vector<Cell> GameMain::GetAroundTile(int Range, Cell origin, bool onlyEdge, bool onlyAvailable) {
  std::vector<Cell> found;
  if (Range <= 0) return found;
  for (int x = -Range; x <= Range; ++x)
    for (int y = -Range; y <= Range; ++y) {
      if (onlyEdge && std::max(std::abs(x), std::abs(y)) < Range) continue;
      const Cell cell{origin.x + x, origin.y + y};
      if (!onlyAvailable || IsTileAvailable(cell)) found.push_back(cell);
    }
  return found;
}

// Each ring begins at its lower right corner and runs with the clock.
std::vector<Cell> GameMain::ComputeAroundTile(int Range, Cell origin, bool onlyAvailable) {
  constexpr Cell ways[] = {{-1, 0}, {0, 1}, {1, 0}, {0, -1}};
  std::vector<Cell> found;
  for (int ring = 1; ring <= Range; ++ring) {
    Cell cell{origin.x + ring, origin.y - ring};
    for (const Cell way : ways)
      for (int step = 0; step < 2 * ring; ++step) {
        if (!onlyAvailable || IsTileAvailable(cell)) found.push_back(cell);
        cell = {cell.x + way.x, cell.y + way.y};
      }
  }
  return found;
}

bool GameMain::ComputeRandomPos(Cell center, Cell skip, Cell& result) {
  std::vector<Cell> free = ComputeAroundTile(1, center, true);
  std::erase(free, skip);
  result = free.empty() ? Cell{} : free[size_t(Random::below(int(free.size())))];
  return !free.empty();
}

// --- the scene

Vec3 GameMain::CelltoWorld(Cell cell) {
  const MapObject* map = MapObject::now();
  return map ? map->_Grid.center(cell) : Vec3();
}
Cell GameMain::WorldToCell(Vec3 place) {
  const MapObject* map = MapObject::now();
  return map ? map->_Grid.at(place) : Cell();
}
bool GameMain::isInFOV(Cell cell) {
  const Cell me = myTile();
  const int width = gameOption.fieldOfViewX, height = gameOption.fieldOfViewY;
  const int x = cell.x - (me.x - width / 2 + 1), y = cell.y - (me.y - height / 2 + 1);
  return x >= 0 && x < width && y >= 0 && y < height;
}
