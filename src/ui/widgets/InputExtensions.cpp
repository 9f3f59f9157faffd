#include "ui/widgets/InputExtensions.h"

#include "engine/InputState.h"
#include "engine/base/TextUnits.h"
#include "engine/scene/Tween.h"

void CheckBackSpaceOnEmpty::onFrame() {
  const Control& field = *object().control;
  if (InputState::wentDown(Key::Backspace) && field.focused() && LastUpdateInputFieldStr.empty())
    Event_BackSpaceOnEmpty.tell();
  LastUpdateInputFieldStr = field.text;
}

void InputFieldCheck::StringCheck() {
  if (iLimitByte <= 0) return;
  std::u32string kept;
  int room = iLimitByte;
  for (char32_t letter : toU32(object().control->text)) {
    room -= letter < 0x80 ? 1 : letter < 0x10000 ? 2 : 4;
    if (room < 0) break;
    kept += letter;
  }
  object().control->setText(fromU32(kept), true);
}
void InputFieldCheck::onAttached() {
  object().need<Control>().edited.push_back([this](const std::string&) { StringCheck(); });
}

void DropdownExtend::onAttached() {
  Control& list = object().need<Control>();
  list.listOpened = [this](SceneObject&) { onCreateDropdownList.tell(); };
  list.listClosed = [this](SceneObject&) {
    onDestroyDropdownList.tell();
    onDestroyBlocker.tell();
  };
}

void ToggleTextColorSetter::onAttached() {
  object().need<Control>().changed.push_back([this](float) { OnValueChanged(); });
}
void ToggleTextColorSetter::OnValueChanged() {
  const Color color = object().control->value != 0 ? _onColor : _offColor;
  if (_target) _target->color = color;
  (_target ? *_target : *object().control).style.color = color;
}

bool MouseOverFeedback::onPointerEnter(PointerEvent&) {
  if (object().control->interactable) scaleTo(1.1f);
  return false;
}
bool MouseOverFeedback::onPointerExit(PointerEvent&) {
  scaleTo(1);
  return false;
}
void MouseOverFeedback::scaleTo(float factor) {
  Tween::stopAll(object());
  const float from = object().localScale.x / initScale.x;
  tween(object(), from, factor, 0.2, [this](float scale) { object().localScale = initScale * scale; });
}
