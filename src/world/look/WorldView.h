#pragma once
#include <optional>

#include "engine/base/State.h"
#include "engine/draw/Painter.h"
#include "engine/world/Camera.h"
#include "world/look/Sight.h"

// The world as the main camera sees it in this frame. Places on the screen are pixels from the top left.
class WorldView {
 public:
  WorldView(Painter& painter, const Camera& camera, const Sight& sight);

  Vec3 on(Vec3 world) const {  // z: how far away, below 0 behind the viewer
    const Vec3 from = world - eye_, seen{dot(right_, from), dot(up_, from), dot(ahead_, from)};
    const float scale = pixels(seen.z);
    return {screen.x / 2 + seen.x * scale, screen.y / 2 - seen.y * scale, seen.z};
  }
  float pixels(float away) const { return slope_ / std::max(away, 0.01f); }  // of one unit, so far away
  float horizon() const;                                                     // its height on the screen
  bool fromField() const;  // it looks the way that the field's cameras do, from wherever
  // All ground that lies on the screen or so many pixels beyond it: seen from above, `x` and `z`. None when it reaches
  // the horizon.
  std::optional<Rect> ground(float beyond) const;
  bool shows(Rect area) const {
    return area.x < screen.x && area.y < screen.y && area.x + area.width > 0 && area.y + area.height > 0;
  }

  Painter& painter;
  const Sight& sight;
  const Vec2 screen;
  const float drawnUnit;      // pixels of one unit in the drawings for this screen
  uint64_t drawings() const;  // a number for those that are made for this sight and screen: 30 bits

 private:
  Vec3 eye_, right_, up_, ahead_;
  float slope_;
};

// The map with all that stands on it, the farthest first.
void drawWorld(Painter& painter);
void seeWorldFrom(const Sight& sight);

// What is left out of the picture, to see what it costs.
struct WorldParts {
  bool ground = true, grass = true, things = true, shadows = true;
};
extern WorldParts worldParts;
extern State<float> worldFineness;  // of the drawings: the player may want coarser ones
