#pragma once
#include "engine/scene/SceneObject.h"
#include "engine/world/TileMap.h"

// What is heard where the player stands: a brook, birds in the trees, wind over the snow, a fire.
class MapSounds : public Component {
 public:
  void onAttached() override;
  void onFrame() override;
  void choose();  // on a new map at once

 private:
  std::vector<Ref<SceneObject>> sounds_;
  Cell from_{-1, -1};  // where he was when they were chosen
};
