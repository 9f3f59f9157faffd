#include "ui/widgets/InputExtensions.h"

#include "engine/InputState.h"
#include "engine/base/TextUnits.h"

namespace {
int room(char32_t letter) { return letter < 0x80 ? 1 : letter < 0x10000 ? 2 : 4; }
}  // namespace

void CheckBackSpaceOnEmpty::onAttached() {
  Control::Hearers& field = object().need<Control>().hearers();
  field.edited.push_back([this](const std::string&) { Check(); });
  field.editEnded.push_back([this](const std::string&) { Check_End(); });
}
void CheckBackSpaceOnEmpty::tellIf(bool wasEmpty, std::string_view line) {
  if (!wasEmpty || told_ || !InputState::wentDown(Key::Backspace)) return;
  told_ = true;
  Log::log("{} 키 없는 상태에서 백스페이스", line);
  Event_BackSpaceOnEmpty.tell(object().control);
}
void CheckBackSpaceOnEmpty::Check() {
  const std::string& text = object().control->text;
  tellIf(text.empty() && LastInputFieldStr.empty() && LastUpdateInputFieldStr.empty(), "Check 함수");
  LastInputFieldStr = text;
  if (!text.empty()) LastUpdateInputFieldStr = text;
}
void CheckBackSpaceOnEmpty::Check_End() {
  tellIf(object().control->text.empty() && LastUpdateInputFieldStr.empty(), "Check_End 함수");
}
void CheckBackSpaceOnEmpty::onFrame() {
  const Control& field = *object().control;
  tellIf(field.focused() && LastUpdateInputFieldStr.empty(), "Update");
  LastUpdateInputFieldStr = field.text;
  told_ = false;
}

void InputFieldCheck::StringCheck() {
  if (iLimitByte <= 0) return;
  Control& field = *object().control;
  std::u32string letters = toU32(field.text);
  int byteCount = 0;
  for (char32_t letter : letters) byteCount += room(letter);
  // What was written last goes, not what stands behind it.
  for (size_t caret = field.caret(); byteCount > iLimitByte; letters.erase(caret, 1)) {
    caret = caret > 0 ? caret - 1 : 0;
    byteCount -= room(letters[caret]);
  }
  field.setText(fromU32(letters), true);
}
void InputFieldCheck::onAttached() {
  object().need<Control>().hearers().edited.push_back([this](const std::string&) { StringCheck(); });
}

void DropdownExtend::onAttached() {
  Control::Hearers& list = object().need<Control>().hearers();
  list.listOpened = [this](SceneObject&) { CreateDropdownList(); };
  list.listClosed = [this](SceneObject&) {
    DestroyDropdownList();
    DestroyBlocker();
  };
}

void ToggleTextColorSetter::onAttached() {
  object().need<Control>().hearers().changed.push_back([this](float) { OnValueChanged(); });
}
void ToggleTextColorSetter::OnValueChanged() {
  const Color color = object().control->value != 0 ? _onColor : _offColor;
  if (_target) _target->color = color;
  (_target ? *_target : *object().control).style.color = color;
}

void MouseOverFeedback::Init(Control* selectable, SceneObject* targetTrans) {
  selectable_ = selectable ? selectable : object().control;
  targetTrans_ = targetTrans ? targetTrans : &object();
  initScale = targetTrans_->localScale;
}
bool MouseOverFeedback::onPointerEnter(PointerEvent&) {
  if (!selectable_ || selectable_->interactable) scaleTo(1.1f);
  return false;
}
bool MouseOverFeedback::onPointerExit(PointerEvent&) {
  scaleTo(1);
  return false;
}
void MouseOverFeedback::scaleTo(float factor) {
  growing_.stop();
  const float from = targetTrans_->localScale.x / initScale.x;
  growing_ = tween(object(), from, factor, 0.2, [this](float scale) { targetTrans_->localScale = initScale * scale; });
}
// The mouse may leave while it is hidden.
void MouseOverFeedback::onDisabled() {
  growing_.stop();
  if (targetTrans_) targetTrans_->localScale = initScale;
}
