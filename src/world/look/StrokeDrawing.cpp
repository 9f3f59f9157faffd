#include "world/look/StrokeDrawing.h"

#include "engine/draw/InkSheet.h"

namespace {
constexpr Vec2 middle{0.5f, 0.5f};
Vec2 around(float angle, float radius) { return middle + Vec2{std::cos(angle), std::sin(angle)} * radius; }

void arc(InkSheet& sheet, float radius, float from, float length, float width, Color color, float tail = 0.15f) {
  std::vector<Vec2> way;
  const int steps = std::max(3, int(length * 4));
  for (int i = 0; i <= steps; ++i) way.push_back(around(from + length * float(i) / float(steps), radius));
  sheet.stroke(way, width, color, tail);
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
  sheet.glow(middle, 0.40f, {1, 1, 1, 0.55f});
  for (int i = 0; i < 9; ++i) {
    const float turn = float(i) * fullTurn / 9 + (i % 3 ? 0.12f : -0.08f), reach = i % 2 ? 0.29f : 0.48f;
    sheet.stroke({around(turn, 0.03f), around(turn + 0.03f, reach * 0.5f), around(turn, reach)},
                 i % 2 ? 0.045f : 0.065f, colors::white, 0);
  }
  sheet.glow(middle, 0.16f, colors::white);
}

void slash(InkSheet& sheet) {
  std::vector<Vec2> outer, inner;
  for (int i = 0; i <= 12; ++i) {
    const float t = float(i) / 12, angle = 3.5f + t * 2.9f, belly = std::sin(t * fullTurn / 2);
    outer.push_back(Vec2{0.5f, 0.62f} + Vec2{std::cos(angle), std::sin(angle)} * 0.46f);
    inner.push_back(Vec2{0.5f, 0.62f} + Vec2{std::cos(angle), std::sin(angle)} * (0.46f - 0.17f * belly));
  }
  std::vector<Vec2> blade = outer;
  blade.insert(blade.end(), inner.rbegin(), inner.rend());
  sheet.shape(blade, {1, 1, 1, 0.85f}, {1, 1, 1, 0.45f}, false);
  sheet.stroke(outer, 0.030f, colors::white, 0);
  for (const float inwards : {0.40f, 0.35f}) {
    std::vector<Vec2> hair;
    for (int i = 2; i <= 9; ++i) {
      const float angle = 3.5f + float(i) / 12 * 2.9f;
      hair.push_back(Vec2{0.5f, 0.62f} + Vec2{std::cos(angle), std::sin(angle)} * inwards);
    }
    sheet.stroke(hair, 0.012f, {1, 1, 1, 0.8f}, 0);
  }
}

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

struct Drawing {
  void (*draw)(InkSheet&);
  int width, height;
};
const Drawing drawings[] = {{ring, 160, 160},  {seal, 256, 256}, {whirl, 192, 192}, {burst, 128, 128},
                            {slash, 160, 160}, {glow, 64, 64},   {beam, 64, 128},   {smoke, 96, 96},
                            {bolt, 80, 160},   {dart, 128, 128}, {petal, 32, 32},   {chevron, 64, 64}};
}  // namespace

const Sprite& drawnStroke(StrokeShape shape) {
  static std::array<Sprite, std::size(drawings)> sprites;
  Sprite& sprite = sprites[size_t(shape)];
  if (!sprite.picture) {
    const Drawing& drawing = drawings[size_t(shape)];
    InkSheet sheet(drawing.width, drawing.height);
    drawing.draw(sheet);
    sprite.picture = sheet.picture();
  }
  return sprite;
}
