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

std::string InputFieldCheck::cut(const std::string& text, int limit) {
  std::u32string kept;
  int room = limit;
  for (char32_t letter : toU32(text)) {
    room -= letter < 0x80 ? 1 : letter < 0x10000 ? 2 : 4;
    if (room < 0) break;
    kept += letter;
  }
  return fromU32(kept);
}
void InputFieldCheck::onAttached() {
  Control& field = object().need<Control>();
  field.edited.push_back([this, &field](const std::string& text) {
    if (iLimitByte > 0) field.setText(cut(text, iLimitByte), true);
  });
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
