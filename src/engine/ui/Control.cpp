#include "engine/ui/Control.h"

#include "engine/base/TextUnits.h"
#include "engine/draw/Input.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/ScrollView.h"

namespace {
Ref<Control>& focus_() {
  static auto* one = new Ref<Control>;
  return *one;
}
}  // namespace

void ClickEvent::operator()() const {
  const ClickEvent now = *this;  // a listener may give the button another event
  for (auto& listener : now.fixed)
    if (listener.on) guarded("a click", listener.call);
  for (auto& call : now.added) guarded("a click", call);
}

void Control::setValue(float wanted, bool tell) {
  wanted = std::clamp(finite(wanted), minimum, std::max(minimum, maximum));
  if (wholeNumbers) wanted = std::nearbyint(wanted);
  if (wanted == value) return;
  value = wanted;
  if (!tell) return;
  const auto listeners = changed;
  for (auto& call : listeners) guarded("a changed value", [&] { call(value); });
}

void Control::setText(std::string fresh, bool tell) {
  if (characterLimit > 0 && u16len(fresh) > size_t(characterLimit)) fresh = u16cut(fresh, 0, size_t(characterLimit));
  if (digitsOnly) std::erase_if(fresh, [](char c) { return c < '0' || c > '9'; });
  if (fresh == text) return;
  text = std::move(fresh);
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
  clicks();
}

bool Control::focused() const { return focus_() == this; }
void Control::focus() {
  if (focused() || readOnly) return;
  if (focus_()) focus_()->unfocus();
  focus_() = this;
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
void Control::type(std::string_view more) {
  if (!readOnly) setText(text + std::string(more), true);
}
void Control::backspace() {
  if (readOnly || text.empty()) return;
  auto characters = toU32(text);
  characters.pop_back();
  setText(fromU32(characters), true);
}

bool Control::onPointerDown(PointerEvent& event) {
  if (focus_() && !focused()) focus_()->unfocus();
  if (kind == Kind::Plain && clicks.empty()) return false;
  pressed = interactable;
  if (kind == Kind::Slider && interactable) slideTo(event.position);
  return true;
}
bool Control::onPointerUp(PointerEvent&) {
  pressed = false;
  return kind != Kind::Plain || !clicks.empty();
}
bool Control::onPointerClick(PointerEvent&) {
  if (kind == Kind::Plain && clicks.empty()) return false;
  click();
  return true;
}
bool Control::onBeginDrag(PointerEvent&) { return kind == Kind::Slider && interactable; }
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
  pressed = false;
  unfocus();
  closeOptions();
}

void Control::openOptions() {
  Canvas* canvas = Canvas::above(object());
  if (!canvas || options.empty()) return;
  SceneObject& blocker = SceneObject::create("Blocker", &canvas->object());  // a tap elsewhere closes the list
  blocker.stretch();
  Control& veil = blocker.add<Control>();
  veil.touchable = true;
  veil.clicks.added.push_back([self = Ref<Control>(this)] { self->closeOptions(); });
  optionList_ = blocker;

  SceneObject& list = SceneObject::create("Dropdown List", &blocker);
  const float line = std::max(object().height(), 40.0f), height = line * float(std::min<size_t>(options.size(), 8));
  const Vec3 below = canvas->object().toLocal(object().toWorld({object().rect().x, object().rect().y}));
  const float lowest = canvas->object().rect().y;
  list.placement = {.pivot = {0, 1}, .position = below.xy(), .size = {object().width(), height}};
  if (below.y - height < lowest) list.placement.position.y = lowest + height;
  list.add<Control>().look = "card";
  ScrollView& scroll = list.add<ScrollView>();
  for (size_t i = 0; i < options.size(); ++i) {
    SceneObject& row = SceneObject::create("Item " + std::to_string(i), &scroll.content());
    row.placement = {{0, 1}, {1, 1}, {0.5f, 1}, {0, -line * float(i)}, {0, line}};
    Control& item = row.add<Control>();
    item.kind = Kind::Button;
    item.touchable = true;
    item.text = options[i];
    item.style = style;
    item.look = int(i) == int(value) ? "row.selected" : "row";
    item.clicks.added.push_back([self = Ref<Control>(this), i] {
      self->closeOptions();
      self->setValue(float(i), true);
    });
  }
  scroll.setContentSize({0, line * float(options.size())});
  if (listOpened) guarded("an opened list", [&] { listOpened(list); });
}

void Control::closeOptions() {
  if (!optionList_) return;
  const Ref<SceneObject> list = std::exchange(optionList_, nullptr);
  list->hide();
  list->destroy();
  if (listClosed) guarded("a closed list", [&] { listClosed(*list); });
}

Control* TextEntry::current() { return focus_().get(); }
