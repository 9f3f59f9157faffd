#pragma once
#include "world/look/ModelLook.h"

// What has no body to fall with sinks in on itself, and its lights go out.
struct Ruin {
  explicit Ruin(const Seen& seen) {
    const float fallen = seen.state == "Die" ? seen.progress : 0;
    high = 1 - 0.65f * fallen;
    tint = lerp(seen.tint, Color{0.5f, 0.47f, 0.45f, seen.tint.a}, fallen);
  }
  float high = 1;  // to its height
  Color tint;
};
