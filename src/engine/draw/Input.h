#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Math.h"

enum class InputKind {
  Touch,        // finger `id`; phase, position, delta
  MouseMove,    // position, delta
  MouseButton,  // `id` 0 left, 1 right, 2 middle; phase Began or Ended, position
  Wheel,        // delta in notches: y above 0 is away from the player; position
  Key,          // key, phase Began or Ended, repeated, shift, control
  Text,         // text: what was typed, whole letters
  Composing,    // text: letters still being put together by the input method, empty when it is done; caret in them
  Resized,      // position: the new size in pixels
  FocusLost,
  FocusGained,
  Quit,
};

enum class InputPhase { Began, Moved, Ended };

// Letters, digits and signs are their character, letters the capital one: Key('A'), Key('7'), Key('[').
enum class Key : int {
  None = 0,
  Tab = 9,
  Space = 32,
  Back = 256,  // Escape, or the device's back button
  Return,
  KeypadEnter,
  Backspace,
  Delete,
  Left,
  Right,
  Up,
  Down,
  Home,
  End,
  Shift,
  Control,
  Alt,
  F1,  // to F12, one after another
  F12 = F1 + 11,
};

// Places are pixels from the window's top left.
struct InputEvent {
  InputKind kind = InputKind::Quit;
  InputPhase phase = InputPhase::Began;
  int64_t id = 0;
  Vec2 position, delta;
  Key key = Key::None;
  bool repeated = false;  // a key that is held down; never a new press
  bool shift = false, control = false;
  std::string text;
  int caret = 0;
};

namespace Input {
std::vector<InputEvent> poll();  // all since the last call, oldest first; the frame loop alone calls it
void feed(InputEvent event);     // comes out of the next poll, after the device's own

// Text and composing events come only in between; `area`, in pixels, is kept free of the keyboard and the candidates.
void startTyping(Rect area);
void stopTyping();
bool keyboardClosed();  // by the player or the system, who tell nobody

std::string clipboard();
void setClipboard(const std::string& text);
}  // namespace Input
