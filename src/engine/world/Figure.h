#pragma once
#include <string>

#include "engine/draw/Painter.h"
#include "engine/world/Camera.h"

// How a thing of the world is drawn while there is no model for it.
class Figure : public Component, public Listed<Figure> {
 public:
  enum class Shape { Body, Disc, Ring, Box, Picture } shape = Shape::Body;
  Color color{0.8f, 0.8f, 0.8f, 1};
  float width = 0.9f, height = 1.8f;  // in the world's units
  std::string label;                  // above it
  std::string spriteName;             // Picture
};

// Ground tiles, then figures from the farthest to the nearest, as the main camera sees them.
void drawWorld(Painter& painter);
