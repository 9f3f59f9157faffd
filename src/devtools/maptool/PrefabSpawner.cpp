#include "devtools/maptool/PrefabSpawner.h"

#include "core/PlayerState.h"
#include "data/npcs/TextData_NPCPosInfo.h"
#include "devtools/TileMarks.h"
#include "devtools/maptool/ToolInput.h"
#include "devtools/scenes/Stage.h"
#include "engine/base/Random.h"
#include "startup/definitions/MapManage.h"
#include "world/map/MapObject.h"
#include "world/map/Tiles.h"
#include "world/models/ModelSocket.h"

namespace {
void drawClosed(const WorldView& view, const TileMap& tiles, Cell middle) {
  constexpr int far = 24;
  for (int x = middle.x - far; x <= middle.x + far; ++x)
    for (int y = middle.y - far; y <= middle.y + far; ++y)
      if (tiles.tile({x, y}) == "Block") devtools::markTile(view, {x, y}, {0.9f, 0.15f, 0.1f, 0.4f});
}
// How a minimap cuts the map.
void drawLines(const WorldView& view, const TileMap& tiles, const MinimapLine& lines) {
  constexpr float wholeMap = 768, pieces = 24;  // what passes behind the camera isn't drawn
  const float scale = 4 * float(MapObject::now()->plan().size) * tiles.grid.cellSize / wholeMap;
  const auto at = [&](Vec3 point) { return view.on({point.x * scale, 0, point.z * scale}); };
  for (const MinimapLine::Line* line :
       {&lines.outRectLine, &lines.rectLine, &lines.centerLine, &lines.leftLine, &lines.rightLine})
    for (size_t i = 1; i < line->size(); ++i)
      for (float piece = 0; piece < pieces; ++piece) {
        const Vec3 from = at(lerp((*line)[i - 1], (*line)[i], piece / pieces));
        const Vec3 to = at(lerp((*line)[i - 1], (*line)[i], (piece + 1) / pieces));
        if (from.z > 1 && to.z > 1) view.painter.line(from.xy(), to.xy(), 3, {1, 0.9f, 0.3f, 0.9f});
      }
}
}  // namespace

TOOL("Tool_Fly", "지도 만들기", Maps) {
  SceneObject& canvas = devtools::stage();
  auto& world = ToolTouchUIContainer::over(canvas);
  world.TouchRange = 12;  // who turns the camera places nobody
  auto& tool = devtools::panel<PrefabSpawner>(canvas);
  world.dragged = [&tool](Vec2 pixels) { tool.flight->turn(pixels); };
  world.tapped = [&tool](Vec2 pixels) { tool.SpawnPrefab(pixels); };
}

void PrefabSpawner::onStarted() {
  _ModelSetter->only(MODEL_TYPE::NPC);
  _ModelSetter->takesKeys = false;  // they fly
  SceneObject& eye = Camera::main()->object();
  flight = eye.add<ViraVuvuda_CameraMove>(), rests_ = eye.add<CamMove>();
  rests_->setEnabled(false);
  open();
}

// The map's tiles, and those who stand there already.
void PrefabSpawner::open() {
  if (control_) control_->object().destroy();
  if (people_) people_->parent()->destroy();
  SceneObject& root = SceneObject::create("MapInfoControl");
  control_ = root.add<MapInfoControl>();
  control_->MapInfo = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  TileMap& tiles = root.add<TileMap>();
  control_->_MapObject = tiles;
  const MapPlan& plan = MapObject::now()->plan();
  tiles.grid = MapObject::now()->_Grid;
  for (int y = 0; y < plan.size; ++y)
    for (int x = 0; x < plan.size; ++x) tiles.setTile({x, y}, plan.tile(x, y));
  flight->begin(GameMain::CelltoWorld({plan.size / 2, plan.size / 2}) + Vec3{-16, 20, -16});
  root.add<devtools::GroundMarks>().marks = [this, &tiles](const WorldView& view, Cell middle) {
    drawClosed(view, tiles, middle);
    drawLines(view, tiles, lines_);
  };
  lines_ = {};

  people_ = SceneObject::create("People", &SceneObject::create("NPCContainer"));
  const std::vector<devtools::Figure> figures = devtools::figures();
  for (const auto& [index, one] : TextDataHolder::GetTextData_NPCPosInfo().m_dicTextData_NPCPosInfo)
    for (const devtools::Figure& who : figures)
      if (one.iLocalMapIndex == GameMain::MyMapIndex && who.NPC == one.iNpcIndex)
        place({one.vecPos.x, one.vecPos.y}, who, NPCDirection::S, NPC_CreateGroup::_1번그룹);
  label();
}
void PrefabSpawner::label() {
  Text_Map = control_->MapInfo ? fmt::format("{} {}", GameMain::MyMapIndex, control_->MapInfo->WorldMapName) : "";
  static const char* const ways[] = {"N", "NW", "W", "SW", "S", "SE", "E", "NE", "?"};
  Text_Direction = fmt::format("방향 {}", ways[int(direction_)]);
  Text_Group = fmt::format("{}번 그룹", int(group_));
  Text_Taps = closesTiles_ ? "타일 막기" : "세우기";
}

void PrefabSpawner::ClickCamera() {
  std::swap(flight, rests_);
  rests_->setEnabled(false), flight->setEnabled(true);
}
void PrefabSpawner::ClickMap() {
  ++map_;
  lay();
  open();
  Text_Tile = "";
}
void PrefabSpawner::ClickDirection() {
  direction_ = NPCDirection((int(direction_) + 1) % 9);
  label();
}
void PrefabSpawner::ClickGroup() {
  group_ = NPC_CreateGroup(int(group_) % 3 + 1);
  label();
}
void PrefabSpawner::ClickTaps() {
  closesTiles_ = !closesTiles_;
  label();
}
void PrefabSpawner::TerrainTreeToggle() {
  trees_ = worldParts.grass = !trees_;
  lay();
}
void PrefabSpawner::lay() {
  devtools::showMap(map_);
  if (trees_) return;
  MapPlan bare = MapObject::now()->plan();
  std::erase_if(bare.things, [](const MapThing& one) { return one.isTree() || one.kind == MapThing::Bush; });
  std::erase_if(bare.effects, [](const MapEffect& one) { return one.name.find("Fog") != std::string::npos; });
  MapObject::now()->lay(std::make_shared<MapPlan>(std::move(bare)));
}
void PrefabSpawner::onDestroyed() { worldParts.grass |= !trees_; }
void PrefabSpawner::SetMarginInfo() {
  const MapInfo* const map = control_->MapInfo;
  if (!map) return;
  if (lines_.rectLine.empty())
    lines_.FindMapInfo(*map);
  else if (lines_.CurMarginIdx() + 1 < int(map->MarginInfo.size()))
    lines_.SetMarginInfo(true);
  else
    lines_ = {};
}
void PrefabSpawner::CreateServerInfo() {
  if (control_->CreateServerInfo()) Text_Tile = MapInfoControl::serverFile(control_->MapInfo->Index);
}

void PrefabSpawner::place(Cell cell, const devtools::Figure& who, NPCDirection direction, NPC_CreateGroup group) {
  SceneObject& spot = SceneObject::create("Prefab", people_.get());
  spot.setPosition(GameMain::CelltoWorld(cell));
  NPCRegenContainer& regen = spot.add<NPCRegenContainer>();
  regen.NPC = who.NPC, regen.NPCDirection = direction, regen.NPC_CreateGroup = group;
  ModelSocket& model = spot.add<ModelSocket>();
  model.SetModel(who.type, who.name, true);
  model.SetDirection(uint32_t(direction == NPCDirection::Random ? Random::below(8) : int(direction)));
}
void PrefabSpawner::SpawnPrefab(Vec2 pixels) {
  const auto tapped = devtools::tileUnder(pixels);
  if (!tapped) return;
  const Cell cell = *tapped;
  const MapPlan& plan = MapObject::now()->plan();
  if (!plan.holds(cell.x, cell.y)) return;
  TileMap& tiles = *control_->_MapObject;
  if (closesTiles_) {
    const std::string own = plan.tile(cell.x, cell.y);
    tiles.setTile(cell, tiles.tile(cell) != "Block" ? "Block" : own == "Block" ? "" : own);
  } else {
    const auto& all = people_->children();
    const auto there = std::find_if(all.begin(), all.end(),
                                    [&](const auto& one) { return GameMain::WorldToCell(one->position()) == cell; });
    if (there != all.end())
      (*there)->destroy();
    else if (_ModelSetter->hasFigures())
      place(cell, _ModelSetter->figure(), direction_, group_);
  }
  Text_Tile = fmt::format("{}, {} {}", cell.x, cell.y, tiles.tile(cell));
}
