#pragma once
#include <memory>
#include <vector>

#include "engine/scene/Listed.h"
#include "engine/world/TileMap.h"
#include "world/look/MapPlan.h"

class MapInfo;

// The map on which the player is: what its tiles are, and where they lie in the scene. Tests lay theirs so:
//   SceneObject::create("map").add<MapObject>().lay(MapPlan::read(R"({"ground": ["..~", "...", "..."]})"));
class MapObject : public Component, public Listed<MapObject> {
 public:
  static MapObject* now() { return all().empty() ? nullptr : all().back(); }  // none: no map stands

  void onAttached() override;
  void lay(std::shared_ptr<const MapPlan> plan);
  const MapPlan& plan() const { return *plan_; }
  TileGrid _Grid;
  std::vector<Vec2> waysOut;              // the middles of its "OutWarp…" areas, in tiles
  std::vector<Ref<SceneObject>> effects;  // over it: those that are far from the player are none
  void onFrame() override;

 private:
  void showEffects();
  std::shared_ptr<const MapPlan> plan_ = std::make_shared<MapPlan>();
  Cell from_;  // where he was when they were chosen
};

namespace GameMain {
// The player's own character has appeared: the loading screen may go. Without him it goes 15 seconds after the server
// has sent him here.
void NeighborMapControl();
}  // namespace GameMain
