#pragma once
#include <vector>

#include "engine/scene/SceneObject.h"

// A finger or the mouse on its way. Positions in pixels from the lower left corner.
struct PointerEvent {
  int id = 0;  // the finger; -1 and below: mouse buttons
  Vec2 position, delta, pressPosition;
  Ref<SceneObject> pressed;  // what lay under it when it went down, for the whole drag
  Ref<SceneObject> hovered;
  bool dragging = false;  // it is no tap any more
  float wheel = 0;
};

// What takes part in touches. Each call says whether it took the event; if not, the next object above is asked.
class PointerTarget {
 public:
  virtual ~PointerTarget() = default;
  virtual bool onPointerDown(PointerEvent&) { return false; }
  virtual bool onPointerUp(PointerEvent&) { return false; }
  virtual bool onPointerClick(PointerEvent&) { return false; }
  virtual bool onPointerEnter(PointerEvent&) { return false; }
  virtual bool onPointerExit(PointerEvent&) { return false; }
  virtual bool onPotentialDrag(PointerEvent&) { return false; }
  virtual bool onBeginDrag(PointerEvent&) { return false; }
  virtual bool onDrag(PointerEvent&) { return false; }
  virtual bool onEndDrag(PointerEvent&) { return false; }
  virtual bool onWheel(PointerEvent&) { return false; }
};

namespace Pointer {
void down(int id, Vec2 position);
void downUnseen(int id, Vec2 position);  // what lies there has just come: it can be scrolled, but not tapped
void move(int id, Vec2 position);
void up(int id, Vec2 position);
void wheel(Vec2 position, float steps);
void cancelAll();        // the application went to the background
void dropClick(int id);  // what this finger does is no click any more

Ref<SceneObject> under(Vec2 position);  // the front-most thing on a canvas that takes touches there
bool overCanvas(int id);                // did this press begin on a canvas rather than in the world?
int heldCount();
// What lay over this object, such as a cover while an answer is awaited, took the fingers that came down there. Those
// that are still down go on here once it has gone.
void takeOver(SceneObject& object);
}  // namespace Pointer
