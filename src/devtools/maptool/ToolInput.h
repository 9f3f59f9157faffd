#pragma once
#include <functional>

#include "engine/ui/Pointer.h"
#include "engine/ui/View.h"

// The map tool's stick. It tells of every movement of the thumb, at last that it is still.
class ToolStick : public View, public PointerTarget {
 public:
  WIDGETS(Handle)
  float _Range = 110;      // of the thumb, in units; so far it goes at full speed
  float _DeadZone = 15;    // less is none
  float _MinRange = 0.3f;  // of each direction
  std::function<void(Vec2 Drag)> DragReceive;
  std::function<void()> TouchReceive;  // it was only tapped

  void StickDrag(Vec2 DragPosition);
  void StickReset();

  void onEnabled() override { StickReset(); }
  void onDisabled() override { StickReset(); }
  bool onPointerDown(PointerEvent&) override { return true; }
  bool onBeginDrag(PointerEvent&) override { return true; }
  bool onDrag(PointerEvent& event) override;
  bool onPointerUp(PointerEvent& event) override;
};

// The world under the tool's buttons: tells where it was tapped, and how it is dragged.
class ToolTouchUIContainer : public Component, public PointerTarget {
 public:
  float TouchRange = 100;  // pixels; who moves farther doesn't tap, also when he comes back
  std::function<void(Vec2 pixels)> tapped, dragged;

  static ToolTouchUIContainer& over(SceneObject& canvas);  // all of it
  bool onPointerDown(PointerEvent& event) override;
  bool onBeginDrag(PointerEvent&) override { return true; }
  bool onDrag(PointerEvent& event) override;
  bool onPointerUp(PointerEvent& event) override;

 private:
  Vec2 _TouchPos;
  bool taps_ = false;
};
