#include "world/map/MapSounds.h"

#include "engine/world/CellDistance.h"
#include "world/map/MapObject.h"
#include "world/map/MyPlace.h"
#include "world/sound/SoundComponents.h"

namespace {
bool hasWater(const MapPlan& map, Cell here) {
  constexpr int far = 5;
  for (int x = -far; x <= far; ++x)
    for (int y = -far; y <= far; ++y)
      if (map.holds(here.x + x, here.y + y) && map.at(here.x + x, here.y + y) == Surface::Water) return true;
  return false;
}
template <class Is>
int near(const MapPlan& map, Cell here, int tiles, Is is) {
  return int(std::count_if(map.things.begin(), map.things.end(), [&](const MapThing& one) {
    return is(one) && distance({one.x, one.y}, here) <= tiles;
  }));
}
bool hasBirds(const MapPlan& map, Cell here) {
  const bool day = map.light.r + map.light.g + map.light.b > 2.6f;
  return day && near(map, here, 7, [](const MapThing& one) { return one.isTree() && !one.snowy; }) >= 3;
}
bool hasWind(const MapPlan& map, Cell here) { return map.inSnow(float(here.x), float(here.y)) > 0; }
bool hasFire(const MapPlan& map, Cell here) {
  return near(map, here, 3, [](const MapThing& one) { return one.kind == MapThing::Lantern; }) > 0;
}

struct Around {
  const char* clip;
  bool (*isHeard)(const MapPlan& map, Cell here);
};
constexpr Around all[] = {
    {"Sound_Water", hasWater}, {"Sound_Birds", hasBirds}, {"Sound_Wind", hasWind}, {"Sound_FireSmall", hasFire}};
}  // namespace

void MapSounds::onAttached() {
  for (const Around& one : all) {
    SceneObject& sound = SceneObject::create(one.clip, &object());
    sound.hide();
    Object_SoundPlay& plays = sound.add<Object_SoundPlay>();
    plays._PlayType = Object_SoundPlay::PlayType::LOOP;
    plays._AudioName = one.clip;
    sounds_.push_back(sound);
  }
}

void MapSounds::onFrame() {
  if (from_ != GameMain::myTile()) choose();
}
void MapSounds::choose() {
  from_ = GameMain::myTile();
  const MapPlan& map = object().get<MapObject>()->plan();
  for (size_t i = 0; i < std::size(all); ++i) sounds_[i]->setActive(from_ != Cell{} && all[i].isHeard(map, from_));
}
