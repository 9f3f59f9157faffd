#include "sandbox/evening/Machine.h"

#include <SDL.h>

#include "devtools/AskedPainter.h"
#include "engine/Engine.h"
#include "engine/media/Sound.h"
#include "engine/ui/Canvas.h"

namespace {
Uint32 shown = 0;  // the window's number

SDL_Keycode codeOf(Key key) {
  static const std::map<Key, SDL_Keycode> others{
      {Key::Back, SDLK_AC_BACK},  {Key::Return, SDLK_RETURN}, {Key::Backspace, SDLK_BACKSPACE},
      {Key::Delete, SDLK_DELETE}, {Key::Left, SDLK_LEFT},     {Key::Right, SDLK_RIGHT},
      {Key::Up, SDLK_UP},         {Key::Down, SDLK_DOWN},     {Key::Control, SDLK_LCTRL},
      {Key::F1, SDLK_F1}};
  if (const auto other = others.find(key); other != others.end()) return other->second;
  return key >= Key('A') && key <= Key('Z') ? int(key) - 'A' + 'a' : int(key);
}
template <size_t Length>
void write(char (&to)[Length], const std::string& text) {
  text.copy(to, Length - 1);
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
  auto painter = std::make_unique<AskedPainter>(Painter::window("", width, height));
  while (!SDL_GetWindowFromID(++shown)) continue;
  return painter;
}

void machine::tell(const InputEvent& event) {
  const int phase = int(event.phase);
  SDL_Event told{};
  switch (event.kind) {
    case InputKind::Touch: {
      constexpr Uint32 types[] = {SDL_FINGERDOWN, SDL_FINGERMOTION, SDL_FINGERUP};
      const Vec2 all = Screen::size();
      told.tfinger = {.type = types[phase],
                      .fingerId = event.id,
                      .x = event.position.x / all.x,
                      .y = event.position.y / all.y,
                      .windowID = shown};
      break;
    }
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
