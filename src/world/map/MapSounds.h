#pragma once
#include "engine/scene/SceneObject.h"
#include "engine/world/TileMap.h"

struct MapPlan;

// What is heard where the player stands: a brook, birds in the trees, wind over the snow, a fire.
class MapSounds : public Component {
 public:
  void onAttached() override;
  void onFrame() override;

 private:
  std::vector<Ref<SceneObject>> sounds_;
  Cell from_{-1, -1};              // where he was when they were chosen
  const MapPlan* plan_ = nullptr;  // of which map: it is read later
};
