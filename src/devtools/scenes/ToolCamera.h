#pragma once
#include "engine/world/Camera.h"

namespace devtools {
// The figures are drawn as this camera sees what is so far away.
void drawFrom(const Camera& camera, float distance);
}  // namespace devtools

// Follows somebody as the game's camera does, from all sides.
class MoveAnimationToolCamera : public Component {
 public:
  static constexpr bool movesCamera = true;
  Ref<SceneObject> _TargetTr;
  void SetToolCamera() { side_ = 45; }  // the game's own
  void Rotate(int index);               // 1: on by a sixth of the circle, 0: back
  void onLateFrame() override;
  void onDestroyed() override;

 protected:
  Vec3 shaken_;  // in the camera's own directions

 private:
  float side_ = 45;
};

class SkillToolCamera : public MoveAnimationToolCamera {
 public:
  void CameraShake(float Range);

 private:
  Routine ShakeCoroutine(float Range);
  RoutineHandle _ShakeCoroutine;
};

// Goes round somebody, near or far.
class AnimationToolCamera : public Component {
 public:
  static constexpr bool movesCamera = true;
  Ref<SceneObject> _TargetTr;
  float _Distance = 10;
  void SetAngle(Vec2 Stick);  // to its right, and up
  float SetGameAngle();       // as the game sees him; gives the distance
  void onLateFrame() override;
  void onDestroyed() override;

 private:
  Vec3 target() const;
};

// Numbers are exact near the world's origin: what hangs below it, with the camera, comes back there from far away.
class MoveWorld : public Component {
 public:
  Ref<Camera> cam;
  float threshold = 100;
  void onFrame() override;
};
