#include "world/render/ScreenVeils.h"

#include "engine/base/Random.h"
#include "engine/draw/Redraw.h"
#include "engine/ui/Canvas.h"

namespace {
constexpr int width = 96, height = 54;

template <class Pixel>
Sprite made(Pixel pixel) {
  std::vector<uint32_t> pixels;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const float dx = (float(x) + 0.5f) / width * 2 - 1, dy = (float(y) + 0.5f) / height * 2 - 1;
      pixels.push_back(pixel(std::hypot(dx, dy)).rgba());
    }
  return {.name = "", .picture = makePicture(width, height, pixels)};
}
// Clear up to its middle ellipse, white at the corners.
const Sprite& rim() {
  static const Sprite one = made([](float away) { return Color{1, 1, 1, clamp01((away - 0.55f) / 0.85f)}; });
  return one;
}
const Sprite& noise() {
  static const Sprite one = [] {
    constexpr int across = 640, down = 360;  // fine, as on a film
    std::vector<uint32_t> pixels;
    for (uint32_t seed = 1; pixels.size() < across * down; pixels.push_back((seed >> 24) * 0x01010100 | 0xFF))
      seed = seed * 1664525 + 1013904223;
    return Sprite{.name = "", .picture = makePicture(across, down, pixels)};
  }();
  return one;
}
}  // namespace

void GrayScale::Render(Painter& painter) const {
  veils::over(painter, 1, amount, {}, true);
  veils::edges(painter, {0.03f, 0.03f, 0.05f, 0.8f * amount}, 0.5f);
}
void SideBlur::Render(Painter& painter) const {
  veils::again(painter, 2 + int(amount * 1.4f), [this](Vec2 at) {
    const float away = std::hypot(at.x * 2 - 1, at.y * 2 - 1);
    return veils::Shown{at, clamp01((away - 1 + radius) / 0.4f)};
  });
}

void veils::again(Painter& painter, int soft, const std::function<Shown(Vec2 place)>& lies) {
  constexpr int columns = 16, rows = 9;
  const Vec2 all = Screen::size();
  std::vector<Painter::Corner> corners;
  std::vector<int> triangles;
  for (int i = 0; i < (columns + 1) * (rows + 1); ++i) {
    const int x = i % (columns + 1), y = i / (columns + 1);
    const Vec2 at{float(x) / columns, float(y) / rows};
    const Shown shown = lies(at);
    const Vec2 pixel{std::round(at.x * all.x), std::round(at.y * all.y)};  // no seam shows between them
    corners.push_back({pixel, shown.from * all, shown.tint.withAlpha(shown.alpha)});
    if (x < columns && y < rows)
      triangles.insert(triangles.end(), {i, i + 1, i + columns + 2, i, i + columns + 2, i + columns + 1});
  }
  redraw(painter, corners, triangles, soft);
}
void veils::over(Painter& painter, int soft, float alpha, Vec2 moved, bool grey) {
  std::vector<Painter::Corner> corners;
  for (const Vec2 at : {Vec2{0, 0}, Vec2{1, 0}, Vec2{1, 1}, Vec2{0, 1}})
    corners.push_back({at * Screen::size(), (at + moved) * Screen::size(), colors::white.withAlpha(alpha)});
  redraw(painter, corners, {0, 1, 2, 0, 2, 3}, soft, grey);
}

void veils::edges(Painter& painter, Color color, float free) {
  const Vec2 s = Screen::size(), out = s * (0.5f * clamp01(free));
  painter.sprite(rim(), {-out.x / 2, -out.y / 2, s.x + out.x, s.y + out.y}, color);
}
void veils::darkness(Painter& painter) {
  static const Sprite hole = made([](float away) { return Color{1, 1, 1, clamp01((away - 0.3f) / 0.6f)}; });
  const Vec2 s = Screen::size();
  const Color night{0.02f, 0.02f, 0.04f, 0.97f};
  const Rect around{s.x * 0.3f, s.y * 0.14f, s.x * 0.4f, s.y * 0.72f};
  painter.sprite(hole, around, night);
  for (const Rect& side :
       {Rect{0, 0, s.x, around.y}, Rect{0, around.y + around.height, s.x, around.y},
        Rect{0, around.y, around.x, around.height}, Rect{around.x + around.width, around.y, around.x, around.height}})
    painter.fill(side, night);
}
void veils::grain(Painter& painter, float amount) {
  const Vec2 s = Screen::size(), by{Random::between(0.0f, 0.1f) * s.x, Random::between(0.0f, 0.1f) * s.y};
  painter.sprite(noise(), {-by.x, -by.y, s.x * 1.1f, s.y * 1.1f}, {1, 1, 1, 0.14f * amount});
}
