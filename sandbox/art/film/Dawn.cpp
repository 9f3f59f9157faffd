#include "sandbox/art/film/Scenes.h"

using namespace film;

namespace {
float ledgeAt(float x) {
  const float rough = 0.014f * noise(x * 9, 0, 2) + 0.008f * noise(x * 31, 0, 3);
  return 0.785f + 0.05f * between(x, 0.2f, 0.9f) - 0.07f * between(x, 0.9f, 0) + rough +
         0.9f * std::pow(between(x, 1.02f, 1.5f), 0.8f);
}
InkSheet paintLedge() {
  InkSheet sheet = paintRange({.foot = 1,
                               .tall = 0,
                               .tops = 1.6f,
                               .lit = {0.26f, 0.16f, 0.15f},
                               .ink = {0.03f, 0.03f, 0.055f},
                               .mist = {0.05f, 0.04f, 0.07f},
                               .deep = 0.6f,
                               .seed = 37,
                               .line = ledgeAt},
                              2.4f);
  paintPine(sheet, {0.26f, 0.79f}, 0.60f, 0.16f, {0.025f, 0.028f, 0.045f});
  return sheet;
}

float risen(float t) { return between(t, -0.6f, 5.2f); }
Vec2 sunAt(float t) { return {1.13f - 0.0044f * t, 0.57f - 0.21f * risen(t)}; }

void crane(InkSheet& picture, Vec2 at, float beat) {
  const float up = 0.012f * std::sin(beat * fullTurn);
  constexpr Color ink{0.10f, 0.09f, 0.15f, 0.85f};
  picture.stroke({at + Vec2{-0.024f, -up}, at + Vec2{-0.011f, -up * 1.1f - 0.004f}, at,
                  at + Vec2{0.011f, -up * 1.1f - 0.004f}, at + Vec2{0.024f, -up}},
                 0.0055f, ink, 0.2f);
  picture.stroke({at + Vec2{-0.010f, 0.002f}, at, at + Vec2{0.016f, -0.002f}}, 0.004f, ink, 0.3f);
}
}  // namespace

Dawn::Dawn()
    : far_(paintRange({.foot = 0.60f,
                       .tall = 0.34f,
                       .tops = 1.9f,
                       .lit = {0.72f, 0.52f, 0.48f},
                       .ink = {0.42f, 0.35f, 0.43f},
                       .mist = {0.95f, 0.70f, 0.52f},
                       .deep = 0.20f,
                       .seed = 4},
                      2.2f)),
      middle_(paintRange({.foot = 0.72f,
                          .tall = 0.46f,
                          .tops = 1.3f,
                          .lit = {0.62f, 0.41f, 0.37f},
                          .ink = {0.20f, 0.19f, 0.29f},
                          .mist = {0.88f, 0.62f, 0.48f},
                          .deep = 0.26f,
                          .seed = 12},
                         2.3f)),
      near_(paintRange({.foot = 0.90f,
                        .tall = 0.40f,
                        .tops = 0.9f,
                        .lit = {0.36f, 0.24f, 0.24f},
                        .ink = {0.08f, 0.09f, 0.15f},
                        .mist = {0.70f, 0.48f, 0.41f},
                        .deep = 0.30f,
                        .seed = 27,
                        .woods = 0.035f},
                       2.5f)),
      ledge_(paintLedge()),
      mist_(paintMist(2.4f, 5, {0.98f, 0.78f, 0.60f, 0.75f})) {}

void Dawn::range(InkSheet& picture, const Layer& layer, float t, float part) const {
  lay(picture, layer, {0.1f + 0.022f * t * part, 0.02f * part * (1 - risen(t))}, 1 + 0.006f * t * part);
}

void Dawn::land(InkSheet& picture, float t) const {
  const float rise = risen(t), pan = 0.022f * t;
  const Vec2 sun = sunAt(t);
  paintSky(picture, {lerp(Color{0.06f, 0.08f, 0.18f}, Color{0.17f, 0.25f, 0.42f}, rise),
                     lerp(Color{0.24f, 0.19f, 0.33f}, Color{0.80f, 0.53f, 0.45f}, rise),
                     lerp(Color{0.70f, 0.36f, 0.30f}, Color{1.00f, 0.79f, 0.50f}, rise),
                     sun,
                     0.062f,
                     {1, 0.92f, 0.72f},
                     0.5f + 0.7f * rise});
  const auto drift = [&](float part, float up, float alpha) {
    lay(picture, mist_, {pan * part + part * 1.1f + 0.018f * part * t, up}, 1, alpha, true);
  };
  range(picture, far_, t, 0.25f), drift(0.4f, 0.06f, 0.55f);
  range(picture, middle_, t, 0.5f), drift(0.9f, -0.10f, 0.6f);
  range(picture, near_, t, 1), drift(1.5f, -0.24f, 0.7f);
  darken(picture, {0.05f, 0.06f, 0.14f}, 0.5f * (1 - rise));
}

void Dawn::paint(InkSheet& picture, float t) const {
  land(picture, t);
  const float rise = risen(t), pan = 0.022f * t;
  const Vec2 sun = sunAt(t);
  for (int i = 0; i < 5; ++i)
    crane(picture,
          Vec2{0.55f + 0.115f * t + 0.055f * float(i) + 0.02f * noise(float(i), 1, 1),
               0.36f - 0.022f * t + 0.030f * std::abs(float(i) - 1.4f)},
          t * 1.5f + 0.37f * float(i));
  constexpr float nearest = 1.8f;
  range(picture, ledge_, t, nearest);
  const float closer = 1 + 0.006f * t * nearest;
  const Vec2 feet{(0.84f - 0.1f - pan * nearest - wide / 2) * closer + wide / 2,
                  (ledgeAt(0.84f) + 0.010f - 0.02f * nearest * (1 - rise) - 0.5f) * closer + 0.5f};
  ::paint(picture,
          Actor{wanderer,
                feet,
                0.30f * closer,
                {Act::Stand, t * 0.25f, 112, 4},
                {0, 0.012f, -0.075f + 0.02f * std::sin(t * 4)}},
          Backlight{sun, {1, 0.80f, 0.52f, 0.95f}, {0.05f, 0.05f, 0.08f}, 0.80f});
  darken(picture, colors::black, 1 - between(t, 0, 0.9f));
}
