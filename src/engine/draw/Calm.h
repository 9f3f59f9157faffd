#pragma once
#include <algorithm>

#include "engine/base/Math.h"

// Rules name pure colours, which would shout beside those of the windows and of the world: letters and gauges show them
// softened.
inline Color calm(Color color) {
  const float most = std::max({color.r, color.g, color.b}), least = std::min({color.r, color.g, color.b});
  const float pure = most > 0 ? clamp01((0.3f - least / most) / 0.3f) : 0;
  const bool blue = color.b == most && color.r <= color.g;  // as much red would turn it violet
  const float red = blue ? (most + color.g) / 2 : most;
  return lerp(color, {red, 0.95f * most, 0.85f * most, color.a}, 0.5f * pure);
}
