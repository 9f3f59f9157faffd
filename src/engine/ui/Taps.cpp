#include "engine/ui/Taps.h"

#include "engine/base/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"

namespace {
struct Tapped {
  Ref<SceneObject> button;
  Vec2 place, middle;  // of the finger, of the button
  double until = 0;
} last;
struct NewWindow {
  Ref<SceneObject> window;
  double until = 0;
};
std::vector<NewWindow> newWindows;

bool meansWhatWentAway(Vec2 place) {
  if (Clock::realTime() >= last.until || !Taps::within(Taps::sameSpot, place, last.place)) return false;
  return !last.button || !last.button->activeInScene() ||
         !Taps::within(Taps::sameSpot, last.button->screenRect().center(), last.middle);
}
}  // namespace

bool Taps::within(float pixels, Vec2 one, Vec2 other) {
  return (one - other).length() < pixels * Screen::size().x / 1920;
}
void Taps::comesUp(SceneObject& window, double unseenFor) {
  std::erase_if(newWindows, [](const NewWindow& one) { return Clock::realTime() >= one.until; });
  newWindows.push_back({window, Clock::realTime() + unseenFor});
}
void Taps::tapped(SceneObject& button, Vec2 place) {
  last = {button, place, button.screenRect().center(), Clock::realTime() + seesAfter};
}
void Taps::comesOver() {
  last.button = {};
  last.until = Clock::realTime() + seesAfter;
}
void Taps::becomesAnother(SceneObject& part) {
  for (SceneObject* one = last.button.get(); one; one = one->parent())
    if (one == &part) return comesOver();
}
void Taps::forgetLast() { last = {}; }
bool Taps::isUnseen(Vec2 place) {
  if (meansWhatWentAway(place)) return true;
  for (const NewWindow& one : newWindows)
    if (one.window && Clock::realTime() < one.until)
      for (SceneObject* hit = Pointer::under(place).get(); hit; hit = hit->parent())
        if (one.window == hit) return true;
  return false;
}
