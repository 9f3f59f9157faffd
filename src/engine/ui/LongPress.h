#pragma once
#include <functional>

#include "engine/ui/Pointer.h"

// A finger that rests on its object, and on nothing in it that takes the tap for itself. One that scrolls away or lets
// go earlier is none; after a long press there is no click.
class LongPress : public Component, public PointerTarget {
 public:
  double showsAfter = 0.25, doneAfter = 0.75;  // seconds
  std::function<void(float part)> growing;     // 0 to 1 between the two, and 0 when it is over
  std::function<void()> done;

  bool onPointerDown(PointerEvent&) override;
  bool onPointerUp(PointerEvent&) override;
  bool onBeginDrag(PointerEvent&) override;
  void onFrame() override;
  void onDisabled() override { end(); }
  void onCopied(const Component& original) override {
    showsAfter = static_cast<const LongPress&>(original).showsAfter;
    doneAfter = static_cast<const LongPress&>(original).doneAfter;
  }

 private:
  void end();
  int finger_ = 0;
  double since_ = -1;  // below 0: nobody presses
};
