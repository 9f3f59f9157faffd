#include "devtools/Finger.h"

#include "engine/Engine.h"
#include "engine/draw/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Taps.h"
#include "ui/Reach.h"

namespace {
Vec2 fromTop(Vec2 place) { return {place.x, Screen::size().y - place.y}; }
void touch(InputPhase phase, Vec2 place) {
  Input::feed({.kind = InputKind::Touch, .phase = phase, .id = 1, .position = fromTop(place)});
}

SceneObject* touchable(SceneObject& object) {
  SceneObject* one = &object;
  while (one && !(one->control && one->control->touchable)) one = one->parent();
  return one;
}
}  // namespace

void Finger::frame() {
  frame_();
  if (Engine::quitting()) throw Stuck("the game has ended by itself");
}
void Finger::rest(double seconds) {
  for (double passed = 0; passed < seconds; passed += frameLength_) frame();
}
void Finger::wait(const std::string& what, const std::function<bool()>& met) {
  for (double passed = 0; !met(); passed += frameLength_) {
    if (passed > patience) throw Stuck("waited in vain for " + what + whatTheGameSays());
    frame();
  }
}
void Finger::waitFor(const std::string& name) {
  wait(name, [&] { return free(name); });
}

SceneObject* Finger::find(const std::string& name) const {
  SceneObject* covered = nullptr;
  for (Control* one : Scenes::all<Control>(false)) {
    if (!ui::isCalled(*one, name)) continue;
    if (free(one->object())) return &one->object();
    if (!covered) covered = &one->object();
  }
  return covered;
}
bool Finger::free(const SceneObject& object) {
  return ui::inReach(object) && !Taps::isUnseen(object.screenRect().center());
}
bool Finger::free(const std::string& name) const {
  const SceneObject* object = find(name);
  return object && free(*object);
}
std::string Finger::text(const std::string& name) const {
  const SceneObject* object = find(name);
  if (!object) throw Stuck("there is no " + name + " on the screen" + whatTheGameSays());
  if (object->control->text.empty()) throw Stuck(name + " is empty");
  return object->control->text;
}

// A cover goes with the answer that it waits for, and some news go by themselves.
void Finger::waitForReach(const std::function<bool()>& reached) {
  constexpr double longest = 10;
  for (double passed = 0; passed < longest && !reached(); passed += frameLength_) frame();
}

void Finger::tap(const std::string& name) {
  waitForReach([&] { return free(name); });
  SceneObject* object = find(name);
  if (!object) throw Stuck("there is no " + name + " on the screen" + whatTheGameSays());
  tap(*object);
}
void Finger::tap(SceneObject& object) {
  const Ref<SceneObject> target = touchable(object);
  if (!target) throw Stuck(object.name + " takes no taps");
  const std::string name = object.name;
  waitForReach([&] { return !target || free(*target); });
  if (!target) throw Stuck(name + " has gone" + whatTheGameSays());
  if (!free(*target)) {
    const Ref<SceneObject> over = Pointer::under(target->screenRect().center());
    throw Stuck(name + " can't be tapped: over it lies " + (over ? over->name : "nothing") + whatTheGameSays());
  }
  tapAt(target->screenRect().center());
}
void Finger::tapAt(Vec2 place) {
  touch(InputPhase::Began, place);
  frame();
  touch(InputPhase::Ended, place);
  frame();
}
void Finger::drag(Vec2 from, Vec2 to, double seconds) {
  touch(InputPhase::Began, from);
  frame();
  for (double passed = 0; passed < seconds; passed += frameLength_) {
    touch(InputPhase::Moved, from + (to - from) * float(std::min(1.0, 2 * passed / seconds)));  // and stays there
    frame();
  }
  touch(InputPhase::Ended, to);
  frame();
}
void Finger::type(const std::string& input, const std::string& text) {
  tap(input);
  Control* field = TextEntry::current();
  if (!field) throw Stuck(input + " takes no text");
  field->setText("", true);
  Input::feed({.kind = InputKind::Text, .text = text});
  frame();
  if (field->text != text) throw Stuck(input + " reads \"" + field->text + "\"");
  field->unfocus();
}
void Finger::back() {
  Input::feed({.kind = InputKind::Key, .key = Key::Back});
  frame();
  Input::feed({.kind = InputKind::Key, .phase = InputPhase::Ended, .key = Key::Back});
}

std::string Finger::whatTheGameSays() {
  std::string all, toast;
  for (Control* one : Scenes::all<Control>(false))
    if (one->object().name.starts_with("Text_Content") && !one->text.empty()) all += "; the game says: " + one->text;
  for (const Log::Line& line : Log::recent())
    if (line.text.starts_with("toast: ")) toast = "; its last " + line.text;
  return all + toast;
}
