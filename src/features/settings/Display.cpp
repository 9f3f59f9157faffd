#include "features/settings/Display.h"

#include "engine/Engine.h"
#include "engine/services/Device.h"
#include "engine/services/Preferences.h"
#include "engine/ui/Canvas.h"

namespace {
constexpr const char *width = "ResolutionWidth", *height = "ResolutionHeight", *pace = "PC_Vsync", *mode = "ScreenMode";

// The largest first.
constexpr display::Size offered[] = {{3840, 2160, "16 : 9"}, {2560, 1440, "16 : 9"}, {2560, 1080, "21 : 9"},
                                     {2340, 1080, "19 : 9"}, {2048, 1536, "4 : 3"},  {1920, 1080, "16 : 9"},
                                     {1600, 1200, "4 : 3"},  {1600, 900, "16 : 9"},  {1280, 960, "4 : 3"},
                                     {1280, 720, "16 : 9"}};
}  // namespace

std::string display::Size::text() const {
  return *ratio ? fmt::format("{} X {} ( {} )", width, height, ratio) : fmt::format("{} X {}", width, height);
}

display::Size display::whole() {
  const Vec2 all = Engine::painter() ? Engine::painter()->display() : Vec2{};
  for (const Size& one : offered)
    if (one.width == int(all.x) && one.height == int(all.y)) return one;  // its shape is known
  return {int(all.x), int(all.y)};
}
std::vector<display::Size> display::sizes() {
  const Size all = whole();
  std::vector<Size> fitting;
  for (const Size& one : offered)
    if (one.width <= all.width && one.height <= all.height) fitting.push_back(one);
  if (fitting.empty()) fitting.push_back({int(Screen::size().x), int(Screen::size().y)});  // it stays as it is
  return fitting;
}
size_t display::chosen() {
  const std::vector<Size> all = sizes();
  constexpr int framed = int(Painter::Window::Framed);
  const Size atFirst = Preferences::number(mode, framed) == framed ? Size{1600, 900} : all[0];  // as the program begins
  for (size_t i = 0; i < all.size(); ++i)
    if (all[i].width == Preferences::number(width, atFirst.width) &&
        all[i].height == Preferences::number(height, atFirst.height))
      return i;
  return 0;
}
void display::choose(size_t size) {
  const Size its = sizes().at(size);
  Preferences::set(width, its.width);
  Preferences::set(height, its.height);
  if (Painter* const painter = Engine::painter()) painter->put(painter->window(), its.width, its.height);
}
void display::put(Painter::Window how) {
  Preferences::set(mode, int(how));
  const Size its = sizes().at(chosen());
  if (Painter* const painter = Engine::painter()) painter->put(how, its.width, its.height);
}
bool display::keepsPace() { return Preferences::number(pace, 1) == 1; }
void display::keepPace(bool keeps) {
  Preferences::set(pace, int(keeps));
  if (Painter* const painter = Engine::painter()) painter->keepPace(keeps);
}
void display::restore() {
  if (!keepsPace()) keepPace(false);
  const auto how = Painter::Window(Preferences::number(mode, int(Painter::Window::Framed)));
  if (how == Painter::Window::Exclusive || how == Painter::Window::Borderless) return put(how);
  if (Preferences::number(width, -1) > 0) return choose(chosen());
  if (Services::get<Device>().facts().handheld) return;  // there the window fills it
  // On a small display the title bar would lie beside it, and buttons of the game.
  const Size all = whole();
  const Vec2 now = Screen::size();
  const float part = 0.9f * std::min(float(all.width) / now.x, float(all.height) / now.y);
  if (part > 0 && part < 1) Engine::painter()->put(Painter::Window::Framed, int(now.x * part), int(now.y * part));
}
