#include "engine/ui/Control.h"

#include "engine/base/TextUnits.h"
#include "engine/draw/TextLayout.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layouts.h"
#include "engine/ui/ScrollView.h"

namespace {
Ref<Control>& focus_() {
  static auto* one = new Ref<Control>;
  return *one;
}

// An amount that the game proposes gives way to the first digit that the player types, as it does before a number pad.
bool givesWay = false;

void placeAmongLines(const Control& field, Vec2 pointer, size_t& behind) {
  const std::u32string letters = toU32(field.text);
  TextStyle style = field.style;
  style.rich = false;
  const Rect area = field.object().rect();
  const float width = area.width - 2 * Control::inputMargin, height = area.height - Control::inputMargin;
  const Vec2 at = field.object().toLocal(pointer).xy() - Vec2{area.x, area.y} - Vec2{1, 0.5f} * Control::inputMargin;
  const size_t caret = field.caret();
  const std::string seen = fromU32(letters.substr(0, caret)) + "|";
  const float top = topWhileWritten(seen, seen + fromU32(letters.substr(caret)), style, width, height);
  float nearest = std::numeric_limits<float>::max();
  for (size_t front = 0; front <= letters.size(); ++front) {
    const auto written = layoutText(fromU32(letters.substr(0, front)) + "|", style, width);
    const TextLine& line = written->lines.back();
    const float below = std::abs(height - at.y - top - line.top - line.height / 2),
                beside = std::abs(written->left(line, style.align, width) + line.width - at.x);
    const float away = below * width + beside;  // the line first
    if (away < nearest) nearest = away, behind = letters.size() - front;
  }
}
}  // namespace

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
  const auto listeners = changed;
  for (auto& call : listeners) guarded("a changed value", [&] { call(value); });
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
  const auto listeners = edited;
  for (auto& call : listeners) guarded("an edited text", [&] { call(std::string(text)); });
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

bool Control::focused() const { return focus_() == this; }
void Control::focus() {
  if (readOnly) return;
  if (focused()) {  // the keyboard begins anew: it may have been put away, or the caret is to stand elsewhere
    composing.clear();
    Input::stopTyping();
  } else {
    if (focus_()) focus_()->unfocus();
    focus_() = this;
    behindCaret_ = 0;
    givesWay = false;
  }
  const Rect area = object().screenRect();
  Input::startTyping({area.x, Screen::size().y - area.y - area.height, area.width, area.height});
}
void Control::unfocus() {
  if (!focused()) return;
  focus_() = nullptr;
  composing.clear();
  Input::stopTyping();
  const auto listeners = editEnded;
  for (auto& call : listeners) guarded("the end of editing", [&] { call(std::string(text)); });
}

size_t Control::caret() const {
  const size_t letters = toU32(text).size();
  return letters - std::min(behindCaret_, letters);
}
size_t Control::type(std::string_view more) {
  if (readOnly) return 0;
  std::u32string letters = toU32(text), fresh = toU32(more);
  std::erase_if(
      fresh, [&](char32_t c) { return (c < ' ' && (c != '\n' || oneLine())) || (digitsOnly && (c < '0' || c > '9')); });
  if (!fresh.empty() && focused() && std::exchange(givesWay, false)) letters.clear();
  // A full field takes no more: what stands behind the caret isn't pushed out.
  const size_t used = u16len(fromU32(letters)),
               room = size_t(characterLimit) > used ? size_t(characterLimit) - used : 0;
  if (characterLimit > 0) fresh = toU32(u16cut(fromU32(fresh), 0, room));
  const size_t before = letters.size();
  letters.insert(before - std::min(behindCaret_, before), fresh);
  setText(fromU32(letters), true);
  typed_ = true;
  const size_t after = toU32(text).size();  // who hears of it may shorten it
  return after > before ? std::min(after - before, fresh.size()) : 0;
}
void Control::backspace() {
  const size_t at = caret();
  if (readOnly || at == 0) return;
  std::u32string letters = toU32(text);
  letters.erase(at - 1, 1);
  setText(fromU32(letters), true);
  typed_ = true;
}
void Control::press(Key key, bool control) {
  const size_t letters = toU32(text).size(), behind = std::min(behindCaret_, letters);
  givesWay &= key < Key::Return;  // letters and digits come as a text, too
  switch (key) {
    case Key::Backspace: return backspace();
    case Key::Return:
    case Key::KeypadEnter: {
      const Rect area = object().rect();
      const bool room = measureText(text + "\n|", style, area.width - 2 * inputMargin).height <= area.height;
      return room && type("\n") ? void() : unfocus();
    }
    case Key::Left: behindCaret_ = std::min(behind + 1, letters); return;
    case Key::Right: behindCaret_ = behind - (behind > 0); return;
    case Key::Home: behindCaret_ = letters; return;
    case Key::End: behindCaret_ = 0; return;
    case Key::Delete:
      if (behind == 0 || readOnly) return;
      behindCaret_ = behind - 1;
      return backspace();
    default: break;
  }
  if (control && key == Key('V')) type(Input::clipboard());
  if (control && key == Key('C') && !password) Input::setClipboard(text);
}
// Between the two letters that the finger touched.
void Control::placeCaret(Vec2 pointer) {
  if (!oneLine()) return placeAmongLines(*this, pointer, behindCaret_);
  const std::u32string letters = toU32(password ? std::string(toU32(text).size(), '*') : text);
  TextStyle plain = style;
  plain.rich = plain.wrap = false;
  const Rect area = object().rect();
  const float all = measureText(fromU32(letters), plain).width, room = area.width - 2 * inputMargin;
  const float first =
      all > room || style.align == Align::Left ? 0 : (room - all) * (style.align == Align::Center ? 0.5f : 1);
  const std::string written = fromU32(letters.substr(0, caret())) + "|";
  const float hidden = std::max(measureText(written, plain).width - room, 0.0f);  // so that the caret is seen
  const float at = object().toLocal(pointer).x - area.x - inputMargin - first + hidden;
  size_t front = 0;
  for (float before = 0; front < letters.size(); ++front) {
    const float behind = measureText(fromU32(letters.substr(0, front + 1)), plain).width;
    if (at < (before + behind) / 2) break;
    before = behind;
  }
  behindCaret_ = letters.size() - front;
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
  if (!linkClicked.empty() && clickLink(event.position)) return true;
  if (kind == Kind::Plain && clicks.empty()) return false;
  const bool wrote = focused();
  click();
  givesWay = focused() && !wrote && digitsOnly && !typed_;
  if (kind == Kind::Input && focused() && !givesWay) {
    if (!wrote) press(Key::Home, false);  // it showed its beginning
    placeCaret(event.position);
  }
  return true;
}
bool Control::clickLink(Vec2 pointer) {
  const Rect area = object().rect();
  const Vec2 at = object().toLocal(pointer).xy(), fromTop{at.x - area.x, area.y + area.height - at.y};
  for (const TextAnchor& anchor : textAnchors(text, style, area.width, area.height)) {
    if (!anchor.area.contains(fromTop)) continue;
    const auto listeners = linkClicked;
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

Control* TextEntry::current() { return focus_().get(); }
