#include "world/map/MapObject.h"

#include "core/GameOption.h"
#include "core/Hub.h"
#include "engine/world/Collider.h"
#include "net/session/WorldHooks.h"
#include "startup/FlowHooks.h"
#include "world/effects/Effects.h"
#include "world/look/MapLook.h"
#include "world/map/Arrivals.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapLights.h"
#include "world/map/MapSounds.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
State<bool> ready = starts(true);

// Tiles of one name that touch, also at a corner, are one way out.
std::vector<Vec2> waysOutOf(const MapPlan& plan) {
  std::vector<Vec2> middles;
  std::vector<char> seen(size_t(plan.size) * size_t(plan.size));
  const auto take = [&](const std::string& name, int x, int y) {
    const size_t place = size_t(y) * size_t(plan.size) + size_t(x);
    return x >= 0 && y >= 0 && x < plan.size && y < plan.size && plan.tile(x, y) == name &&
           !std::exchange(seen[place], 1);
  };
  for (int i = 0; i < plan.size * plan.size; ++i) {
    const Cell from{i % plan.size, i / plan.size};
    const std::string& name = plan.tile(from.x, from.y);
    if (name.find("OutWarp") == name.npos || !take(name, from.x, from.y)) continue;
    std::vector<Cell> area{from};
    Vec2 sum;
    for (size_t next = 0; next < area.size(); ++next) {
      const Cell at = area[next];
      sum = sum + Vec2{float(at.x), float(at.y)};
      for (int x = at.x - 1; x <= at.x + 1; ++x)
        for (int y = at.y - 1; y <= at.y + 1; ++y)
          if (take(name, x, y)) area.push_back({x, y});
    }
    middles.push_back(sum / float(area.size()));
  }
  return middles;
}

void readyIn(double seconds) {
  GameMain::instance->cancelCalls("map ready");
  GameMain::instance->callLater("map ready", seconds, [] { ready = true; });
}
}  // namespace

void MapObject::onAttached() {
  _Grid.cellSize = GameMain::gameOption.TileSize;
  object().add<MapLook>().show(plan_, _Grid.cellSize);
  object().add<MapLights>();
  object().add<MapSounds>();
  object().add<Arrivals>();
  SceneObject& ground = SceneObject::create("Terrain", &object());  // what taps find
  ground.layer = Layers::number("Terrain");
  ground.add<Ground>();
}

void MapObject::lay(std::shared_ptr<const MapPlan> plan) {
  plan_ = std::move(plan);
  waysOut = waysOutOf(*plan_);
  object().get<MapLook>()->show(plan_, _Grid.cellSize);
  object().get<MapLights>()->place(*this);
  object().get<MapSounds>()->choose();
  for (const Ref<SceneObject>& old : effects)
    if (old) old->destroy();
  effects.assign(plan_->effects.size(), nullptr);
  showEffects();
}

void MapObject::onFrame() {
  if (from_ != GameMain::myTile()) showEffects();
}
void MapObject::showEffects() {
  constexpr float farthest = 28;  // units, more than he sees
  from_ = GameMain::myTile();
  const bool everywhere = from_ == Cell{};  // nobody plays, nor will: the map itself is looked at
  for (size_t i = 0; i < effects.size(); ++i) {
    const MapEffect& one = plan_->effects[i];
    const Vec3 at = _Grid.center({one.x, one.y});
    const bool near = everywhere || distance(at, _Grid.center(from_)) <= farthest;
    if (near == bool(effects[i])) continue;
    if (!near) {
      effects[i]->get<EffectEndEvent>()->giveBack();
      effects[i] = nullptr;
    } else if (EffectEndEvent* const shown = GameMain::OutPoolEffect(nullptr, one.name, at)) {
      shown->WaitTime = 0;  // it ends when he goes
      effects[i] = shown->object();
    }
  }
}

// --- what the start and the session ask

void flow::buildMap(SceneObject& container) { container.add<MapObject>(); }
void flow::setMapObjects(const Asset& map) {
  MapObject::now()->lay(MapPlan::read(map.bytes));
  FieldObjectManage::ComputeHeightAllFieldObject();
  GameMain::followWithCamera(nullptr);  // what it will see is drawn until the player has come
}
std::optional<Vec3> flow::cellToWorld(int x, int y) {
  const MapObject* map = MapObject::now();
  return map ? std::optional(map->_Grid.center({x, y})) : std::nullopt;
}

bool flow::mapIsReady() { return ready; }
void field::mapObjectsExpected() {
  ready = !GameMain::instance;
  if (!ready) readyIn(15);
}
void GameMain::NeighborMapControl() {
  if (!ready) readyIn(0.1);
}
