#pragma once
#include "engine/draw/Painter.h"

// What painters can do with the picture that they have drawn so far.
class Redraw {
 public:
  virtual ~Redraw() = default;
  // Shows it once more: each corner's `part` is a place on the screen, too. `soft`: over how many pixels neighbours
  // flow into one another; `grey`: without its colours.
  virtual void redraw(const std::vector<Painter::Corner>& corners, const std::vector<int>& triangles, int soft,
                      bool grey) = 0;
  // Red and blue come apart, the farther from the middle the more: at the rim by this part of the screen.
  virtual void partColors(float by) = 0;
};
inline void redraw(Painter& painter, const std::vector<Painter::Corner>& corners, const std::vector<int>& triangles,
                   int soft = 1, bool grey = false) {
  if (auto* can = dynamic_cast<Redraw*>(&painter)) can->redraw(corners, triangles, soft, grey);
}
inline void partColors(Painter& painter, float by) {
  if (auto* can = dynamic_cast<Redraw*>(&painter)) can->partColors(by);
}
