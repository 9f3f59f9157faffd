#pragma once
#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"

class Painter;

// A wave runs outwards from its object, each time this is shown, and bends the picture where it is. Lengths are parts
// of the object's size.
class Shockwave : public Component, public Listed<Shockwave> {
 public:
  float _Size = 0.03f;  // how wide it is; it thins out on the last sixth of its way
  float _ShockWaveStrangth = -0.2f;
  float _DelayTime = 0, _PlayTime = 0.5f;  // seconds
  bool _LookAtCamera = false;              // else it lies on the ground
  void onEnabled() override { time_ = -_DelayTime; }
  void onAnimate(float seconds) override { time_ += seconds; }
  void StartWave() { time_ = 0; }  // at once

  struct Wave {
    float distance, width;  // from the middle
  };
  Wave at(float part) const;              // of its time
  static void drawAll(Painter& painter);  // over the world

 private:
  bool runs() const { return time_ >= 0 && time_ < _PlayTime; }
  float time_ = 0;
};
