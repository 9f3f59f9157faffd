#include "engine/ui/Control.h"

#include "engine/base/TextUnits.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"

void Control::carryOutOperations() {
  const auto listeners = clicks.fixed;
  for (auto& listener : listeners)
    if (listener.on) guarded("a click", [&] { listener.call ? listener.call() : carryOut(listener.operation, *this); });
}

void Control::setValue(float wanted, bool tell) {
  wanted = std::clamp(finite(wanted), minimum, std::max(minimum, maximum));
  if (wholeNumbers) wanted = std::nearbyint(wanted);
  if (kind == Kind::Toggle) wanted = wanted != 0;
  if (wanted == value) return;
  value = wanted;
  if (kind == Kind::DropDown && size_t(value) < options.size()) text = options[size_t(value)];
  if (tell) tellValue();
}
void Control::tellValue() {
  for (auto& call : who(&Hearers::changed)) guarded("a changed value", [&] { call(value); });
  if (hasValue()) carryOutOperations();
}

void Control::setText(std::string fresh, bool tell) {
  if (digitsOnly) std::erase_if(fresh, [](char c) { return c < '0' || c > '9'; });
  if (characterLimit > 0 && u16len(fresh) > size_t(characterLimit)) fresh = u16cut(fresh, 0, size_t(characterLimit));
  if (fresh == text) return;
  text = std::move(fresh);
  typed_ = false;
  if (behindCaret_ > 0) behindCaret_ = std::min(behindCaret_, toU32(text).size());
  if (!tell) return;
  for (auto& call : who(&Hearers::edited)) guarded("an edited text", [&] { call(std::string(text)); });
}

void Control::click() {
  if (!interactable || !activeInScene()) return;
  switch (kind) {
    case Kind::Toggle: setValue(value == 0 ? 1 : 0, true); break;
    case Kind::Input: focus(); break;
    case Kind::DropDown: optionList_ ? closeOptions() : openOptions(); break;
    default: break;
  }
  const auto listeners = clicks.added;  // one may give the button another event
  if (!hasValue()) carryOutOperations();
  for (auto& call : listeners) guarded("a click", call);
}

bool Control::onPointerDown(PointerEvent&) {
  if (kind == Kind::Plain && clicks.empty()) return false;
  pressed = interactable;
  return true;
}
bool Control::onPointerUp(PointerEvent& event) {
  if (std::exchange(pressed, false) && kind == Kind::Slider && !event.dragging) slideTo(event.position);
  return kind != Kind::Plain || !clicks.empty();
}
bool Control::onPointerClick(PointerEvent& event) {
  if (clickLink(event.position)) return true;
  if (kind == Kind::Plain && clicks.empty()) return false;
  click();
  if (kind == Kind::Input && focused()) placeCaret(event.position);
  return true;
}
bool Control::clickLink(Vec2 pointer) {
  const auto listeners = who(&Hearers::linkClicked);
  if (listeners.empty()) return false;
  const Rect area = object().rect();
  const Vec2 at = object().toLocal(pointer).xy(), fromTop{at.x - area.x, area.y + area.height - at.y};
  for (const TextAnchor& anchor : textAnchors(text, style, area.width, area.height)) {
    if (!anchor.area.contains(fromTop)) continue;
    for (auto& call : listeners) guarded("a clicked link", [&] { call(anchor.target); });
    return true;
  }
  return false;
}
bool Control::onBeginDrag(PointerEvent& event) {
  if (kind != Kind::Slider || !interactable) return false;
  const Vec2 way = event.position - event.pressPosition;  // up or down, it scrolls the list around
  return std::abs(way.x) >= std::abs(way.y) || !object().getAbove<ScrollView>();
}
bool Control::onDrag(PointerEvent& event) {
  if (kind != Kind::Slider || !interactable) return false;
  slideTo(event.position);
  return true;
}
void Control::slideTo(Vec2 pointer) {
  const Rect area = object().rect();
  if (area.width <= 0) return;
  const float part = clamp01((object().toLocal(pointer).x - area.x) / area.width);
  setValue(minimum + (maximum - minimum) * part, true);
}

void Control::onDisabled() {
  pressed = typed_ = false;  // what stands there when it comes back is the game's proposal again
  unfocus();
  closeOptions();
}

void Control::onDestroyed() {
  if (object().control == this) object().control = nullptr;
}
void Control::onCopied(const Component& original) {
  const auto& other = static_cast<const Control&>(original);
  static_cast<ControlData&>(*this) = other;
  clicks.fixed = other.clicks.fixed;
  for (auto& listener : clicks.fixed)  // code's own speak of the original
    if (listener.operation.empty()) listener.call = [] {};
}
