#include "engine/InputState.h"

#include <set>

#include "engine/Engine.h"
#include "engine/scene/Routine.h"
#include "engine/services/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Taps.h"
#include "engine/ui/TextEntry.h"

namespace {
std::vector<Touch> current;
std::set<int64_t> shortTaps;  // begun and ended in this frame: their end is seen in the next
std::set<Key> pressed, held;
constexpr int64_t mouse = -1, spent = -2;

// A finger at the very edge is still on the screen.
Vec2 fromBottom(Vec2 position) {
  const Vec2 all = Screen::size();
  return {position.x == all.x ? all.x - 1 : position.x, position.y == 0 ? all.y - 1 : all.y - position.y};
}

void touch(int64_t id, InputPhase phase, Vec2 position) {
  const Vec2 at = fromBottom(position);
  auto known = std::find_if(current.begin(), current.end(), [&](const Touch& t) { return t.id == id; });
  if (phase == InputPhase::Began) {
    if (known != current.end() && (known->phase == InputPhase::Ended || shortTaps.erase(id))) {
      known->id = spent;  // the frame was long: the end of its last tap hasn't been seen yet
      known->phase = InputPhase::Ended;
      known = current.end();
    }
    if (known == current.end()) known = current.insert(current.end(), Touch{id});
    Taps::isUnseen(at) ? Pointer::downUnseen(int(id), at) : Pointer::down(int(id), at);
    *known = {id, phase, at, {}, Pointer::overCanvas(int(id))};
    return;
  }
  if (known != current.end()) {
    known->delta += at - known->position;
    known->position = at;
    if (phase == InputPhase::Ended && known->phase == InputPhase::Began)
      shortTaps.insert(id);
    else if (phase == InputPhase::Ended)
      known->phase = phase;
  }
  phase == InputPhase::Ended ? Pointer::up(int(id), at) : Pointer::move(int(id), at);
}

void key(const InputEvent& event) {
  event.phase == InputPhase::Began ? void(held.insert(event.key)) : void(held.erase(event.key));
  if (event.phase != InputPhase::Began) return;
  if (!event.repeated) pressed.insert(event.key);
  if (Control* const field = TextEntry::current()) field->press(event.key, event.control);
}

// On a desktop the player works in another window while the game goes on in this one.
void focus(bool here) {
  if (Services::get<Device>().facts().handheld) Engine::tellFocus(here);
}

void handle(const InputEvent& event) {
  switch (event.kind) {
    case InputKind::Touch: return touch(event.id, event.phase, event.position);
    case InputKind::MouseMove: return touch(mouse, InputPhase::Moved, event.position);
    case InputKind::MouseButton:
      if (event.id == 0) touch(mouse, event.phase, event.position);
      return;
    case InputKind::Wheel: return Pointer::wheel(fromBottom(event.position), event.delta.y);
    case InputKind::Key: return key(event);
    case InputKind::Text:
    case InputKind::Composing: return TextEntry::write(event);
    case InputKind::Resized: return Screen::resize(int(event.position.x), int(event.position.y));
    case InputKind::FocusLost:
      InputState::forget();  // nobody tells that a finger or a key is lifted elsewhere
      return focus(false);
    case InputKind::FocusGained: return focus(true);
    case InputKind::Quit: return Engine::quit();
  }
}
}  // namespace

bool InputState::wentDown(Key key) { return pressed.count(key) != 0; }
const std::set<Key>& InputState::pressedKeys() { return pressed; }
const std::set<Key>& InputState::heldKeys() { return held; }
bool InputState::isTyping() { return TextEntry::current() != nullptr; }
const std::vector<Touch>& InputState::touches() { return current; }
Routine InputState::nextTap() {
  for (int i = 0; i < 2; ++i) co_await nextFrame;  // the end of the present one is seen in this frame or the next
  do co_await nextFrame;
  while (current.empty() || current.front().phase != InputPhase::Ended);
}

void InputState::forget() {
  current.clear();
  shortTaps.clear();
  pressed.clear();
  held.clear();
  Pointer::cancelAll();
}

void InputState::readDevices() {
  pressed.clear();
  std::erase_if(current, [](const Touch& touch) { return touch.phase == InputPhase::Ended; });
  for (Touch& touch : current) {
    touch.phase = shortTaps.erase(touch.id) ? InputPhase::Ended : InputPhase::Moved;
    touch.delta = {};
  }
  const std::vector<InputEvent> events = Input::poll();
  for (size_t i = 0; i < events.size(); ++i)
    if (!TextEntry::takesKey(events, i)) guarded("an input", [&] { handle(events[i]); });
  if (Control* const field = TextEntry::current(); field && Input::keyboardClosed()) field->unfocus();
}
