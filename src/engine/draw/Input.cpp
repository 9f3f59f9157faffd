#include "engine/draw/Input.h"

#include <SDL.h>

#include "engine/draw/Stretched.h"

Vec2 stretchedPicture;

namespace {
std::vector<InputEvent> fed;
std::map<SDL_FingerID, Vec2> fingers;  // where each was last: a lifted finger tells no step of its own

Key keyOf(SDL_Keycode code) {
  if (code >= 'a' && code <= 'z') return Key(code - 'a' + 'A');
  if (code > ' ' && code < 127) return Key(code);
  if (code >= SDLK_F1 && code <= SDLK_F12) return Key(int(Key::F1) + (code - SDLK_F1));
  if (code >= SDLK_KP_1 && code <= SDLK_KP_9) return Key('1' + (code - SDLK_KP_1));
  switch (code) {
    case SDLK_KP_0: return Key('0');
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::Back;
    case SDLK_RETURN: return Key::Return;
    case SDLK_KP_ENTER: return Key::KeypadEnter;
    case SDLK_BACKSPACE: return Key::Backspace;
    case SDLK_DELETE: return Key::Delete;
    case SDLK_TAB: return Key::Tab;
    case SDLK_SPACE: return Key::Space;
    case SDLK_LEFT: return Key::Left;
    case SDLK_RIGHT: return Key::Right;
    case SDLK_UP: return Key::Up;
    case SDLK_DOWN: return Key::Down;
    case SDLK_HOME: return Key::Home;
    case SDLK_END: return Key::End;
    case SDLK_LSHIFT:
    case SDLK_RSHIFT: return Key::Shift;
    case SDLK_LCTRL:
    case SDLK_RCTRL: return Key::Control;
    case SDLK_LALT:
    case SDLK_RALT: return Key::Alt;
    default: return Key::None;
  }
}

struct WindowScale {
  Vec2 pixels, perUnit{1, 1};  // the desktop may count in larger units than pixels
  explicit WindowScale(Uint32 window) {
    SDL_Window* shown = SDL_GetWindowFromID(window);
    if (!shown) return;
    int unitsX = 0, unitsY = 0, x = 0, y = 0;
    SDL_GetWindowSize(shown, &unitsX, &unitsY);
    SDL_GetWindowSizeInPixels(shown, &x, &y);
    pixels = stretchedPicture == Vec2{} ? Vec2{float(x), float(y)} : stretchedPicture;
    if (unitsX > 0 && unitsY > 0) perUnit = {pixels.x / float(unitsX), pixels.y / float(unitsY)};
  }
};

std::optional<InputEvent> touch(const SDL_TouchFingerEvent& finger) {
  const Vec2 at = Vec2{finger.x, finger.y} * WindowScale(finger.windowID).pixels;
  const bool began = finger.type == SDL_FINGERDOWN, ended = finger.type == SDL_FINGERUP;
  const Vec2 before = began || !fingers.count(finger.fingerId) ? at : fingers[finger.fingerId];
  if (ended)
    fingers.erase(finger.fingerId);
  else
    fingers[finger.fingerId] = at;
  return InputEvent{.kind = InputKind::Touch,
                    .phase = began   ? InputPhase::Began
                             : ended ? InputPhase::Ended
                                     : InputPhase::Moved,
                    .id = finger.fingerId,
                    .position = at,
                    .delta = at - before};
}

std::optional<InputEvent> mouseMove(const SDL_MouseMotionEvent& mouse) {
  const Vec2 scale = WindowScale(mouse.windowID).perUnit;
  return InputEvent{.kind = InputKind::MouseMove,
                    .phase = InputPhase::Moved,
                    .position = Vec2{float(mouse.x), float(mouse.y)} * scale,
                    .delta = Vec2{float(mouse.xrel), float(mouse.yrel)} * scale};
}

std::optional<InputEvent> mouseButton(const SDL_MouseButtonEvent& mouse) {
  const int id = mouse.button == SDL_BUTTON_LEFT ? 0 : mouse.button == SDL_BUTTON_RIGHT ? 1 : 2;
  return InputEvent{.kind = InputKind::MouseButton,
                    .phase = mouse.state == SDL_PRESSED ? InputPhase::Began : InputPhase::Ended,
                    .id = id,
                    .position = Vec2{float(mouse.x), float(mouse.y)} * WindowScale(mouse.windowID).perUnit};
}

std::optional<InputEvent> wheel(const SDL_MouseWheelEvent& wheel) {
  const float direction = wheel.direction == SDL_MOUSEWHEEL_FLIPPED ? -1 : 1;
  return InputEvent{.kind = InputKind::Wheel,
                    .position = Vec2{float(wheel.mouseX), float(wheel.mouseY)} * WindowScale(wheel.windowID).perUnit,
                    .delta = Vec2{wheel.preciseX, wheel.preciseY} * direction};
}

std::optional<InputEvent> key(const SDL_KeyboardEvent& key) {
  const Key known = keyOf(key.keysym.sym);
  if (known == Key::None) return std::nullopt;
  return InputEvent{.kind = InputKind::Key,
                    .phase = key.state == SDL_PRESSED ? InputPhase::Began : InputPhase::Ended,
                    .key = known,
                    .repeated = key.repeat != 0,
                    .shift = (key.keysym.mod & KMOD_SHIFT) != 0,
                    .control = (key.keysym.mod & (KMOD_CTRL | KMOD_GUI)) != 0};
}

std::optional<InputEvent> window(const SDL_WindowEvent& window) {
  switch (window.event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
      stretchedPicture = {};
      return InputEvent{.kind = InputKind::Resized, .position = WindowScale(window.windowID).pixels};
    case SDL_WINDOWEVENT_FOCUS_LOST: return InputEvent{.kind = InputKind::FocusLost};
    case SDL_WINDOWEVENT_FOCUS_GAINED: return InputEvent{.kind = InputKind::FocusGained};
    default: return std::nullopt;
  }
}

std::optional<InputEvent> translated(const SDL_Event& event) {
  switch (event.type) {
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: return touch(event.tfinger);
    case SDL_MOUSEMOTION: return mouseMove(event.motion);
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: return mouseButton(event.button);
    case SDL_MOUSEWHEEL: return wheel(event.wheel);
    case SDL_KEYDOWN:
    case SDL_KEYUP: return key(event.key);
    case SDL_TEXTINPUT: return InputEvent{.kind = InputKind::Text, .text = event.text.text};
    case SDL_TEXTEDITING:
      return InputEvent{.kind = InputKind::Composing, .text = event.edit.text, .caret = event.edit.start};
    case SDL_WINDOWEVENT: return window(event.window);
    case SDL_APP_DIDENTERBACKGROUND: return InputEvent{.kind = InputKind::FocusLost};
    case SDL_APP_WILLENTERFOREGROUND: return InputEvent{.kind = InputKind::FocusGained};
    case SDL_QUIT: return InputEvent{.kind = InputKind::Quit};
    default: return std::nullopt;
  }
}
}  // namespace

std::vector<InputEvent> Input::poll() {
  std::vector<InputEvent> events;
  if (SDL_WasInit(SDL_INIT_VIDEO)) {
    SDL_Event event;
    while (SDL_PollEvent(&event))
      if (auto known = translated(event)) events.push_back(std::move(*known));
  }
  std::move(fed.begin(), fed.end(), std::back_inserter(events));
  fed.clear();
  return events;
}

void Input::feed(InputEvent event) { fed.push_back(std::move(event)); }

void Input::startTyping(Rect area) {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return;
  const Vec2 scale = WindowScale(SDL_GetWindowID(SDL_GetKeyboardFocus())).perUnit;
  const SDL_Rect free{int(area.x / scale.x), int(area.y / scale.y), int(area.width / scale.x),
                      int(area.height / scale.y)};
  SDL_SetTextInputRect(&free);
  SDL_StartTextInput();
}

void Input::stopTyping() {
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_StopTextInput();
}
bool Input::keyboardClosed() { return SDL_WasInit(SDL_INIT_VIDEO) && !SDL_IsTextInputActive(); }

namespace {
std::string ownClipboard;  // without a display
}

std::string Input::clipboard() {
  if (!SDL_WasInit(SDL_INIT_VIDEO)) return ownClipboard;
  char* text = SDL_GetClipboardText();
  std::string copy = text ? text : "";
  SDL_free(text);
  return copy;
}

void Input::setClipboard(const std::string& text) {
  ownClipboard = text;
  if (SDL_WasInit(SDL_INIT_VIDEO)) SDL_SetClipboardText(text.c_str());
}
