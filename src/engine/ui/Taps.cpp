#include "engine/ui/Taps.h"

#include "engine/base/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Widget.h"

namespace {
struct Tapped {
  Ref<SceneObject> button;
  Vec2 place, middle;  // of the finger, of the button
  double until = 0;
} last;
struct New {
  Ref<SceneObject> part;
  double until = 0;
  std::optional<Vec2> onlyAt;  // all of it if not
  double pause = 0;            // for which it waits after his next tap there; none: for none
};
std::vector<New> unseen;
constexpr double hammers = 0.4;  // who taps again within so many seconds

void add(New one) {
  std::erase_if(unseen, [](const New& old) { return Clock::realTime() >= old.until; });
  unseen.push_back(std::move(one));
}
bool meansWhatWentAway(Vec2 place) {
  if (Clock::realTime() >= last.until || !Taps::within(Taps::sameSpot, place, last.place)) return false;
  if (!last.button || !last.button->activeInScene()) return true;
  const Vec2 middle = last.button->screenRect().center();
  if (middle == last.middle) return false;
  for (SceneObject* hit = Pointer::under(place).get(); hit; hit = hit->parent())
    if (last.button == hit) return !Taps::within(Taps::sameSpot, middle, last.middle);
  return true;  // its neighbour lies there
}
}  // namespace

bool Taps::within(float pixels, Vec2 one, Vec2 other) {
  return (one - other).length() < pixels * Screen::size().x / 1920;
}
bool Taps::isSwipe(const PointerEvent& way) {
  constexpr float slides = 40;
  return !within(slides, way.position, way.pressPosition);
}
void Taps::comesUp(SceneObject& window, double unseenFor) { add({window, Clock::realTime() + unseenFor, {}}); }
void Taps::changes(SceneObject& part) {
  if (last.until > 0) add({part, Clock::realTime() + seesAfter, last.place});
}
void Taps::asks(SceneObject& window) {
  if (last.until > 0) add({window, Clock::realTime() + readsAfter, last.place, readsAfter});
}
void Taps::tapsOn(Vec2 place) {
  for (New& one : unseen)
    if (one.pause > 0 && Clock::realTime() < one.until && within(sameSpot, place, *one.onlyAt))
      one.until = Clock::realTime() + std::exchange(one.pause, hammers);
}
void Taps::relabel(Widget& words, const std::string& text) {
  SceneObject& button = *words.object().parent();
  const bool mayStop = last.button == button;  // what he has begun there, though it has just ended
  if (words.text() != text) mayStop ? comesUp(button) : changes(button);
  words = text;
}
void Taps::tapped(SceneObject& button, Vec2 place) {
  last = {button, place, button.screenRect().center(), Clock::realTime() + seesAfter};
}
void Taps::touchedSomebody(Vec2 place, bool answers) {
  last = {{}, place, {}, Clock::realTime() + (answers ? seesAfter : 0)};
}
void Taps::forgetLast() { last = {}; }
Ref<SceneObject> Taps::lastButton() { return last.button; }
bool Taps::isUnseen(Vec2 place) {
  if (meansWhatWentAway(place)) return true;
  for (const New& one : unseen)
    if (one.part && Clock::realTime() < one.until && (!one.onlyAt || within(sameSpot, place, *one.onlyAt)))
      for (SceneObject* hit = Pointer::under(place).get(); hit; hit = hit->parent())
        if (one.part == hit) return true;
  return false;
}
