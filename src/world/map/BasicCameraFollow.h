#pragma once
#include "engine/base/State.h"
#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"

// The field's camera: above the player's character, at a slant, without ever turning. Whoever moves the camera himself
// disables this meanwhile; `ImmediatelyPos` takes it over again.
class BasicCameraFollow : public Component {
 public:
  static constexpr bool movesCamera = true;

  Ref<SceneObject> followTarget;  // none: the middle of the player's tile
  void ImmediatelyPos();          // at once, and with the width of view that the map asks for
  void CameraShake(float Range);
  void StopShake();
  void onLateFrame() override;

 private:
  Routine ShakeCoroutine(float Range);
  Vec3 offset_, shaken_;  // from the target; in the camera's own directions
  RoutineHandle _ShakeCoroutine;
};

namespace GameMain {
extern State<Ref<BasicCameraFollow>> basicCameraFollow;  // none before the first map
void followWithCamera(SceneObject* target);
}  // namespace GameMain
