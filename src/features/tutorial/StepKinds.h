#pragma once
#include "engine/ui/Pointer.h"
#include "engine/world/TileMap.h"
#include "features/tutorial/TutorialInfo.h"
#include "world/objects/Clickable.h"

// What a step points at: a control, somebody, a place on the ground, or nothing while it only speaks. None: it isn't
// there now.
struct StepTarget {
  Ref<SceneObject> control;
  Ref<Clickable> person;
  Cell tile;
  bool speaks = false;
  std::function<bool()> still{};  // lists use their rows again: does it show the same entry?

  explicit operator bool() const { return control || person || !(tile == Cell{}) || speaks; }
  bool stands() const;   // it hasn't gone since
  bool inReach() const;  // it shows, and nothing lies over it
  Vec2 place() const;    // its middle, in pixels
  Rect room() const;     // what must stay in sight: all of a control, or a person's size
  bool isOnGround() const { return !control && !speaks; }
};

// Hears what the finger does on its control, and takes nothing from it.
class Touched : public Component, public PointerTarget {
 public:
  bool tapped = false, released = false;
  bool onPointerClick(PointerEvent&) override { return tapped = true, false; }
  bool onPointerUp(PointerEvent&) override { return released = true, false; }
};

struct StepKind {
  StepTarget (*find)(const TutorialInfo& step);
  bool (*done)(const StepTarget& target, Touched* finger);
  bool (*needless)(const TutorialInfo& step) = nullptr;  // the player has done it already
  enum_UICon opens = enum_UICon::UICon_None;             // the screen that he needs for it
  bool endsGuide = false;                                // needless, it makes all that follows needless, too
};
const StepKind& kindOf(const TutorialInfo& step);
