#include "sandbox/evening/Machine.h"

#include <SDL.h>

#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/draw/InTurn.h"
#include "engine/media/Sound.h"
#include "engine/ui/Canvas.h"

namespace {
Uint32 shown = 0;  // the window's number
bool hasMouse = false, isWatched = false;

// While he looks at it, it makes ready and lets go what it shows as for a player. A single frame shows all at once.
class Window : public AskedPainter, public InTurn {
 public:
  explicit Window(Painter* own) : AskedPainter(std::unique_ptr<Painter>(own)), own_(*own) {}
  void forgetUnseen() override { own_.forgetUnseen(); }
  void inTurn(size_t bytes) override { ::inTurn(own_, isWatched ? bytes : SIZE_MAX); }
  void makeReady(const Pictures& pictures) override {
    if (isWatched) ::makeReady(own_, pictures);
  }

 private:
  Painter& own_;
};

SDL_Keycode codeOf(Key key) {
  if (hasMouse && key == Key::Back) return SDLK_ESCAPE;
  if (hasMouse && key == Key('0')) return SDLK_KP_0;
  if (hasMouse && key >= Key('1') && key <= Key('9')) return SDLK_KP_1 + int(key) - '1';
  static const std::map<Key, SDL_Keycode> others{
      {Key::Back, SDLK_AC_BACK},  {Key::Return, SDLK_RETURN}, {Key::Backspace, SDLK_BACKSPACE},
      {Key::Delete, SDLK_DELETE}, {Key::Left, SDLK_LEFT},     {Key::Right, SDLK_RIGHT},
      {Key::Up, SDLK_UP},         {Key::Down, SDLK_DOWN},     {Key::Control, SDLK_LCTRL},
      {Key::Home, SDLK_HOME},     {Key::End, SDLK_END},       {Key::KeypadEnter, SDLK_KP_ENTER},
      {Key::Shift, SDLK_LSHIFT},  {Key::Alt, SDLK_LALT},      {Key::F1, SDLK_F1}};
  if (const auto other = others.find(key); other != others.end()) return other->second;
  return key >= Key('A') && key <= Key('Z') ? int(key) - 'A' + 'a' : int(key);
}
template <size_t Length>
void write(char (&to)[Length], const std::string& text) {
  text.copy(to, Length - 1);
}
// The desktop counts in the window's own units.
struct Place {
  int x = 0, y = 0;
  explicit Place(Vec2 pixels) {
    SDL_GetWindowSize(SDL_GetWindowFromID(shown), &x, &y);
    x = int(pixels.x / Screen::size().x * float(x)), y = int(pixels.y / Screen::size().y * float(y));
  }
};
SDL_Event byMouse(InputPhase phase, Place place) {
  SDL_Event told{};
  if (phase == InputPhase::Moved)
    told.motion = {.type = SDL_MOUSEMOTION, .windowID = shown, .x = place.x, .y = place.y};
  else
    told.button = {.type = Uint32(phase == InputPhase::Began ? SDL_MOUSEBUTTONDOWN : SDL_MOUSEBUTTONUP),
                   .windowID = shown,
                   .button = SDL_BUTTON_LEFT,
                   .state = Uint8(phase == InputPhase::Began ? SDL_PRESSED : SDL_RELEASED),
                   .x = place.x,
                   .y = place.y};
  return told;
}
}  // namespace

void machine::start() {
  SDL_setenv("SDL_VIDEODRIVER", "dummy", 1);
  SDL_setenv("SDL_AUDIODRIVER", "dummy", 1);
  SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
  SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // who ends the evening means no window
  Sounds::open();
  Engine::start(window(int(Screen::size().x), int(Screen::size().y)));
}
std::unique_ptr<Painter> machine::window(int width, int height) {
  auto painter = std::make_unique<Window>(Painter::window("", width, height).release());
  while (!SDL_GetWindowFromID(++shown)) continue;
  return painter;
}

void machine::tell(const InputEvent& event) {
  const int phase = int(event.phase);
  SDL_Event told{};
  switch (event.kind) {
    case InputKind::Touch: {
      if (hasMouse && event.id == 1) {
        told = byMouse(event.phase, Place(event.position));
        break;
      }
      constexpr Uint32 types[] = {SDL_FINGERDOWN, SDL_FINGERMOTION, SDL_FINGERUP};
      const Vec2 all = Screen::size();
      told.tfinger = {.type = types[phase],
                      .fingerId = event.id,
                      .x = event.position.x / all.x,
                      .y = event.position.y / all.y,
                      .windowID = shown};
      break;
    }
    case InputKind::Wheel: {
      const Place place(event.position);
      told.wheel = {
          .type = SDL_MOUSEWHEEL, .windowID = shown, .preciseY = event.delta.y, .mouseX = place.x, .mouseY = place.y};
      break;
    }
    case InputKind::FocusLost:
    case InputKind::FocusGained:
      told.window = {.type = SDL_WINDOWEVENT,
                     .windowID = shown,
                     .event = Uint8(event.kind == InputKind::FocusLost ? SDL_WINDOWEVENT_FOCUS_LOST
                                                                       : SDL_WINDOWEVENT_FOCUS_GAINED)};
      break;
    case InputKind::Key:
      told.key = {.type = phase ? SDL_KEYUP : SDL_KEYDOWN,
                  .windowID = shown,
                  .state = Uint8(phase ? SDL_RELEASED : SDL_PRESSED)};
      told.key.keysym.sym = codeOf(event.key);
      if (event.control) told.key.keysym.mod = KMOD_LCTRL;
      break;
    case InputKind::Text: told.text.type = SDL_TEXTINPUT, write(told.text.text, event.text); break;
    case InputKind::Composing: told.edit.type = SDL_TEXTEDITING, write(told.edit.text, event.text); break;
    default: throw std::invalid_argument("no hand does that");
  }
  SDL_PushEvent(&told);
}
void machine::useMouse(bool his) { hasMouse = his; }
void machine::watch(bool his) {
  isWatched = his;
  AskedPainter::watch(his);
}
void machine::loseCard() {
  SDL_Event told{.type = SDL_RENDER_DEVICE_RESET};
  SDL_PushEvent(&told);
}
