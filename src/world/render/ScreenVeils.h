#pragma once
#include <functional>

#include "engine/base/Math.h"
#include "engine/scene/Component.h"
#include "engine/scene/Listed.h"

class Painter;

// What can lie over the whole picture of the world.
class GrayScale : public Component, public Listed<GrayScale> {
 public:
  float amount = 0;  // 0 to 1
  void Setup() {}
  bool IsActive() const { return enabledInScene() && amount > 0; }
  void Render(Painter& painter) const;
};
class SideBlur : public Component, public Listed<SideBlur> {
 public:
  float amount = 0, radius = 0;  // 0 to 10; 0 to 1
  void Setup() {}
  bool IsActive() const { return enabledInScene() && amount > 0; }
  void Render(Painter& painter) const;
};

namespace veils {
// The picture so far once more. `lies` says for a place of the screen, 0 to 1 from the top left, what is shown there
// and how much of it; `soft`: over so many pixels it is smeared.
struct Shown {
  Vec2 from;
  float alpha = 1;
  Color tint = colors::white;
};
void again(Painter& painter, int soft, const std::function<Shown(Vec2 place)>& lies);
// All of it alike, without a seam; `moved` is a part of the screen.
void over(Painter& painter, int soft, float alpha, Vec2 moved = {}, bool grey = false);
void edges(Painter& painter, Color color, float free);  // from the rim inwards; `free`: so much of the middle stays
void darkness(Painter& painter);                        // he sees his own feet, hardly more
void grain(Painter& painter, float amount);
}  // namespace veils
