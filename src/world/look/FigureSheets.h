#pragma once
#include <memory>
#include <vector>

#include "engine/draw/Painter.h"
#include "world/look/FigureDrawing.h"

// The drawings of one act, seen from one of eight sides, side by side in one picture.
struct FigureStrip {
  struct Frame {
    Rect part;
    Vec2 foot;  // within the part
  };
  std::shared_ptr<Picture> picture;
  std::vector<Frame> frames;
  float unit = 1;  // pixels of one unit of the world
  size_t bytes = 0;
};
constexpr int figureSides = 8;
FigureStrip drawFigureStrip(const FigureLook& look, Act act, int side, float unit, float tilt);
