#pragma once
#include "engine/scene/SceneObject.h"

// Pulls all particles of its object towards somebody, the more the older they are: the last moment of each is there.
class ParticleToTarget : public Component {
 public:
  Ref<SceneObject> Target;
  float targetYAddition = 0.5f;

  void onLateFrame() override;
};
