#include "login/art/SceneryDrawing.h"
#include "sandbox/art/film/Scenes.h"

using namespace film;

namespace {
constexpr Color ink{0.05f, 0.05f, 0.08f}, cream{1, 0.953f, 0.863f}, gold{0.93f, 0.76f, 0.42f};
constexpr float sweeps = 0.34f, writes = 0.40f, each = 0.30f, stamps = 2.40f, opens = 2.7f;
constexpr Vec2 sealAt{1.475f, 0.30f};

std::vector<float> runningInk() {  // where it comes late
  std::vector<float> all;
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const float u = float(x) / height, v = float(y) / height;
      all.push_back(1.5f * cloud(u * 3, v * 4, 8, 6) - 0.35f + 0.55f * std::abs(v - 0.44f) +
                    0.12f * std::abs(u - 1.1f));
    }
  return all;
}

// For each pixel of the name when the brush comes there, in letters.
std::vector<float> writingOrder(const Letters& name) {
  const auto arc = [](float from, float to) {
    std::vector<Vec2> way;
    for (int i = 0; i <= 24; ++i) {
      const float a = lerp(from, to, float(i) / 24) * fullTurn;
      way.push_back({0.5f + 0.40f * std::sin(a), 0.5f - 0.46f * std::cos(a)});
    }
    return way;
  };
  const std::vector<Vec2> v{{0.08f, 0}, {0.5f, 1}, {0.92f, 0}},
      o = arc(0, -1), a{{0.06f, 1}, {0.5f, 0}, {0.94f, 1}, {0.72f, 0.64f}, {0.28f, 0.64f}},
      d{{0.18f, 0},    {0.18f, 1},     {0.5f, 0.98f}, {0.82f, 0.78f},
        {0.90f, 0.5f}, {0.82f, 0.22f}, {0.5f, 0.02f}, {0.2f, 0.02f}},
      u{{0.16f, 0}, {0.16f, 0.6f}, {0.28f, 0.92f}, {0.5f, 1}, {0.72f, 0.92f}, {0.84f, 0.6f}, {0.84f, 0}};
  const std::vector<Vec2>* const ways[] = {&v, &o, &v, &a, &d, &u};
  std::vector<float> all;
  const float top = 0.24f * float(name.height), tall = 0.56f * float(name.height);
  for (int y = 0; y < name.height; ++y)
    for (int x = 0; x < name.width; ++x) {
      size_t letter = 0;
      while (letter + 2 < name.letter.size() && float(x) / float(name.width) >= name.letter[letter + 1]) ++letter;
      const float left = name.letter[letter] * float(name.width),
                  broad = (name.letter[letter + 1] - name.letter[letter]) * float(name.width);
      const Vec2 here{(float(x) - left) / broad, (float(y) - top) / tall};
      const std::vector<Vec2>& way = *ways[letter];
      float nearest = 9, when = 0, walked = 0, length = 0;
      for (size_t i = 1; i < way.size(); ++i) length += (way[i] - way[i - 1]).length();
      for (size_t i = 1; i < way.size(); walked += (way[i] - way[i - 1]).length(), ++i) {
        const Vec2 side = way[i] - way[i - 1], off = here - way[i - 1];
        const float part = clamp01((side.x * off.x + side.y * off.y) / (side.x * side.x + side.y * side.y)),
                    away = (off - side * part).length();
        if (away < nearest) nearest = away, when = (walked + part * side.length()) / length;
      }
      all.push_back(float(letter) + when);
    }
  return all;
}

// Paper, with the ink of one broad stroke in its alpha: 0 where it comes first, 1 where it never comes.
InkSheet paintPaper() {
  InkSheet sheet(width, height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      const float u = float(x) / height, v = float(y) / height, along = u / wide;
      const float fibre = 0.5f * cloud(u * 3, v * 3, 2) + 0.5f * noise(u * 140, v * 35, 6);
      const float middle = 0.445f - 0.05f * (along - 0.5f) + 0.012f * std::sin(along * 7),
                  half = 0.215f + 0.03f * std::sin(along * 3.1f);
      const float rough = 0.05f * noise(u * 9, v > middle, 21) + 0.05f * noise(u * 45, v > middle, 22);
      const float out = std::abs(v - middle) / half + rough, hair = noise(u * 1.6f, v * 95, 3),
                  fine = noise(u * 5, v * 210, 4);
      const float dry = 0.16f + 0.95f * between(along, 0.55f, 1.0f) + 0.3f * between(along, 0.10f, 0);
      const float wet = 1.08f - std::pow(out, 7.0f) - dry * (0.75f * hair + 0.35f * fine);
      const float drop = noise(u * 26, v * 26, 14) - 0.22f * std::max(out - 1, 0.0f);
      const bool inked = wet > 0.25f || (out > 1 && out < 1.7f && drop > 0.86f);
      Color& pixel = sheet.pixels()[size_t(y) * width + size_t(x)];
      pixel = lerp(Color{0.90f, 0.84f, 0.73f}, Color{0.97f, 0.935f, 0.86f}, fibre);
      pixel.a = inked ? std::min(0.92f * along + 0.06f * hair + (out > 1 ? 0.05f : 0), 0.98f) : 1;
    }
  return sheet;
}

}  // namespace

Title::Title(std::shared_ptr<const Dawn> dawn)
    : dawn_(std::move(dawn)),
      name_("VOVADU", 0.26f, {wide / 2, 0.42f}),
      motto_("검 하나로 강호를 걷다", 0.056f, {wide / 2, 0.665f}),
      mark_("강호", 0.050f, sealAt),
      order_(writingOrder(name_)),
      runs_(runningInk()),
      paper_(paintPaper()),
      seal_(drawSeal(64)) {}

void Title::paint(InkSheet& picture, float t) const {
  const float open = between(t, opens, opens + 1.3f), swept = between(t, 0.06f, sweeps);
  if (open > 0) dawn_->land(picture, 4.8f + 0.5f * (t - opens));
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      Color& pixel = picture.pixels()[size_t(y) * width + size_t(x)];
      const Color& sheet = paper_.pixels()[size_t(y) * width + size_t(x)];
      const float wet = clamp01((swept - sheet.a) * 40);
      if (open > 0) {  // letters need a darker ground
        const float off = (float(y) / height - 0.47f) * 3.4f;
        pixel = lerp(pixel, ink, 0.34f * std::exp(-off * off)).withAlpha(1);
      }
      if (open < 1) {  // the ink runs, and where it has run there is the world
        const float bleeds = open <= 0 ? 0 : clamp01((open * 1.7f - runs_[size_t(y) * width + size_t(x)]) * 6);
        pixel = lerp(lerp(sheet, ink, wet).withAlpha(1), pixel, bleeds);
      }
    }
  write(picture, t);
  stamp(picture, t);
  tell(picture, t);
  darken(picture, {1, 0.98f, 0.94f}, 1 - between(t, 0, 0.10f));
  darken(picture, colors::black, between(t, seconds - 0.55f, seconds - 0.08f));
}

void Title::write(InkSheet& picture, float t) const {
  const float now = (t - writes) / each;
  for (int y = 0; y < name_.height + 6; ++y)
    for (int x = 0; x < name_.width + 4; ++x) {
      Color& pixel = picture.pixels()[size_t(y + name_.top) * width + size_t(x + name_.left)];
      const auto written = [&](int x, int y) {
        if (x < 0 || y < 0 || x >= name_.width || y >= name_.height) return 0.0f;
        return name_.cover(x + name_.left, y + name_.top) *
               clamp01((now - order_[size_t(y) * size_t(name_.width) + size_t(x)]) * 9);
      };
      pixel = lerp(pixel, ink, 0.55f * written(x - 3, y - 5)).withAlpha(1);
      const float cover = written(x, y);
      if (cover <= 0) continue;
      const float fresh = std::exp(-(now - order_[size_t(y) * size_t(name_.width) + size_t(x)]) * 1.3f);
      pixel = lerp(pixel, lerp(cream, {1, 0.66f, 0.22f}, fresh), cover).withAlpha(1);
    }
}

void Title::stamp(InkSheet& picture, float t) const {
  const float near = lerp(2.4f, 1, between(t, stamps - 0.12f, stamps)),
              alpha = between(t, stamps - 0.12f, stamps - 0.03f);
  if (alpha <= 0) return;
  const float half = 0.062f * near, size = half * 2 * height;
  for (int y = 0; y < int(size); ++y)
    for (int x = 0; x < int(size); ++x) {
      const Color& red = seal_.pixels()[size_t(float(y) / size * 64) * 64 + size_t(float(x) / size * 64)];
      const int px = int((sealAt.x - half) * height) + x, py = int((sealAt.y - half) * height) + y;
      Color& pixel = picture.pixels()[size_t(py) * width + size_t(px)];
      pixel = lerp(pixel, red.withAlpha(1), red.a * alpha);
      if (near < 1.02f) pixel = lerp(pixel, cream, mark_.cover(px, py));
    }
}

// As the first screen has it: what the game is about, between two lines of gold.
void Title::tell(InkSheet& picture, float t) const {
  const float shown = between(t, opens + 0.5f, opens + 1.3f);
  if (shown <= 0) return;
  for (int y = motto_.top; y < motto_.top + motto_.height + 2; ++y)
    for (int x = motto_.left; x < motto_.left + motto_.width + 2; ++x) {
      Color& pixel = picture.pixels()[size_t(y) * width + size_t(x)];
      pixel = lerp(pixel, ink, 0.75f * shown * std::max(motto_.cover(x - 1, y - 1), motto_.cover(x - 1, y - 2)));
      pixel = lerp(pixel, cream, shown * motto_.cover(x, y)).withAlpha(1);
    }
  const float half = float(motto_.width) / height / 2 + 0.04f;
  for (const float side : {-1.0f, 1.0f}) {
    const float from = wide / 2 + side * half;
    picture.stroke({{from, 0.667f}, {from + side * 0.22f * shown, 0.667f}}, 0.0035f, gold.withAlpha(shown), 0.9f);
  }
}
