#pragma once
#include "core/TimedSteps.h"
#include "engine/Precompiled.h"

// Runs timed routines for an owner that isn't a component. The owner calls Update() in each frame, and
// AllStopCoroutine() when it is switched off.
class ZeroCoroutineManager {
 public:
  uint64_t StartCoroutine(TimedSteps routine);  // its first step runs at once; gives the number to stop it with
  void StopThisCoroutine(uint64_t Unique);
  void Update();
  void AllStopCoroutine();

  static double WaitForSeconds(double seconds);  // what a routine yields to sleep

 private:
  struct Running {
    uint64_t unique;
    TimedSteps steps;
    bool stopped = false;
  };
  std::vector<Running> _List_RunningCoroutines;
  bool updating_ = false;
};
