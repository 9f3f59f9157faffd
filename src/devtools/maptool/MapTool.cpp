#include "devtools/maptool/MapTool.h"

#include "core/PlayerState.h"
#include "devtools/TileMarks.h"
#include "devtools/maptool/ToolInput.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"
#include "world/objects/Clickable.h"

TOOL("Tool_Map", "지도 걷기", Maps) {
  SceneObject& canvas = devtools::stage();
  auto& world = ToolTouchUIContainer::over(canvas);
  auto& tool = devtools::panel<MapToolManager>(canvas);
  world.tapped = [&tool](Vec2 pixels) { tool.tapped(pixels); };
  devtools::panel<ToolStick>(canvas).DragReceive = [&tool](Vec2 Drag) { tool._ToolControl._StickDrag = Drag; };
}

// --- the control

bool MapToolControl::InputProcess(MapToolPlayer& player) {
  const Cell here = player.CurrentTilePos();
  if (_StickDrag.length() > 1e-5f) {
    ClearAllAction();
    const auto sign = [](float value) { return (value > 0) - (value < 0); };
    const int right = sign(_StickDrag.x), up = sign(_StickDrag.y);  // of the screen, which looks aslant at the tiles
    const int x = std::clamp(up + right, -1, 1), y = std::clamp(up - right, -1, 1);
    if (!MapToolManager::CheckTileAccessible(here, x, y)) return false;
    player.PlayerMove({here.x + x, here.y + y});
    return true;
  }
  if (_FinalDest == Cell{}) return false;
  const std::optional<Cell> next = _Astar.GetNextToolNode(here);
  if (next)
    player.PlayerMove(*next);
  else
    ClearAllAction();
  return next.has_value();
}
void MapToolControl::StartAstar(const MapToolPlayer& player, Cell Position) {
  _FinalDest = Position;
  _Astar.FindPath(player.CurrentTilePos(), Position, 0);
}
void MapToolControl::ClearAllAction() {
  _FinalDest = {};
  _Astar.ClearPath();
}

// --- the scene

bool MapToolManager::CheckTileAccessible(Cell Pos) {
  const MapObject* map = MapObject::now();
  return map && map->plan().tile(Pos.x, Pos.y) != "Block";
}
bool MapToolManager::CheckTileAccessible(Cell Pos, int x, int y) {
  const bool aslant = x != 0 && y != 0;
  return (!aslant || (CheckTileAccessible({Pos.x + x, Pos.y}) && CheckTileAccessible({Pos.x, Pos.y + y}))) &&
         CheckTileAccessible({Pos.x + x, Pos.y + y});
}

void MapToolManager::onStarted() {
  _MyPC = SceneObject::create("MapToolPlayer").add<MapToolPlayer>();
  _MyPC->mayStand = [](Cell tile) { return CheckTileAccessible(tile); };
  _MyPC->InputProcess = [this] { return _ToolControl.InputProcess(*_MyPC); };
  _ToolControl._Astar.CheckTileAccessible = [](Cell from, int x, int y) { return CheckTileAccessible(from, x, y); };
  for (int i = 0; i < 4; ++i) spots_.push_back(SceneObject::create("NPC spot").add<ModelSocket>());
  _MyPC->Initialize(_ModelSetter->figure());
  _ModelSetter->changed = [this] { _MyPC->Initialize(_ModelSetter->figure()); };
  begin();
}
void MapToolManager::begin() {  // in the middle, or as near to it as one can stand
  const int size = MapObject::now()->plan().size, middle = size > 0 ? size / 2 : 20;
  Cell at{middle, middle};
  for (int away = 1; !CheckTileAccessible(at) && away < size; ++away)
    if (const auto ring = GameMain::GetAroundTile(away, {middle, middle}, true, true); !ring.empty()) at = ring[0];
  _ToolControl.ClearAllAction();
  _ToolControl._Astar.size = size;
  _MyPC->SetPosisiton(at);
  for (size_t i = 0; i < spots_.size(); ++i)
    spots_[i]->object().setPosition(
        Clickable::ComputePosition(GameMain::CelltoWorld({at.x + int(i % 2) * 6 - 3, at.y + int(i / 2) * 6 - 3})));
  GameMain::followWithCamera(&_MyPC->object());
}
void MapToolManager::onFrame() {
  const Cell here = _MyPC->CurrentTilePos();
  Text_Tile =
      fmt::format("{}: {}, {} {}", GameMain::MyMapIndex, here.x, here.y, MapObject::now()->plan().tile(here.x, here.y));
  _MyPC->_MoveAnimationSpeed = _ModelSetter->moveSpeed();
  if (_MyPC->IsMove()) _ToolControl.InputProcess(*_MyPC);
}

void MapToolManager::tapped(Vec2 pixels) {
  const auto cell = devtools::tileUnder(pixels);
  if (!cell) return;
  Log::log("Touch Tile - ({}, {}, 0)", cell->x, cell->y);
  if (CheckTileAccessible(*cell)) _ToolControl.StartAstar(*_MyPC, *cell);
}

void MapToolManager::ClickMap() {
  devtools::showMap(++map_);
  begin();
}
void MapToolManager::ClickHorseButton() {
  if (_ModelSetter->figure().type == MODEL_TYPE::PC) _MyPC->ToolRide();
}
void MapToolManager::ClickNPCSpawnButton() {
  const std::vector<devtools::Figure> people = devtools::figures(MODEL_TYPE::NPC);
  if (people.empty()) return;
  const std::string& model = people[npc_++ % people.size()].name;
  for (const Ref<ModelSocket>& spot : spots_) spot->SetModel(MODEL_TYPE::NPC, model, true);
}
