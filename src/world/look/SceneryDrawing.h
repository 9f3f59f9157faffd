#pragma once
#include "engine/draw/Painter.h"
#include "world/look/MapPlan.h"
#include "world/look/Sight.h"

// What stands on the ground, as it is seen from there. `foot`: where its middle touches the ground, in pixels.
struct SceneryDrawing {
  std::shared_ptr<Picture> picture;  // of the part that has something on it
  Rect inked;
  Vec2 foot, size;
  float unit = 1;  // pixels of one unit of the world
  size_t bytes = 0;
};
SceneryDrawing drawThing(const MapThing& thing, float tileSize, const Sight& from, float unit);
