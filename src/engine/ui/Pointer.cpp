#include "engine/ui/Pointer.h"

#include "engine/draw/Sprites.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Taps.h"

namespace {
struct Held {
  PointerEvent event;
  bool overCanvas = false;
  bool mayClick = true, stops = false;
  Ref<SceneObject> downTaker, dragTaker;
};
std::map<int, Held> held;
Ref<SceneObject> hovered;  // by the mouse

// A picture can be touched where it is seen: corners of a round button and the sea of a map may belong to others.
bool isSeen(const Control& control, Rect area, Vec2 at) {
  if (control.touchedFrom <= 0) return true;
  const Sprite* sprite = Sprites::find(control.spriteName, control.spriteAtlas);
  const Vec2 part{(at.x - area.x) / area.width, 1 - (at.y - area.y) / area.height};
  return !sprite || alphaAt(*sprite, part) >= control.touchedFrom;
}

// What a thumb just misses may be meant too: of what takes touches around itself, the nearest.
struct Miss {
  SceneObject* object = nullptr;
  float distance = 0;
};

float distance(Rect area, Vec2 point) {
  const Vec2 outside{std::max({area.x - point.x, point.x - area.x - area.width, 0.0f}),
                     std::max({area.y - point.y, point.y - area.y - area.height, 0.0f})};
  return outside.length();
}

SceneObject* hit(SceneObject& object, const Placed& place, Vec2 point, bool touchable, Miss& miss) {
  const Control* control = object.control;
  Vec2 local = point - place.pivot;
  if (place.turn != 0) {
    const float angle = -place.turn * degreesToRadians, c = std::cos(angle), s = std::sin(angle);
    local = {local.x * c - local.y * s, local.x * s + local.y * c};
  }
  const Rect area = place.area();
  const bool inside = area.contains(place.pivot + local);
  if (control) {
    touchable = touchable && control->groupTouchable;
    if (control->clips && !inside) return nullptr;
  }
  auto& children = object.children();
  for (size_t i = children.size(); i-- > 0;)
    if (children[i]->activeSelf())
      if (SceneObject* found = hit(*children[i], placeChild(*children[i], place), point, touchable, miss)) return found;
  if (!control || !touchable || !control->takesTouches()) return nullptr;
  if (inside) return isSeen(*control, area, place.pivot + local) ? &object : nullptr;
  const float by = control->reach > 0 ? distance(area, place.pivot + local) : 0;
  if (by > 0 && by <= control->reach * place.scale.x && (!miss.object || by < miss.distance)) miss = {&object, by};
  return nullptr;
}

bool onlyStops(const SceneObject* button) {
  const Ref<OnlyStops> its = button ? button->getAbove<OnlyStops>() : nullptr;
  return its && its->enabled();
}

Held& begin(int id, Vec2 position, SceneObject* pressed) {
  Held& one = held[id] = {};
  one.event.id = id;
  one.event.position = one.event.pressPosition = position;
  one.event.pressed = one.event.hovered = pressed;
  one.overCanvas = pressed;
  one.stops = onlyStops(pressed);
  return one;
}

// The first object that takes the event, upwards; all its parts hear of it.
using Call = bool (PointerTarget::*)(PointerEvent&);
Ref<SceneObject> tell(Ref<SceneObject> from, Call call, PointerEvent& event) {
  for (SceneObject* object = from.get(); object; object = object->parent()) {
    bool taken = false;
    for (size_t i = 0; i < object->components().size(); ++i) {
      auto* target = dynamic_cast<PointerTarget*>(object->components()[i].get());
      if (target && object->components()[i]->enabled())
        guarded("a touch of " + object->name, [&] { taken |= (target->*call)(event); });
    }
    if (taken) return object;
  }
  return {};
}

bool acts(const Control& control) { return control.kind != Control::Kind::Plain || !control.clicks.empty(); }
bool isBelow(SceneObject* object, SceneObject* above) {
  for (; object; object = object->parent())
    if (object == above) return true;
  return false;
}

Ref<SceneObject> frontMost(Vec2 position) {
  const auto canvases = Canvas::shownInOrder();
  for (size_t i = canvases.size(); i-- > 0;) {
    SceneObject& root = canvases[i]->object();
    if (!canvases[i]->touchable) continue;
    Miss miss;
    SceneObject* found = hit(root, placeRoot(root), position, true, miss);
    // A button that was hit is meant, unless the other lies on it.
    const auto liesOn = [&](SceneObject& one) {
      return isBelow(&one, found) || found->screenRect().contains(one.screenRect().center());
    };
    if (miss.object && !(found && acts(*found->control) && !liesOn(*miss.object))) return miss.object;
    if (found) return found;
  }
  return {};
}

// What he sees there.
Ref<SceneObject> behindCovers(Vec2 position) {
  const Ref<SceneObject> first = frontMost(position);
  if (!first || !first->get<ClearCover>()) return first;
  first->control->touchable = false;
  const Ref<SceneObject> behind = behindCovers(position);
  first->control->touchable = true;
  return behind;
}
Ref<SceneObject> underFinger(Vec2 position, const SceneObject* pressed) {
  const Ref<SceneObject> first = Pointer::under(position);
  const Ref<ClearCover> cover = first && first != pressed ? first->get<ClearCover>() : nullptr;
  return cover && cover->letsPass ? behindCovers(position) : first;
}
}  // namespace

Ref<SceneObject> Pointer::under(Vec2 position) {
  const Ref<SceneObject> first = frontMost(position);
  if (!first || !first->get<ClearCover>()) return first;
  const Ref<SceneObject> seen = behindCovers(position);
  return onlyStops(seen.get()) ? seen : first;
}

void Pointer::downUnseen(int id, Vec2 position) {
  Taps::tapsOn(position);
  const Ref<SceneObject> there = under(position);
  const Ref<ScrollView> list = there ? there->getAbove<ScrollView>() : nullptr;
  Held& one = begin(id, position, list ? &list->object() : nullptr);
  one.overCanvas = true;
  one.mayClick = false;
  PointerEvent event = one.event;
  tell(event.pressed, &PointerTarget::onPotentialDrag, event);
}
void Pointer::down(int id, Vec2 position) {
  PointerEvent event = begin(id, position, under(position).get()).event;
  if (Control* typing = TextEntry::current(); typing && !isBelow(event.pressed.get(), &typing->object()))
    typing->unfocus();
  const Ref<SceneObject> taker = tell(event.pressed, &PointerTarget::onPointerDown, event);
  tell(event.pressed, &PointerTarget::onPotentialDrag, event);
  if (held.count(id)) held[id].downTaker = taker;
}

void Pointer::move(int id, Vec2 position) {
  auto at = held.find(id);
  if (at == held.end()) {  // the mouse without a button
    const Ref<SceneObject> now = under(position);
    if (now == hovered) return;
    PointerEvent event{.id = id, .position = position, .hovered = now};
    tell(std::exchange(hovered, now), &PointerTarget::onPointerExit, event);
    tell(now, &PointerTarget::onPointerEnter, event);
    return;
  }
  Held& one = at->second;
  one.event.delta = position - one.event.position;
  if (one.event.delta == Vec2{}) return;
  one.event.position = position;
  one.event.hovered = under(position);
  PointerEvent event = one.event;
  if (!one.dragTaker) {  // who wants no swipe to the side may want where it leads
    if (Taps::within(Taps::rolls, position, event.pressPosition)) return;
    one.event.dragging = event.dragging = true;
    const Ref<SceneObject> taker = tell(event.pressed, &PointerTarget::onBeginDrag, event);
    auto again = held.find(id);
    if (again == held.end()) return;
    again->second.dragTaker = taker;
    if (taker && taker != again->second.downTaker) again->second.mayClick = false;  // a list took the finger
  }
  if (auto again = held.find(id); again != held.end()) tell(again->second.dragTaker, &PointerTarget::onDrag, event);
}

void Pointer::up(int id, Vec2 position) {
  move(id, position);
  auto at = held.find(id);
  if (at == held.end()) return;
  const Held one = at->second;
  held.erase(at);
  PointerEvent event = one.event;
  tell(one.downTaker, &PointerTarget::onPointerUp, event);
  if (one.dragTaker) tell(one.dragTaker, &PointerTarget::onEndDrag, event);
  const Ref<SceneObject>& pressed = one.event.pressed;
  const Ref<SceneObject> now = underFinger(event.dragging ? position : event.pressPosition, pressed.get());
  const bool still = now && pressed && (isBelow(now.get(), one.downTaker.get()) || now == pressed);
  if (!one.mayClick || !still || (one.stops && !onlyStops(pressed.get()))) return;  // it would begin anew
  if (const Ref<SceneObject> meant = pressed->get<ClearCover>() ? behindCovers(position) : pressed)
    Taps::tapped(*meant, position);
  tell(pressed, &PointerTarget::onPointerClick, event);
}

void Pointer::wheel(Vec2 position, float steps) {
  PointerEvent event{.position = position, .wheel = steps};
  tell(under(position), &PointerTarget::onWheel, event);
}

void Pointer::cancelAll() {
  Taps::forgetLast();
  for (auto& [id, one] : std::exchange(held, {})) {
    PointerEvent event = one.event;
    tell(one.downTaker, &PointerTarget::onPointerUp, event);
    if (one.dragTaker) tell(one.dragTaker, &PointerTarget::onEndDrag, event);
  }
}
void Pointer::dropClick(int id) {
  if (auto at = held.find(id); at != held.end()) at->second.mayClick = false, at->second.event.dragging = true;
}
bool Pointer::overCanvas(int id) {
  auto at = held.find(id);
  return at != held.end() && at->second.overCanvas;
}
int Pointer::heldCount() { return int(held.size()); }
void Pointer::takeOver(SceneObject& object) {
  for (const auto& [id, one] : std::map(held)) {
    const PointerEvent& event = one.event;
    if ((event.pressed && event.pressed->activeInScene()) || under(event.pressPosition).get() != &object) continue;
    down(id, event.pressPosition);
    move(id, event.position);
  }
}
