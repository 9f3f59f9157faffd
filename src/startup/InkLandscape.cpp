#include "startup/InkLandscape.h"

#include "engine/Precompiled.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"

const InkLandscape InkLandscape::dawn{{0.16f, 0.19f, 0.27f},
                                      {0.87f, 0.66f, 0.46f},
                                      {0.08f, 0.10f, 0.15f},
                                      {0.80f, 0.66f, 0.55f},
                                      {1, 0.90f, 0.74f},
                                      {0.80f, 0.50f},
                                      0.080f,
                                      1.3f};
const InkLandscape InkLandscape::night{{0.03f, 0.04f, 0.09f},
                                       {0.18f, 0.24f, 0.36f},
                                       {0.02f, 0.03f, 0.06f},
                                       {0.30f, 0.37f, 0.48f},
                                       {0.95f, 0.95f, 0.88f},
                                       {0.26f, 0.24f},
                                       0.085f,
                                       4.1f};
const InkLandscape InkLandscape::cave{{0.05f, 0.04f, 0.05f},
                                      {0.32f, 0.16f, 0.10f},
                                      {0.04f, 0.02f, 0.03f},
                                      {0.42f, 0.20f, 0.12f},
                                      {1, 0.62f, 0.30f},
                                      {0.50f, 0.52f},
                                      0.045f,
                                      7.7f};
const InkLandscape InkLandscape::autumn{{0.30f, 0.38f, 0.42f},
                                        {0.92f, 0.84f, 0.68f},
                                        {0.22f, 0.13f, 0.09f},
                                        {0.90f, 0.80f, 0.64f},
                                        {1, 0.97f, 0.88f},
                                        {0.30f, 0.30f},
                                        0.07f,
                                        11.2f};

namespace {
constexpr int ridges = 5;

// Height of a ridge's crest, as a part of the picture from the top; far ridges lie higher and are smoother.
float crest(int ridge, float x, float seed) {
  const float near = float(ridge) / (ridges - 1), base = 0.50f + near * 0.34f, rough = 0.10f + near * 0.03f;
  float y = 0, size = 1, wave = 2.1f + near * 1.4f;
  for (int octave = 0; octave < 6; ++octave, size *= 0.48f, wave *= 2.07f) {
    const float s = std::sin(x * wave + seed * float(octave + 1) + float(ridge) * 2.7f);
    y += size * (1 - 2 * std::abs(s));  // sharp tops, wide valleys
  }
  return base - rough * y * 0.55f;
}
}  // namespace

std::shared_ptr<Picture> InkLandscape::draw(int width, int height) const {
  std::vector<float> crests(size_t(width) * ridges);
  for (int x = 0; x < width; ++x)
    for (int r = 0; r < ridges; ++r)
      crests[size_t(x * ridges + r)] = crest(r, float(x) / float(height), seed) * float(height);

  std::vector<uint32_t> pixels(size_t(width) * size_t(height));
  const float radius = lightSize * float(height);
  const Vec2 sun{lightAt.x * float(width), lightAt.y * float(height)};
  uint32_t grain = 1;
  for (int y = 0; y < height; ++y) {
    const float down = float(y) / float(height);
    const Color sky = lerp(skyTop, skyBottom, std::min(down * 1.6f, 1.0f));
    for (int x = 0; x < width; ++x) {
      const float away = std::hypot(float(x) - sun.x, float(y) - sun.y) / radius;
      const float glow = away < 1 ? 1 : 0.55f / (away * away);
      Color c = lerp(sky, light, std::min(away < 1 ? clamp01((1 - away) * radius) * 0.45f + 0.55f : glow, 1.0f));
      for (int r = 0; r < ridges; ++r) {
        const float below = float(y) - crests[size_t(x * ridges + r)];
        if (below <= -1) continue;
        const float near = float(r) / (ridges - 1);
        const float wash = std::exp(-below / (float(height) * (0.10f + near * 0.14f)));  // ink runs out downwards
        const Color body = lerp(mist, ink, (0.28f + near * 0.68f) * (0.25f + 0.75f * wash));
        c = lerp(c, body, std::min(below + 1, 1.0f));
      }
      grain = grain * 1664525u + 1013904223u;
      const float paper = (float(grain >> 24) / 255 - 0.5f) * 0.016f;
      pixels[size_t(y) * size_t(width) + size_t(x)] = Color{c.r + paper, c.g + paper, c.b + paper}.rgba();
    }
  }
  return makePicture(width, height, pixels);
}

void InkLandscape::drawAhead(const std::string& atlas, const std::string& name, int width, int height) const {
  constexpr int coarse = 16;
  Sprites::add(atlas, {name, draw(width / coarse, height / coarse)});
  const auto whole = [landscape = *this, width, height] {
    auto picture = landscape.draw(width, height);
    if (picture) picture->waitPacked();
    return picture;
  };
  drawBeside(whole, [atlas, name](const auto& picture) { Sprites::add(atlas, {name, picture}); });
}
