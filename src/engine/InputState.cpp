#include "engine/InputState.h"

#include <set>

#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/draw/Keyboard.h"
#include "engine/services/Device.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"

namespace {
std::vector<Touch> current;
std::set<int64_t> shortTaps;  // begun and ended in this frame: their end is seen in the next
std::set<Key> pressed, held;
constexpr int64_t mouse = -1, spent = -2;
struct Unseen {
  Ref<SceneObject> window;
  double until = 0;
};
std::vector<Unseen> unseen;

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
    const bool late = Pointer::meansWhatWentAway(at) || InputState::isUnseen(at);
    if (!late) Pointer::down(int(id), at);
    *known = {id, phase, at, {}, late || Pointer::overCanvas(int(id))};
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
  Control* const control = TextEntry::current();
  if (control && (control->composing.empty() || event.key != Key::Backspace)) control->press(event.key, event.control);
}

// What the keyboard writes stands in the field at once, a syllable that it still puts together too. To let that grow,
// or to correct a word, it takes back what it wrote: first the letters that found no place.
size_t takenBack = 0, refused = 0;
void write(const InputEvent& event) {
  size_t back = std::exchange(takenBack, 0);
  Control* const field = TextEntry::current();
  if (!field) return;
  back += toU32(field->composing).size();
  field->composing = event.kind == InputKind::Composing ? event.text : "";
  const size_t unseen = std::min(refused, back), letters = toU32(event.text).size();
  for (size_t i = unseen; i < back; ++i) field->backspace();
  const size_t entered = field->type(event.text);
  refused = letters - entered + (entered ? 0 : refused - unseen);
}
// Backspaces that come with new letters belong to them, as do the breaks of a pasted text, which comes in pieces.
bool belongsToText(const std::vector<InputEvent>& events, size_t i) {
  const Key key = events[i].key;
  if (events[i].kind != InputKind::Key || events[i].phase != InputPhase::Began) return false;
  if (key != Key::Backspace && key != Key::Return) return false;
  while (i < events.size() && events[i].kind == InputKind::Key) ++i;
  for (; i < events.size() && events[i].kind == InputKind::Text; ++i)
    if (key == Key::Backspace || events[i].text.find('\n') != std::string::npos) return true;
  return false;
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
    case InputKind::Composing: return write(event);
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

void InputState::comesUp(SceneObject& window, double unseenFor) {
  std::erase_if(unseen, [](const Unseen& one) { return Clock::realTime() >= one.until; });
  unseen.push_back({window, Clock::realTime() + unseenFor});
}
bool InputState::isUnseen(Vec2 position) {
  for (const Unseen& one : unseen)
    if (one.window && Clock::realTime() < one.until)
      for (SceneObject* hit = Pointer::under(position).get(); hit; hit = hit->parent())
        if (one.window == hit) return true;
  return false;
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
    if (belongsToText(events, i))
      takenBack += events[i].key == Key::Backspace;
    else
      guarded("an input", [&] { handle(events[i]); });
  if (Control* const field = TextEntry::current(); field && Input::keyboardClosed()) field->unfocus();
}
