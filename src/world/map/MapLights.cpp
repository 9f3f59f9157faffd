#include "world/map/MapLights.h"

#include "engine/ui/Authored.h"
#include "startup/definitions/MapManage.h"
#include "world/look/Light.h"
#include "world/map/BasicCameraFollow.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/map/Tiles.h"

namespace {
constexpr size_t most = 5;
constexpr float farthest = 784;  // units: hardly a map is wider, so the nearest light up

State<bool> changed = fresh;  // a light has come since they were chosen
}  // namespace

AUTHORED(LightSocket, _Size, radius)

void LightSocket::onEnabled() { changed = true; }
ModelLook& LightSocket::look() const {
  static light::Lamp lamp;
  return lamp;
}
Seen LightSocket::seen() const { return {.foot = object().position(), .scale = on ? radius : 0}; }

State<int> MapLights::forced = starts(-1, ::Life::Run);
void MapLights::force(int lights) { forced = lights, changed = true; }

void MapLights::place(const MapObject& map) {
  for (const Ref<SceneObject>& light : lanterns_) light->destroy();
  lanterns_.clear();
  for (const MapThing& thing : map.plan().things) {
    if (thing.kind != MapThing::Lantern) continue;
    SceneObject& light = SceneObject::create("Light", &object());
    light.add<LightSocket>();
    light.setPosition(map._Grid.center({thing.x, thing.y}));
    lanterns_.push_back(light);
  }
}

void MapLights::onFrame() {
  const Cell tile = GameMain::myTile();
  const Ref<SceneObject> me = GameMain::basicCameraFollow ? GameMain::basicCameraFollow->followTarget : nullptr;
  if (mine_ && me) mine_->setPosition(me->position());
  const bool moved = std::exchange(from_, tile) != tile, came = std::exchange(whose_, me) != me;
  if (!std::exchange(changed, false) && !moved && !came) return;
  const Vec3 from = GameMain::CelltoWorld(tile);
  std::vector<std::pair<float, LightSocket*>> near;
  for (LightSocket* one : Listed<LightSocket>::all()) {
    if (&one->object() == mine_.get()) continue;  // none of the map's
    const Vec3 away = one->object().position() - from;
    const float distance = std::hypot(away.x, away.z);
    one->on = false;
    if (forced != 0 && one->enabledInScene() && distance < farthest + one->_Size) near.emplace_back(distance, one);
  }
  std::sort(near.begin(), near.end());
  for (size_t i = 0; i < std::min(near.size(), most); ++i) near[i].second->on = true;

  const InnerMapInfo* part = GameMain::myMapPart();
  if (!mine_) {
    mine_ = SceneObject::create("My light", &object());
    LightSocket& own = mine_->add<LightSocket>();
    own.radius = 6, own.on = true;
  }
  const bool dark = part && part->CharLight == enum_CharLight::ON;
  mine_->setActive(me && (forced < 0 ? dark : forced == 1));
}
