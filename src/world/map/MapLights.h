#pragma once
#include <vector>

#include "engine/scene/SceneObject.h"
#include "engine/world/TileMap.h"

class MapObject;

// Lanterns light the ground around them, the nearest five; in dark parts of a
// map the player carries a light himself.
class MapLights : public Component {
 public:
  void place(const MapObject& map);
  void onFrame() override;

 private:
  std::vector<Ref<SceneObject>> lanterns_;
  Ref<SceneObject> mine_;
  Cell from_{-1, -1};  // where he was when they were chosen
};
