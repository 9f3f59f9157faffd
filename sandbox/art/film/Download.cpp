#include "sandbox/art/film/Films.h"
#include "sandbox/art/film/Scenes.h"
#include "sandbox/art/film/Score.h"

using namespace film;

namespace {
constexpr float seconds = 6;

// He fishes by moonlight while the world is being prepared. All that moves comes back to where it was.
struct Lake {
  static constexpr float shore = 0.60f;
  static constexpr Vec2 moon{1.20f, 0.20f};
  Layer far = paintRange({.foot = 0.58f,
                          .tall = 0.30f,
                          .tops = 1.5f,
                          .lit = {0.40f, 0.50f, 0.64f},
                          .ink = {0.17f, 0.23f, 0.36f},
                          .mist = {0.36f, 0.45f, 0.58f},
                          .deep = 0.20f,
                          .seed = 14},
                         2.0f),
        near = paintRange({.foot = 0.63f,
                           .tall = 0.24f,
                           .tops = 1.1f,
                           .lit = {0.19f, 0.27f, 0.38f},
                           .ink = {0.06f, 0.09f, 0.17f},
                           .mist = {0.23f, 0.31f, 0.43f},
                           .deep = 0.20f,
                           .seed = 31,
                           .woods = 0.045f},
                          2.0f),
        bank = paintBank(), mist = paintMist(2.4f, 6, {0.62f, 0.72f, 0.84f, 0.5f});

  static float bankAt(float x) {
    return 0.80f - 0.04f * between(x, 0.5f, 0.1f) + 0.012f * noise(x * 11, 0, 4) +
           0.6f * std::pow(between(x, 0.58f, 0.82f), 1.2f);
  }
  static InkSheet paintBank() {
    InkSheet sheet = paintRange({.foot = 1,
                                 .tall = 0,
                                 .tops = 1.8f,
                                 .lit = {0.12f, 0.15f, 0.21f},
                                 .ink = {0.02f, 0.03f, 0.055f},
                                 .mist = {0.03f, 0.04f, 0.07f},
                                 .deep = 0.5f,
                                 .seed = 21,
                                 .line = bankAt},
                                wide + 0.01f);
    paintPine(sheet, {0.17f, 0.79f}, 0.66f, 0.20f, {0.015f, 0.022f, 0.042f});
    return sheet;
  }

  void paint(InkSheet& picture, float at) const {
    const float t = at / seconds, turn = t * fullTurn;
    paintSky(picture, {{0.020f, 0.035f, 0.10f},
                       {0.10f, 0.17f, 0.31f},
                       {0.34f, 0.44f, 0.58f},
                       moon,
                       0.050f,
                       {0.95f, 0.96f, 0.90f},
                       0.55f});
    stars(picture, turn);
    lay(picture, far, {0.04f, 0});
    drift(picture, t, 0.05f, 0.10f);
    lay(picture, near, {0.06f, 0});
    drift(picture, t, 0.08f, -0.06f);
    water(picture, turn);
    rings(picture, t);
    lay(picture, bank, {});
    const Vec2 feet{0.52f, bankAt(0.52f) + 0.008f};
    picture.glow(feet + Vec2{-0.16f, -0.045f}, 0.20f,
                 {1, 0.62f, 0.25f, 0.42f + 0.05f * std::sin(turn * 5) + 0.03f * std::sin(turn * 8)});
    lantern(picture, feet + Vec2{-0.16f, 0});
    ::paint(picture, Actor{wanderer, feet, 0.25f, {Act::Fish, t, 84, 5}, {0, 0, -0.01f * std::sin(turn)}},
            Backlight{moon, {0.80f, 0.88f, 0.98f, 0.85f}, {0.03f, 0.045f, 0.08f}, 0.72f});
    for (int i = 0; i < 14; ++i) {  // fireflies
      const auto own = [i](int what) { return noise(float(i) * 7.3f, float(what) * 2.7f, 5); };
      const Vec2 place{0.2f + own(1) * 1.3f + 0.05f * std::sin(turn + own(2) * 20),
                       0.62f + own(3) * 0.26f + 0.03f * std::sin(2 * turn + own(4) * 20)};
      const float bright = std::pow(0.5f + 0.5f * std::sin(float(1 + i % 3) * turn + own(5) * 30), 3.0f);
      picture.glow(place, 0.016f, {0.85f, 1, 0.55f, 0.75f * bright});
    }
  }

  static void stars(InkSheet& picture, float turn) {
    for (int i = 0; i < 90; ++i) {
      const auto own = [i](int what) { return noise(float(i) * 9.1f, float(what) * 4.3f, 17); };
      const Vec2 place{own(1) * 2.6f - 0.4f, own(2) * 0.5f - 0.08f};
      if ((place - moon).length() < 0.09f) continue;
      picture.glow(
          place, 0.0045f,
          {0.9f, 0.94f, 1, (0.35f + 0.6f * own(3)) * (0.75f + 0.25f * std::sin(turn * float(1 + i % 4) + float(i)))});
    }
  }
  // One veil goes while the next one comes, from where the first began.
  void drift(InkSheet& picture, float t, float speed, float up) const {
    const float place = 0.7f + up * 3;
    lay(picture, mist, {place + speed * t, up}, 1, 0.8f * (1 - t), true);
    lay(picture, mist, {place + speed * (t - 1), up}, 1, 0.8f * t, true);
  }
  static void water(InkSheet& picture, float turn) {
    for (int y = int(shore * height); y < height; ++y) {
      const float down = float(y) / height - shore, wave = 0.004f + 0.05f * down;
      for (int x = 0; x < width; ++x) {
        const float u = float(x) / height, v = 1 / (0.06f + down);
        const float ripple = std::sin(v * 9 + u * 5 + turn * 2) + 0.7f * std::sin(v * 15 - u * 9 + turn * 3) +
                             0.5f * std::sin(v * 23 + u * 17 - turn * 2);
        const int fromX = std::clamp(x + int(wave * 0.35f * ripple * height), 0, width - 1),
                  fromY = std::clamp(int((shore - down * 1.25f + wave * 0.35f * ripple) * height), 0,
                                     int(shore * height) - 1);
        const Color sky = picture.pixels()[size_t(fromY) * width + size_t(fromX)];
        Color& pixel = picture.pixels()[size_t(y) * width + size_t(x)];
        pixel = lerp(sky, {0.03f, 0.06f, 0.12f}, std::min(0.30f + 2.1f * down, 0.93f)).withAlpha(1);
        const float path = std::exp(-std::pow((u - moon.x) / (0.035f + 0.22f * down), 2.0f));
        const float glitter = between(ripple, 0.75f, 1.6f) * path * (1 - 1.8f * down);
        if (glitter > 0) pixel = lerp(pixel, {0.93f, 0.95f, 0.90f}, 0.75f * glitter).withAlpha(1);
      }
    }
  }
  static void rings(InkSheet& picture, float t) {  // about the float
    constexpr Vec2 middle{0.724f, 0.829f};
    for (const float later : {0.0f, 0.5f}) {
      const float grown = t * 2 + later - std::floor(t * 2 + later);
      std::vector<Vec2> ring;
      for (int i = 0; i <= 20; ++i)
        ring.push_back(middle + Vec2{std::cos(float(i) / 20 * fullTurn), 0.24f * std::sin(float(i) / 20 * fullTurn)} *
                                    (0.012f + 0.075f * grown));
      picture.stroke(ring, 0.0028f, {0.75f, 0.84f, 0.95f, 0.5f * (1 - grown) * std::min(grown * 8, 1.0f)}, 1);
    }
  }
  static void lantern(InkSheet& picture, Vec2 foot) {
    constexpr Color wood{0.05f, 0.035f, 0.03f};
    picture.shape({foot + Vec2{-0.017f, -0.058f}, foot + Vec2{0.017f, -0.058f}, foot + Vec2{0.020f, -0.012f},
                   foot + Vec2{-0.020f, -0.012f}},
                  {1, 0.86f, 0.55f}, {0.96f, 0.55f, 0.20f}, false);
    for (const float x : {-0.019f, 0.0f, 0.019f})
      picture.stroke({foot + Vec2{x * 0.88f, -0.060f}, foot + Vec2{x, -0.008f}}, 0.0035f, wood, 0.9f);
    picture.stroke({foot + Vec2{-0.024f, -0.060f}, foot + Vec2{0.024f, -0.060f}}, 0.008f, wood, 0.8f);
    picture.stroke({foot + Vec2{-0.025f, -0.009f}, foot + Vec2{0.025f, -0.009f}}, 0.007f, wood, 0.8f);
  }
};
}  // namespace

Film download() {
  const auto lake = std::make_shared<const Lake>();
  return {seconds, [=](InkSheet& picture, float at) { lake->paint(picture, at); }, downloadScore()};
}
