#include "world/look/StrokeDrawing.h"

#include "engine/Engine.h"
#include "engine/draw/InkSheet.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "engine/services/Background.h"

namespace {
constexpr Vec2 middle{0.5f, 0.5f};
constexpr Color black{0.05f, 0.04f, 0.06f, 0.80f};
Vec2 around(float angle, float radius) { return middle + Vec2{std::cos(angle), std::sin(angle)} * radius; }

void arc(InkSheet& sheet, float radius, float from, float length, float width, Color color, float tail = 0.15f) {
  std::vector<Vec2> way;
  const int steps = std::max(3, int(length * 4));
  for (int i = 0; i <= steps; ++i) way.push_back(around(from + length * float(i) / float(steps), radius));
  sheet.stroke(way, width, color, tail);
}

float random(uint32_t& seed) { return float((seed = seed * 1664525u + 1013904223u) >> 8) / float(1 << 24); }

// What flies off a full brush: drops of all sizes, most of them one way.
void inkDrops(InkSheet& sheet, float from, float to, int count, Color color, uint32_t seed) {
  for (int i = 0; i < count; ++i) {
    const float aside = random(seed) - 0.5f, far = random(seed), large = random(seed);
    const float turn = (i % 3 ? -0.6f : 2.5f) + 3.2f * aside, out = lerp(from, to, far),
                size = (0.010f + 0.050f * large * large) * (1.2f - 0.7f * far);
    const Vec2 head = around(turn, out), ahead = (head - middle) / out, side{-ahead.y, ahead.x};
    sheet.shape({head - ahead * size * (2 + 3 * far), head + side * size * 0.9f, head + ahead * size,
                 head - side * size * 0.8f},
                color, color);
  }
}

void ring(InkSheet& sheet) {
  sheet.glow(middle, 0.5f, {1, 1, 1, 0.10f});
  arc(sheet, 0.43f, 0.4f, 3.3f, 0.060f, colors::white, 0.3f);
  arc(sheet, 0.43f, 3.5f, 3.3f, 0.045f, colors::white, 0.3f);
  arc(sheet, 0.38f, 2.1f, 2.4f, 0.014f, {1, 1, 1, 0.7f});
}

void seal(InkSheet& sheet) {
  sheet.glow(middle, 0.48f, {1, 1, 1, 0.34f});
  for (const auto& [radius, width] : {std::pair{0.465f, 0.034f}, {0.31f, 0.022f}, {0.17f, 0.018f}})
    for (const float half : {0.0f, fullTurn / 2})
      arc(sheet, radius, half, fullTurn / 2 + 0.06f, width, colors::white, 0.8f);
  constexpr int trigrams[] = {0b111, 0b110, 0b101, 0b100, 0b000, 0b001, 0b010, 0b011};
  for (int place = 0; place < 8; ++place) {
    const float turn = fullTurn * float(place) / 8;
    const Vec2 out{std::cos(turn), std::sin(turn)}, along{-out.y, out.x};
    for (int bar = 0; bar < 3; ++bar) {
      const Vec2 at = middle + out * (0.350f + 0.035f * float(bar));
      const float half = 0.062f;
      if (trigrams[place] >> bar & 1) {
        sheet.stroke({at - along * half, at + along * half}, 0.028f, colors::white, 0.9f);
      } else {
        sheet.stroke({at - along * half, at - along * (half * 0.2f)}, 0.028f, colors::white, 0.9f);
        sheet.stroke({at + along * (half * 0.2f), at + along * half}, 0.028f, colors::white, 0.9f);
      }
    }
  }
  // yin and yang in the middle
  sheet.stroke({around(-fullTurn / 4, 0.16f), middle + Vec2{0.075f, -0.07f}, middle, middle + Vec2{-0.075f, 0.07f},
                around(fullTurn / 4, 0.16f)},
               0.024f, colors::white, 0.5f);
}

void whirl(InkSheet& sheet) {
  for (int i = 0; i < 9; ++i)
    arc(sheet, 0.22f + 0.028f * float(i), float(i) * 1.9f, 2.6f, 0.048f - 0.003f * float(i),
        {1, 1, 1, 0.55f + 0.05f * float(i)}, 0.05f);
  sheet.glow(middle, 0.48f, {1, 1, 1, 0.25f});
}

void burst(InkSheet& sheet) {
  inkDrops(sheet, 0.22f, 0.46f, 12, black, 5);
  sheet.glow(middle, 0.38f, {1, 1, 1, 0.60f});
  constexpr float reaches[] = {0.48f, 0.24f, 0.38f, 0.20f, 0.46f, 0.28f, 0.40f, 0.22f, 0.34f};
  for (const bool ink : {true, false})
    for (int i = 0; i < 9; ++i) {
      const float turn = float(i) * fullTurn / 9 + (i % 3 ? 0.14f : -0.10f), reach = reaches[i],
                  wide = 0.05f + 0.08f * reach;
      const Vec2 aside = ink ? Vec2{0.010f, 0.014f} : Vec2{};
      sheet.stroke(
          {around(turn, 0.02f) + aside, around(turn + 0.03f, reach * 0.4f) + aside, around(turn, reach) + aside}, wide,
          ink ? black : colors::white, 0);
    }
  sheet.glow(middle, 0.20f, colors::white);
}

// A wet brush that was drawn along an arc, and dry at its end.
void slash(InkSheet& sheet) {
  const Vec2 pivot{0.5f, 0.62f};
  const auto at = [&](float t, float radius) {
    const float angle = 3.45f + t * 3.0f;
    return pivot + Vec2{std::cos(angle), std::sin(angle)} * radius;
  };
  const auto crescent = [&](float out, float belly, float from, float to) {
    std::vector<Vec2> outer, inner;
    for (int i = 0; i <= 14; ++i) {
      const float t = lerp(from, to, float(i) / 14), part = float(i) / 14;
      const float thick = belly * std::sin(std::pow(part, 1.5f) * fullTurn / 2);  // heaviest where it lands
      outer.push_back(at(t, out)), inner.push_back(at(t, out - thick));
    }
    outer.insert(outer.end(), inner.rbegin(), inner.rend());
    return outer;
  };
  sheet.shape(crescent(0.485f, 0.215f, 0, 1), black, black, false);
  sheet.shape(crescent(0.462f, 0.160f, 0.04f, 0.97f), {1, 1, 1, 0.95f}, {1, 1, 1, 0.75f}, false);
  for (int i = 0; i < 5; ++i) {  // bristles
    std::vector<Vec2> hair;
    for (int k = 0; k <= 6; ++k)
      hair.push_back(at(0.22f + 0.05f * float(i) + 0.08f * float(k), 0.33f - 0.026f * float(i)));
    sheet.stroke(hair, 0.012f, i % 2 ? black : Color{1, 1, 1, 0.8f}, 0);
  }
}

void cut(InkSheet& sheet) {
  const std::vector<Vec2> way{{0.01f, 0.52f}, {0.35f, 0.495f}, {0.70f, 0.50f}, {0.99f, 0.485f}};
  sheet.stroke(way, 0.048f, black, 0);
  sheet.stroke(way, 0.028f, colors::white, 0);
  sheet.stroke({{0.30f, 0.530f}, {0.58f, 0.528f}, {0.90f, 0.505f}}, 0.010f, black, 0);
}

void charm(InkSheet& sheet) {
  sheet.glow(middle, 0.5f, {1, 1, 1, 0.35f});
  sheet.shape({{0.33f, 0.08f}, {0.67f, 0.08f}, {0.67f, 0.92f}, {0.33f, 0.92f}}, black, black, false);
  sheet.shape({{0.36f, 0.11f}, {0.64f, 0.11f}, {0.64f, 0.89f}, {0.36f, 0.89f}}, colors::white, {0.95f, 0.95f, 0.95f},
              false);
  constexpr Color red{0.70f, 0.10f, 0.08f};
  sheet.stroke({{0.41f, 0.20f}, {0.59f, 0.19f}}, 0.035f, red, 0.7f);
  sheet.stroke({{0.50f, 0.17f}, {0.50f, 0.46f}}, 0.032f, red, 0.7f);
  sheet.stroke({{0.42f, 0.33f}, {0.58f, 0.32f}}, 0.030f, red, 0.7f);
  sheet.stroke({{0.57f, 0.45f}, {0.42f, 0.55f}, {0.58f, 0.64f}, {0.44f, 0.80f}}, 0.034f, red, 0.4f);
}

void crack(InkSheet& sheet) {
  uint32_t seed = 11;
  sheet.glow(middle, 0.30f, {0.05f, 0.04f, 0.05f, 0.55f});
  for (int i = 0; i < 9; ++i) {
    const float turn = (float(i) + 0.5f * random(seed)) * fullTurn / 9, out = 0.30f + 0.19f * random(seed);
    std::vector<Vec2> way{around(turn, 0.03f)};
    for (int k = 1; k <= 4; ++k) way.push_back(around(turn + (random(seed) - 0.5f) * 0.35f, out * float(k) / 4));
    for (size_t k = 1; k < way.size(); ++k) {
      const float thin = 1 - 0.2f * float(k);
      sheet.stroke({way[k - 1], way[k]}, 0.050f * thin, black, 0.7f);
      sheet.stroke({way[k - 1], way[k]}, 0.020f * thin, colors::white, 0.7f);
    }
  }
}

void splash(InkSheet& sheet) { inkDrops(sheet, 0.10f, 0.47f, 26, {1, 1, 1, 0.92f}, 3); }

void glow(InkSheet& sheet) {
  for (int i = 0; i < 2; ++i) sheet.glow(middle, 0.5f, {1, 1, 1, 0.8f});
}

// Half as wide as it is high, brightest at its foot.
void beam(InkSheet& sheet) {
  const int wide = sheet.pixelsWide(), high = sheet.pixelsHigh();
  for (int y = 0; y < high; ++y)
    for (int x = 0; x < wide; ++x) {
      const float aside = std::fabs((float(x) + 0.5f) / float(wide) * 2 - 1), up = 1 - (float(y) + 0.5f) / float(high);
      const float edge = 0.92f - 0.25f * up, light = clamp01(1 - aside / edge);
      const float ends = clamp01(up * 14) * (1 - up);
      sheet.pixels()[size_t(y * wide + x)] = {1, 1, 1, ends * (0.55f * light * light + (aside < 0.16f ? 0.35f : 0))};
    }
}

void smoke(InkSheet& sheet) {
  for (int i = 0; i < 16; ++i) {
    const float turn = float(i) * 2.4f, away = 0.05f + 0.018f * float(i);
    sheet.glow(around(turn, away * 0.85f), 0.30f - 0.009f * float(i), {1, 1, 1, 0.20f});
  }
  for (int i = 0; i < 3; ++i) arc(sheet, 0.15f + 0.06f * float(i), float(i) * 2, 1.9f, 0.016f, {1, 1, 1, 0.22f}, 0);
}

void bolt(InkSheet& sheet) {
  const std::vector<Vec2> way{{0.30f, 0.00f}, {0.20f, 0.20f}, {0.33f, 0.24f}, {0.17f, 0.50f},
                              {0.32f, 0.55f}, {0.22f, 0.78f}, {0.27f, 1.00f}};
  for (size_t i = 1; i < way.size(); ++i) sheet.stroke({way[i - 1], way[i]}, 0.062f, black, 0.8f);
  for (size_t i = 1; i < way.size(); ++i) {
    sheet.stroke({way[i - 1], way[i]}, 0.070f, {1, 1, 1, 0.30f}, 0.8f);
    sheet.stroke({way[i - 1], way[i]}, 0.026f, colors::white, 0.8f);
  }
  for (const auto& [from, to] : {std::pair{way[2], Vec2{0.46f, 0.36f}}, {way[3], Vec2{0.03f, 0.62f}}})
    sheet.stroke({from, to}, 0.020f, {1, 1, 1, 0.8f}, 0);
}

void dart(InkSheet& sheet) {
  sheet.glow({0.82f, 0.5f}, 0.16f, colors::white);
  sheet.glow({0.82f, 0.5f}, 0.30f, {1, 1, 1, 0.5f});
  sheet.stroke({{0.02f, 0.5f}, {0.40f, 0.49f}, {0.86f, 0.5f}}, 0.075f, {1, 1, 1, 0.75f}, 0);
  sheet.stroke({{0.20f, 0.44f}, {0.50f, 0.45f}, {0.78f, 0.48f}}, 0.022f, {1, 1, 1, 0.8f}, 0);
  sheet.stroke({{0.14f, 0.57f}, {0.46f, 0.55f}, {0.78f, 0.52f}}, 0.022f, {1, 1, 1, 0.8f}, 0);
}

void petal(InkSheet& sheet) {
  sheet.shape({{0.10f, 0.62f}, {0.42f, 0.30f}, {0.88f, 0.26f}, {0.78f, 0.60f}, {0.42f, 0.78f}}, colors::white,
              {1, 1, 1, 0.7f});
}
void chevron(InkSheet& sheet) {
  sheet.shape({{0.14f, 0.20f}, {0.50f, 0.38f}, {0.86f, 0.20f}, {0.50f, 0.88f}}, colors::white, {0.85f, 0.85f, 0.85f},
              false);
  sheet.outline(0.06f, {0.10f, 0.05f, 0.04f, 0.9f}, 0.3f);
}

// In the order of StrokeShape, each with its name in content.
constexpr struct {
  std::string_view name;
  void (*draw)(InkSheet&);
  int width, height;
} drawings[] = {
    {"Ring", ring, 160, 160},   {"Seal", seal, 256, 256}, {"Whirl", whirl, 192, 192}, {"Burst", burst, 128, 128},
    {"Slash", slash, 160, 160}, {"Glow", glow, 64, 64},   {"Beam", beam, 64, 128},    {"Smoke", smoke, 96, 96},
    {"Bolt", bolt, 80, 160},    {"Dart", dart, 128, 128}, {"Petal", petal, 32, 32},   {"Chevron", chevron, 64, 64},
    {"Cut", cut, 192, 192},     {"Charm", charm, 96, 96}, {"Crack", crack, 160, 160}, {"Splash", splash, 128, 128}};
static_assert(std::size(drawings) == size_t(StrokeShape::Splash) + 1);
}  // namespace

StrokeShape strokeShape(std::string_view name) {
  for (size_t i = 0; i < std::size(drawings); ++i)
    if (drawings[i].name == name) return StrokeShape(i);
  throw Failure("no stroke has this shape");
}

namespace {
std::array<Sprite, std::size(drawings)> strokes;

void keep(size_t shape, std::shared_ptr<Picture> picture) {
  if (strokes[shape].picture) return;
  strokes[shape] = {.name = "Stroke_" + std::string(drawings[shape].name), .picture = std::move(picture)};
  Sprites::add("Strokes", strokes[shape]);  // screens ask for it by its name
}
std::shared_ptr<Picture> draw(size_t shape) {
  InkSheet sheet(drawings[shape].width, drawings[shape].height);
  drawings[shape].draw(sheet);
  return sheet.picture();
}
}  // namespace

void drawStrokesAhead() {
  static bool began = false;
  if (!Engine::painter() || std::exchange(began, true)) return;
  for (size_t shape = 0; shape < strokes.size(); ++shape) {
    const auto picture = std::make_shared<std::shared_ptr<Picture>>();
    const auto work = [=] {
      *picture = draw(shape);
      (*picture)->waitPacked();
    };
    Background::runSoon(work, [=] { keep(shape, *picture); });
  }
}

const Sprite& drawnStroke(StrokeShape shape) {
  const Sprite& sprite = strokes[size_t(shape)];
  if (!sprite.picture) keep(size_t(shape), draw(size_t(shape)));
  return sprite;
}
