#pragma once
#include "engine/base/Clock.h"
#include "engine/scene/SceneObject.h"

// An ornament that turns.
class Rotate : public Component {
 public:
  Vec3 angle;  // degrees

  void onStarted() override { angle = object().localRotation.euler(); }
  void onFrame() override {
    angle.y += 100 * Clock::frameTime();
    object().localRotation = Quat::euler(angle);
  }
};
