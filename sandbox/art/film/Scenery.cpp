#include "sandbox/art/film/Scenery.h"

#include <bit>
#include <cmath>

namespace film {
namespace {
float chance(int x, int y, int seed) {
  uint32_t h = uint32_t(x) * 374761393u + uint32_t(y) * 668265263u + uint32_t(seed) * 2246822519u;
  h = (h ^ h >> 13) * 1274126177u;
  return float((h ^ h >> 16) & 0xFFFF) / 65535;
}
void over(Color& under, const Color& above, float alpha) {
  under.r += (above.r - under.r) * alpha;
  under.g += (above.g - under.g) * alpha;
  under.b += (above.b - under.b) * alpha;
}
// Sharp tops, wide valleys.
float ridges(float x, float y, float seed, int layers) {
  float sum = 0, size = 0.5f, weight = 1;
  for (int i = 0; i < layers; ++i, size *= 0.5f, x = x * 2.07f + 3.1f, y = y * 2.07f + 1.7f) {
    const float sharp = 1 - std::abs(2 * noise(x, y, seed + float(i)) - 1);
    sum += size * sharp * sharp * weight;
    weight = clamp01(sharp * 1.6f);
  }
  return sum;
}
}  // namespace

float noise(float x, float y, float seed) {
  const float left = std::floor(x), top = std::floor(y), s = x - left, t = y - top;
  const int ix = int(left), iy = int(top), is = int(seed * 13);
  const float u = s * s * (3 - 2 * s), v = t * t * (3 - 2 * t);
  return lerp(lerp(chance(ix, iy, is), chance(ix + 1, iy, is), u),
              lerp(chance(ix, iy + 1, is), chance(ix + 1, iy + 1, is), u), v);
}
float cloud(float x, float y, float seed, int layers) {
  float sum = 0, size = 0.5f;
  for (int i = 0; i < layers; ++i, size *= 0.5f, x = x * 2.03f + 5.3f, y = y * 2.03f + 2.9f)
    sum += size * noise(x, y, seed + float(i));
  return sum / (1 - size * 2);
}
float between(float at, float from, float to) {
  const float t = clamp01((at - from) / (to - from));
  return t * t * (3 - 2 * t);
}

void paintSky(InkSheet& picture, const Sky& sky) {
  Color* pixel = picture.pixels().data();
  for (int y = 0; y < height; ++y) {
    const float down = float(y) / height;
    const Color air = down < 0.5f ? lerp(sky.top, sky.middle, down * 2) : lerp(sky.middle, sky.low, down * 2 - 1);
    for (int x = 0; x < width; ++x, ++pixel) {
      const float dx = float(x) / height - sky.sun.x, dy = down - sky.sun.y, away = std::sqrt(dx * dx + dy * dy);
      *pixel = air;
      const float halo = sky.radius / (away + sky.radius * 0.6f);
      over(*pixel, sky.light, std::min(sky.glow * 0.62f * halo * halo, 0.92f));
      over(*pixel, sky.light, clamp01((sky.radius - away) * height * 0.7f));
      pixel->a = 1;
    }
  }
}

namespace {
// Steep tops, each another one, that stand before and behind each other.
float mountains(const Range& range, float x) {
  float highest = 0;
  for (int cell = int(std::floor(x)) - 1; cell <= int(std::floor(x)) + 1; ++cell)
    for (int one = 0; one < 2; ++one) {
      const auto own = [&](int what) { return chance(cell, what + one * 7, int(range.seed)); };
      const float away = std::abs(x - float(cell) - own(1)) / lerp(0.55f, 1.1f, own(2)),
                  tall = lerp(0.35f, 1.0f, own(3) * own(3));
      if (away < 1) highest = std::max(highest, tall * std::pow(1 - away, lerp(1.0f, 1.7f, own(4))));
    }
  const float rough = ridges(x * 1.9f, 0.5f, range.seed, 5) - 0.4f;
  return highest * (1 + 0.25f * rough) + 0.16f * rough;
}
void paintWoods(InkSheet& sheet, const Range& range, const std::vector<float>& crests) {
  const Color ink = lerp(range.ink, {0.02f, 0.02f, 0.04f}, 0.3f);
  for (float x = 0; x < sheet.width(); x += range.woods * 0.16f) {
    const int at = int(x * 977);
    const float dense = noise(x * 4, 0.5f, range.seed + 3);
    if (chance(at, 1, 5) > (dense - 0.35f) * 3) continue;
    const float size = range.woods * lerp(0.35f, 1.0f, chance(at, 2, 5)) * (0.5f + dense);
    const float foot = crests[size_t(std::min(x * height, float(sheet.pixelsWide() - 1)))] + size * 0.15f;
    std::vector<Vec2> fir;  // ragged, from its tip down one side and up the other
    for (int side = -1; side <= 1; side += 2)
      for (int i = 0; i <= 5; ++i) {
        const int row = side < 0 ? i : 5 - i;
        const float down = float(row) / 5,
                    half = size * 0.24f * down * lerp(0.75f, 1.25f, chance(at, row + 3 * side, 6));
        fir.push_back({x + float(side) * half, foot - size * (1 - down)});
        if (side < 0) fir.push_back({x - half * 0.55f, foot - size * (1 - down) - size * 0.015f});
        if (side > 0) fir.insert(fir.end() - 1, {x + half * 0.55f, foot - size * (1 - down) - size * 0.015f});
      }
    sheet.shape(fir, ink, ink, false);
  }
}
}  // namespace

InkSheet paintRange(const Range& range, float wide) {
  InkSheet sheet(int(wide * height), height);
  std::vector<float> crests(size_t(sheet.pixelsWide()));
  for (int x = 0; x < sheet.pixelsWide(); ++x) {
    const float at = float(x) / height;
    crests[size_t(x)] = range.line ? range.line(at) : range.foot - range.tall * mountains(range, at * range.tops);
  }
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < sheet.pixelsWide(); ++x) {
      const float down = float(y) / height - crests[size_t(x)];
      const float cover = clamp01(down * height + 0.5f);
      if (cover <= 0) continue;
      // Its flanks are ridges too, that run down from the crest.
      const float u = float(x) / height * range.tops * 3.2f, v = down * range.tops * 2.3f;
      const float bend = noise(u * 0.6f, v * 0.9f, range.seed + 31) * 1.4f;
      const float here = ridges(u + bend, v, range.seed + 5, 4), aside = ridges(u + bend + 0.09f, v, range.seed + 5, 4);
      const float light = clamp01(0.42f + (here - aside) * 3.4f + (here - 0.45f) * 0.5f);
      Color color = lerp(range.ink, range.lit, light * std::exp(-down * 1.4f / range.deep));
      const float below = float(y) / height - range.foot + range.deep;  // the mist lies level, whatever rises out of it
      const float haze = between(below * (0.85f + 0.3f * noise(u * 0.5f, v * 0.3f, 3)), 0, range.deep * 1.25f);
      color = lerp(color, range.mist, haze);
      color.a = cover;
      sheet.pixels()[size_t(y) * size_t(sheet.pixelsWide()) + size_t(x)] = color;
    }
  if (range.woods > 0) paintWoods(sheet, range, crests);
  return sheet;
}

void paintPine(InkSheet& sheet, Vec2 foot, float tall, float leans, Color ink) {
  const auto at = [&](float x, float up) { return foot + Vec2{(x + leans * up * up) * tall, -up * tall}; };
  sheet.stroke({at(0.06f, -0.45f), at(0.03f, -0.05f), at(-0.03f, 0.25f), at(0.05f, 0.55f), at(0.01f, 0.97f)},
               tall * 0.085f, ink, 0.18f);
  // Needles stand in flat clouds on their boughs.
  const auto bough = [&](float up, float x, float size) {
    const Vec2 from = at(0, up - 0.08f), to = at(x, up);
    sheet.stroke({from, lerp(from, to, 0.5f) + Vec2{0, tall * 0.03f}, to}, tall * 0.028f, ink, 0.3f);
    for (int i = 0; i < 70; ++i) {
      const float t = (float(i) + 0.5f) / 35 - 1, own = chance(i, int(up * 100), 4),
                  high = std::sqrt(1 - t * t) * (i % 2 ? 0.42f : 0.30f);
      const Vec2 foot = to + Vec2{t * size, -own * high * size * 0.8f} * tall;
      for (int needle = -2; needle <= 2; ++needle)
        sheet.stroke({foot, foot + Vec2{0.075f * float(needle) + t * 0.05f, -0.15f + 0.03f * float(std::abs(needle))} *
                                       (size * tall)},
                     tall * 0.005f, ink, 0.5f);
    }
  };
  bough(0.98f, 0.02f, 0.20f), bough(0.80f, -0.26f, 0.17f), bough(0.74f, 0.27f, 0.18f), bough(0.56f, 0.38f, 0.15f),
      bough(0.50f, -0.34f, 0.13f);
}

InkSheet paintMist(float wide, float seed, Color color) {
  InkSheet sheet(int(wide * height), height);
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < sheet.pixelsWide(); ++x) {
      const float u = float(x) / float(sheet.pixelsWide()), v = float(y) / height, middle = std::sin(v * 3.14159f);
      const float here = cloud(u * wide * 1.6f, v * 6, seed, 5), before = cloud((u - 1) * wide * 1.6f, v * 6, seed, 5);
      const float dense = lerp(here, before, u);  // its end goes over into its beginning
      const float alpha = clamp01((dense - 0.40f) * 3.2f) * middle * middle;
      sheet.pixels()[size_t(y) * size_t(sheet.pixelsWide()) + size_t(x)] = color.withAlpha(color.a * alpha);
    }
  return sheet;
}

void lay(InkSheet& picture, const Layer& layer, Vec2 moved, float near, float alpha, bool round) {
  using Four = float __attribute__((vector_size(16)));  // a colour at once: most of a film's time is spent here
  const auto read = [](const Color& color) { return std::bit_cast<Four>(color); };
  const int across = layer.pixelsWide(), down = layer.pixelsHigh();
  const Color* const from = layer.pixels().data();
  for (int y = 0; y < height; ++y) {
    const float v = ((float(y) / height - 0.5f) / near + 0.5f + moved.y) * height;
    const int top = int(std::floor(v));
    if (top + 1 < layer.begins) continue;
    const Color *upper = from + size_t(std::clamp(top, 0, down - 1)) * size_t(across),
                *lower = from + size_t(std::clamp(top + 1, 0, down - 1)) * size_t(across);
    const float low = v - float(top), step = 1 / near;
    float u = ((0 - wide / 2) / near + wide / 2 + moved.x) * height;
    if (round) u -= std::floor(u / float(across)) * float(across);
    Color* to = &picture.pixels()[size_t(y) * width];
    for (int x = 0; x < width; ++x, ++to, u += step) {
      if (round && u >= float(across)) u -= float(across);
      const int left = std::clamp(int(u), 0, across - 1), next = left + 1 < across ? left + 1 : round ? 0 : left;
      const float right = clamp01(u - float(left));
      const Four high = read(upper[left]) * (1 - right) + read(upper[next]) * right,
                 deep = read(lower[left]) * (1 - right) + read(lower[next]) * right,
                 color = (high * (1 - low) + deep * low) * alpha;
      *to = std::bit_cast<Color>(read(*to) * (1 - color[3]) + color);
    }
  }
}
Layer::Layer(InkSheet sheet) : InkSheet(std::move(sheet)) {
  for (Color& pixel : pixels()) pixel.r *= pixel.a, pixel.g *= pixel.a, pixel.b *= pixel.a;
  const auto seen = std::ranges::find_if(pixels(), [](const Color& pixel) { return pixel.a > 0; });
  begins = int((seen - pixels().begin()) / pixelsWide());
}

void darken(InkSheet& picture, Color towards, float part) {
  if (part <= 0) return;
  for (Color& pixel : picture.pixels()) over(pixel, towards, part);
}
}  // namespace film
