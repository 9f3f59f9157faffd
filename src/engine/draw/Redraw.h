#pragma once
#include "engine/draw/Painter.h"

// What painters can do with the picture that they have drawn so far.
class Redraw {
 public:
  virtual ~Redraw() = default;
  // Shows it once more: each corner's `part` is a place on the screen, too. `soft`: over how many pixels neighbours
  // flow into one another.
  virtual void redraw(const std::vector<Painter::Corner>& corners, const std::vector<int>& triangles, int soft) = 0;
};
inline void redraw(Painter& painter, const std::vector<Painter::Corner>& corners, const std::vector<int>& triangles,
                   int soft = 1) {
  if (auto* can = dynamic_cast<Redraw*>(&painter)) can->redraw(corners, triangles, soft);
}
