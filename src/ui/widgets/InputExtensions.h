#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/ui/Control.h"

// What fields, toggles and buttons can do besides. All work on their own object.

// Tells of a Backspace in a field that was empty before.
class CheckBackSpaceOnEmpty : public Component {
 public:
  Listeners<> Event_BackSpaceOnEmpty;
  void onFrame() override;

 private:
  std::string LastUpdateInputFieldStr;
};

// Limits a field by the room that its letters take: two for each that isn't plain ASCII.
class InputFieldCheck : public Component {
 public:
  int iLimitByte = 0;  // 0: none
  void StringCheck();
  void onAttached() override;
};

// Tells when a drop-down opens and closes its list.
class DropdownExtend : public Component {
 public:
  Listeners<> onCreateDropdownList, onDestroyDropdownList, onDestroyBlocker;
  void onAttached() override;
};

class ToggleTextColorSetter : public Component {
 public:
  Color _onColor = colors::white, _offColor = colors::grey;
  Ref<Control> _target;  // none: the toggle's own letters
  void OnValueChanged();
  void onAttached() override;
};

// A button grows a little under the mouse.
class MouseOverFeedback : public Component, public PointerTarget {
 public:
  void onAttached() override { initScale = object().localScale; }
  bool onPointerEnter(PointerEvent&) override;
  bool onPointerExit(PointerEvent&) override;

 private:
  void scaleTo(float factor);
  Vec3 initScale{1, 1, 1};
};
