#pragma once
#include <functional>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/scene/Listed.h"
#include "engine/scene/SceneObject.h"

namespace Screen {
Vec2 size();  // in pixels
void resize(int width, int height);
}  // namespace Screen

// The root of a tree of controls. Its units are those of a reference screen, fitted to the real one.
class Canvas : public Component, public Listed<Canvas> {
 public:
  static Canvas& create(std::string name, int order, SceneObject* parent = nullptr);
  static Canvas* above(const SceneObject& object);  // the nearest upward, its own included

  int order = 0;  // higher ones are drawn later
  Vec2 reference{1920, 1080};
  float match = 0;  // 0: the reference width fills the screen, 1: the reference height does
  bool shown = true;
  bool touchable = true;

  void fit();  // after a change of the above, when the new sizes are needed at once
  static void fitAll();
  float pixelsPerUnit() const { return object().localScale.x; }
  Vec2 toLocal(Vec2 pixels) const;  // from the lower left corner of the screen to units from the canvas's centre

  void onAttached() override;

  static void drawAll(Painter& painter);
  static std::vector<Canvas*> shownInOrder();  // those that hang in no other; the first is drawn first
};

// A control with its place on the screen, as drawing and touches see it.
struct Placed {
  Vec2 pivot;  // pixels, from the lower left corner
  Vec2 scale;
  float turn = 0;      // degrees
  Vec2 size;           // units
  Rect local;          // units, about the pivot
  Rect area() const {  // pixels, unturned
    return {pivot.x + local.x * scale.x, pivot.y + local.y * scale.y, local.width * scale.x, local.height * scale.y};
  }
};
Placed placeRoot(const SceneObject& root);
Placed placeChild(const SceneObject& child, const Placed& parent);
