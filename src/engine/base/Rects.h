#pragma once
#include "engine/base/Math.h"

// Do they lie on each other? Those that only touch don't.
inline bool overlap(const Rect& a, const Rect& b) {
  return a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
}
