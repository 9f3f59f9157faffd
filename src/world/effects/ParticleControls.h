#pragma once
#include "engine/media/Particles.h"
#include "engine/scene/SceneObject.h"

// What content puts beside particles, on their object or above it.

// Lets them begin and end softly: their rate follows what is wanted.
class ParticlePlayer : public Component {
 public:
  float rateoverTime = 10;  // particles a second
  float rateValuechageSpeed = 1;

  void Play();  // still without any
  void SetRateOverTime() { turnTo(rateoverTime); }
  void ReduceRateOverTime() { turnTo(0); }
  void Stop();  // what flies plays out

 protected:
  void turnTo(float rate);

 private:
  Routine ChangeRateOverTime(Ref<Particles> system, float target);
  RoutineHandle rateCoroutine;
};
// The same by itself, each time it is shown.
class ParticleRateController : public ParticlePlayer {
 public:
  void onEnabled() override;
  void onFrame() override;
};
