#pragma once
#include <algorithm>

#include "engine/scene/SceneObject.h"

// A picture that fills its parent without being stretched: what is too much lies outside.
class CoversWall : public Component {
 public:
  float shape = 16 / 9.0f;  // width to height
  void fit() {
    const Vec2 wall = object().parent()->size();
    object().placement = {.size = {std::max(wall.x, wall.y * shape), std::max(wall.y, wall.x / shape)}};
  }
  void onEnabled() override { fit(); }
  void onLateFrame() override { fit(); }
};
