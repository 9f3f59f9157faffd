#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Control.h"

// What fields, toggles and buttons can do besides. All work on their own object.

// Tells of a Backspace in a field that was empty before.
class CheckBackSpaceOnEmpty : public Component {
 public:
  Listeners<Ref<Control>> Event_BackSpaceOnEmpty;  // is given the field
  void Check();                                    // its text has changed
  void Check_End();                                // it is left
  void onAttached() override;
  void onFrame() override;

 private:
  void tellIf(bool wasEmpty, std::string_view line);
  std::string LastInputFieldStr;        // at the last change
  std::string LastUpdateInputFieldStr;  // in the last frame
  bool told_ = false;                   // in this frame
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
  void CreateDropdownList() { onCreateDropdownList.tell(); }
  void DestroyDropdownList() { onDestroyDropdownList.tell(); }
  void DestroyBlocker() { onDestroyBlocker.tell(); }
  void onAttached() override;
};

class ToggleTextColorSetter : public Component {
 public:
  Color _onColor = colors::white, _offColor = colors::grey;
  Ref<Control> _target;  // none: the toggle's own letters
  void OnValueChanged();
  void onAttached() override;
  void onStarted() override { OnValueChanged(); }
};

// A button grows a little under the mouse.
class MouseOverFeedback : public Component, public PointerTarget {
 public:
  void Init(Control* selectable, SceneObject* targetTrans);  // none: its own
  void onAttached() override { Init(nullptr, nullptr); }
  void onDisabled() override;
  bool onPointerEnter(PointerEvent&) override;
  bool onPointerExit(PointerEvent&) override;

 private:
  void scaleTo(float factor);
  Ref<Control> selectable_;
  Ref<SceneObject> targetTrans_;
  Vec3 initScale{1, 1, 1};
  Tween growing_;
};
