#include "devtools/maptool/MapAuthoring.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Files.h"
#include "engine/services/Folders.h"
#include "engine/services/Json.h"
#include "engine/world/Collider.h"
#include "startup/definitions/MapInfo.h"

namespace {
constexpr const char* blocked = "Block";

std::vector<RayHit> below(Vec3 place, std::string_view layer) {
  constexpr float from = 100, depth = 150;
  return castRay({{place.x, from, place.z}, {0, -1, 0}}, depth, Layers::mask({layer}));
}
template <class... Values>
Json texts(const Values&... values) {
  const auto text = [](const auto& value) {
    if constexpr (std::is_convertible_v<decltype(value), std::string_view>)
      return Json(std::string_view(value));
    else
      return Json(std::to_string(int(value)));
  };
  return Json::list({text(values)...});
}
std::string yesOrNo(bool yes) { return yes ? "True" : "False"; }
}  // namespace

// --- on single objects

void ObjectTileCheck::SetColliderActive(bool IsActive) {
  if (_Collider) _Collider->setEnabled(IsActive);
}
void ObjectTileCheck::Correction(Vec3 _Position) {
  if (_Correction) object().setPosition(_Position - Vec3{0, 0.03f, 0});
}
void ToolObjectRandomTuning::SetRandomTuning() {
  const float size = _RandomScale > 0 ? Random::between(1 - _RandomScale, 1 + _RandomScale) : 1;
  object().localScale = {size, size, size};
  if (_RandomRotationY) object().localRotation = Quat::euler({0, Random::between(0.0f, 360.0f), 0});
}
void TerrainContainer::SetObject(std::string_view ParentName, SceneObject& moved) {
  const auto group = std::find_if(_TransformList.begin(), _TransformList.end(),
                                  [&](const Ref<SceneObject>& one) { return one && one->name == ParentName; });
  moved.setParent(group == _TransformList.end() ? &object() : group->get());
}
void TerrainObject::FindParent() {
  const std::vector<RayHit> hits = below(object().position(), "Terrain");
  if (hits.empty()) return;
  if (const Ref<TerrainContainer> groups = hits[0].object->get<TerrainContainer>())
    groups->SetObject(nameOf(_ParentType), object());
  else
    object().setParent(hits[0].object.get());
}
void PoolingMapObject::FindPoolingParents() {
  const SceneObject* terrain = object().parent();
  if (terrain && terrain->name.find("Terrain_") == std::string::npos) terrain = terrain->parent();
  const SceneObject* map = terrain ? terrain->parent() : nullptr;
  const Ref<SceneObject> pool = Scenes::find("PoolingObjectContainer");
  const Ref<SceneObject> place = map && pool ? pool->child(map->name + "/" + terrain->name + "/Effect") : nullptr;
  if (!place) return Log::log("Not Found Effect Container!");
  const Vec3 before = object().position();
  object().setParent(place.get());
  object().setPosition(before);
}
void ObjectContainer::DeleteObjectSocket() {
  for (const Ref<SceneObject>& socket : std::exchange(_PoolingObjectSocketList, {}))
    if (socket) socket->destroy();
}
void PoolingObjectContainer::SetPoolingObject() {
  const auto containers = object().allBelow<ObjectContainer>(false);
  if (containers.empty()) Log::log("Not Find Container!");
  for (ObjectContainer* one : containers) one->DeleteObjectSocket();
}
void PoolingObjectContainer::ChangeName() {
  for (const auto& child : object().children()) {
    const size_t first = child->name.find('_'), second = child->name.find('_', first + 1);
    if (first == std::string::npos || second == std::string::npos) continue;
    const size_t end = child->name.find('_', second + 1);
    const std::string last = child->name.substr(second + 1, end == std::string::npos ? end : end - second - 1);
    child->name = fmt::format("{}_{:04}_{}", child->name.substr(0, first), MapIndex, last);
  }
}

// --- on the whole map

Vec3 MapInfoControl::ComputeHeight(Vec3 Pos) { return {Pos.x, groundHeight(Pos.x, Pos.z), Pos.z}; }
Cell MapInfoControl::GetTilePosition(Vec3 Pos) const { return _MapObject ? _MapObject->grid.at(Pos) : Cell{}; }
void MapInfoControl::RandomTuning() {
  for (ToolObjectRandomTuning* one : object().allBelow<ToolObjectRandomTuning>(false)) one->SetRandomTuning();
}
void MapInfoControl::ObjectNameSetting() {
  if (!MapInfo) return Log::log("Mapinfo 데이터가 존재하지 않습니다.");
  if (!_MapObject) return;
  _MapObject->object().name = fmt::format("Map_{:04}_Object", MapInfo->Index);
  int number = 0;
  for (const auto& part : _MapObject->object().children())
    part->name = fmt::format("Map_{:04}_{:02}", MapInfo->Index, number++);
}
void MapInfoControl::SetMapPos(int num, SceneObject& mapObj) const {
  const int half = MapInfo && MapInfo->MapSize == enum_MapSize::Big_256 ? 1 : 2;
  mapObj.setLocalPosition({float((num / 4 - num % 4) * 192 / half), float((num / 4 + num % 4) * 96 / half), 0});
}

void MapInfoControl::TileCheck() {
  if (!_MapObject) return;
  TileMap& tiles = *_MapObject;
  const auto things = object().allBelow<ObjectTileCheck>(false);
  for (ObjectTileCheck* one : things) {
    one->SetColliderActive(true);
    one->Correction(tiles.grid.center(tiles.grid.at(one->object().position())));
  }
  const Cell first = tiles.first();
  const int width = tiles.width(), height = tiles.height();
  for (int x = first.x; x < first.x + width; ++x)
    for (int y = first.y; y < first.y + height; ++y)
      if (!below(tiles.grid.center({x, y}), "MapObject").empty()) tiles.setTile({x, y}, blocked);
  for (ObjectTileCheck* one : things) one->SetColliderActive(false);
}

std::string MapInfoControl::serverFile(int map) {
  return fmt::format("{}/ServerData/ServerJsonFile/MapInfo/MapInfo_{}.json", Folders::data, map);
}
bool MapInfoControl::CreateServerInfo() {
  const Ref<SceneObject> people = Scenes::find("NPCContainer");
  if (!people) return Log::error("NPC컨테이너 를 확인해주세요"), false;
  if (!_MapObject || !MapInfo) return Log::error("MopObject 를 확인해주세요"), false;
  TileMap& tiles = *_MapObject;
  tiles.compressBounds();
  const Cell first = tiles.first();
  Json cells = Json::list(), spawns = Json::list();
  for (int x = 0; x < tiles.width(); ++x)
    for (int y = 0; y < tiles.height(); ++y)
      if (const std::string& name = tiles.tile({first.x + x, first.y + y}); !name.empty()) cells.add(texts(x, y, name));

  for (const auto& group : people->children())
    for (const auto& place : group->children()) {
      const Cell cell = tiles.grid.at(place->position());
      if (tiles.tile(cell) == blocked) continue;
      place->setPosition(ComputeHeight(tiles.grid.center(cell)));
      const Ref<NPCRegenContainer> who = place->get<NPCRegenContainer>();
      if (!who || who->NPC == 0) continue;
      if (who->NPCDirection == NPCDirection::Random) who->NPCDirection = NPCDirection(Random::below(8));
      spawns.add(texts(who->NPC, cell.x, cell.y, who->NPCDirection, who->NPC_CreateGroup));
    }

  Json pvp = Json::list(), minimaps = Json::list(), rides = Json::list(), warps = Json::list(), canWarp = Json::list(),
       canRise = Json::list();
  for (const InnerMapInfo& part : MapInfo->InnerMapInfo) {
    pvp.add(texts(part.PVP));
    minimaps.add(texts(part.MiniMapUse));
    rides.add(texts(part.Rideable));
    canWarp.add(texts(yesOrNo(part._bCanWarp)));
    canRise.add(texts(yesOrNo(part._b_CanResurrect_On_Tile)));
    Json out = Json::list();
    for (const WarpInfo& way : part.OupWarpInfo) out.add(texts(way.MapIndex, way.MapNum, way.InWarpNum, way.InWarpDir));
    warps.add(out);
  }
  constexpr size_t mostParts = 16;
  while (warps.size() < mostParts) warps.add(Json());

  const std::string text = Json()
                               .set("MapIndex", MapInfo->Index)
                               .set("MapType", int(MapInfo->MapType))
                               .set("MapZone", int(MapInfo->MapZone))
                               .set("MapSize", int(MapInfo->MapSize))
                               .set("li_TileInfo", cells)
                               .set("li_NPCInfo", spawns)
                               .set("li_UIWarpInfo", Json::list())
                               .set("li_InnerMapPVPInfo", pvp)
                               .set("li_InnerMiniMapUseInfo", minimaps)
                               .set("li_InnerRideInfo", rides)
                               .set("li_InnerMapWarpInfo", warps)
                               .set("li_InnerMapCanWarp", canWarp)
                               .set("li_InnerMapCan_Resurrect_On_Tile", canRise)
                               .write();
  const std::string error = Files::replace(serverFile(MapInfo->Index), text + "\n");
  if (!error.empty()) Log::error("{}", error);
  return error.empty();
}
