#include "engine/ui/LongPress.h"

#include "engine/base/Clock.h"

bool LongPress::onPointerDown(PointerEvent& event) {
  finger_ = event.id;
  since_ = Clock::realTime();
  return true;
}
bool LongPress::onPointerUp(PointerEvent&) {
  end();
  return true;
}
bool LongPress::onBeginDrag(PointerEvent&) {
  end();
  return false;
}

void LongPress::end() {
  if (std::exchange(since_, -1) >= 0 && growing) growing(0);
}

void LongPress::onFrame() {
  if (since_ < 0) return;
  const double held = Clock::realTime() - since_;
  if (held >= doneAfter) {
    end();
    Pointer::dropClick(finger_);
    if (done) done();
  } else if (held >= showsAfter && growing) {
    growing(float((held - showsAfter) / (doneAfter - showsAfter)));
  }
}
