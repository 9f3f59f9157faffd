#include "sandbox/art/film/Scenes.h"

using namespace film;

namespace {
constexpr float strikes = 1.62f, ground = 0.845f;
const FigureLook rival{.job = 1, .head = Head::Kerchief};

void grass(InkSheet& picture, float t, int row, int count, float tall) {
  for (int i = 0; i < count; ++i) {
    const float x = wide * (float(i) + noise(float(i) * 3.3f, float(row), 7)) / float(count),
                own = noise(float(i) * 1.7f, 5, float(row));
    const float size = tall * lerp(0.45f, 1.1f, own),
                sway = (0.30f + 0.22f * std::sin(t * 2.6f - x * 3 + own * 4)) * size;
    const Vec2 foot{x, ground + 0.02f + 0.115f * float(row) + 0.03f * own};
    picture.stroke({foot, foot + Vec2{sway * 0.25f, -size * 0.6f}, foot + Vec2{sway, -size}}, 0.0065f,
                   {0.035f, 0.01f, 0.015f}, 0.25f);
    if (i % 3 == 0) picture.oval(foot + Vec2{sway * 1.02f, -size * 1.02f}, {0.0045f, 0.014f}, {0.05f, 0.015f, 0.02f});
  }
}

void leaves(InkSheet& picture, float t) {
  for (int i = 0; i < 26; ++i) {
    const auto own = [i](int what) { return noise(float(i) * 5.7f, float(what) * 3.1f, 11); };
    const float way = own(1) * 2.6f + t * (0.35f + 0.35f * own(2)), turn = t * 3 + own(3) * 9;
    const Vec2 at{way - std::floor(way / 2.2f) * 2.2f - 0.2f, own(4) * 1.1f - 0.1f + 0.05f * std::sin(turn)};
    const Vec2 half{std::cos(turn) * 0.009f, std::sin(turn * 1.3f) * 0.006f};
    picture.stroke({at - half, at + Vec2{0, 0.002f}, at + half}, 0.008f, {0.16f, 0.03f, 0.03f, 0.95f}, 0.1f);
  }
}

// The blade's light, from one side of the picture to the other.
void flash(InkSheet& picture, float after) {
  constexpr Vec2 from{-0.1f, 0.785f}, way{2.0f, -0.31f};
  const float bright = after < 0.09f ? 1 : std::exp(-(after - 0.09f) * 3.2f), reaches = (after + 0.04f) / 0.09f;
  const float length = way.length(), broad = 0.4f + 0.6f * bright;
  Color* pixel = picture.pixels().data();
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x, ++pixel) {
      if (after < 0.045f) {  // for a moment all is the other way round
        const float grey = 1 - (pixel->r * 0.5f + pixel->g * 0.4f + pixel->b * 0.1f);
        *pixel = {grey * grey, grey * grey, grey * grey * 1.02f, 1};
      }
      const Vec2 off = Vec2{float(x), float(y)} / height - from;
      const float along = (off.x * way.x + off.y * way.y) / (length * length);
      const float away = std::abs(off.x * way.y - off.y * way.x) / length /
                         (broad * (0.35f + 0.65f * std::sin(clamp01(along) * 3.14159f)));
      const float light =
          bright * clamp01((reaches - along) * 12) *
          (std::exp(-away * away * 36000) + 0.50f * std::exp(-away * 55) + 0.16f * std::exp(-away * 11));
      if (light > 0.004f) *pixel = lerp(*pixel, {1, 0.97f, 0.90f}, std::min(light, 1.0f));
    }
}
}  // namespace

Duel::Duel()
    : hills_(paintRange({.foot = 0.80f,
                         .tall = 0.20f,
                         .tops = 1.4f,
                         .lit = {0.60f, 0.17f, 0.08f},
                         .ink = {0.34f, 0.09f, 0.07f},
                         .mist = {0.80f, 0.32f, 0.14f},
                         .deep = 0.20f,
                         .seed = 8},
                        2.2f)),
      field_(paintRange(
          {.foot = 1,
           .tall = 0,
           .tops = 1,
           .lit = {0.08f, 0.02f, 0.02f},
           .ink = {0.03f, 0.01f, 0.015f},
           .mist = {0.02f, 0.01f, 0.01f},
           .deep = 0.4f,
           .seed = 9,
           .line = [](float x) { return ground - 0.004f + 0.012f * noise(x * 3, 0, 5) + 0.02f * std::abs(x - 0.9f); }},
          2.2f)),
      mist_(paintMist(2.2f, 9, {1, 0.62f, 0.28f, 0.5f})) {}

void Duel::paint(InkSheet& picture, float t) const {
  const float after = t - strikes, closer = 1.02f + 0.02f * t;
  const Vec2 sun{wide / 2, 0.50f};
  paintSky(picture,
           {{0.20f, 0.04f, 0.06f}, {0.72f, 0.17f, 0.08f}, {1, 0.55f, 0.20f}, sun, 0.315f, {1, 0.83f, 0.50f}, 0.35f});
  lay(picture, hills_, {0.15f, 0}, closer);
  lay(picture, mist_, {0.05f * t, -0.18f}, 1, 0.8f, true);
  lay(picture, field_, {0.15f, 0}, closer);
  grass(picture, t, 0, 150, 0.10f);

  const Backlight light{sun, {1, 0.62f, 0.25f, 0.8f}, {0.03f, 0.01f, 0.02f}, 0.96f};
  const Vec3 wind{0, 0.012f, -0.06f + 0.02f * std::sin(t * 5)};
  const auto fighter = [&](const FigureLook& look, float side, Act strike, bool falls) {
    // From far away, through the other one, and on a little: time nearly stands still there.
    const float runs = between(t, 0.75f, strikes), goesOn = 1 - std::exp(-std::max(after, 0.0f) * 5);
    const float away = lerp(0.46f, 0.05f, runs * runs) - 0.26f * goesOn;
    FigureMoment moment{Act::Stand, t * 0.3f, side * 90, 3};
    if (t > 0.75f) moment.act = Act::Run, moment.at = t * 1.9f;
    if (after > -0.22f)
      moment.act = strike, moment.at = after < 0 ? lerp(0.10f, 0.365f, (after + 0.22f) / 0.22f)
                                                 : lerp(0.365f, 0.74f, 1 - std::exp(-after * 1.6f));
    if (falls && after > 1.05f) moment.act = Act::Die, moment.at = std::min((after - 1.05f) * 0.75f, 0.75f);
    ::paint(picture, Actor{look, {wide / 2 - side * away * closer, ground + 0.012f}, 0.36f * closer, moment, wind},
            light);
  };
  fighter(rival, -1, Act::Attack, true);
  fighter(wanderer, 1, Act::Cast, false);
  grass(picture, t, 1, 120, 0.17f);
  leaves(picture, t);
  if (after > -0.04f) flash(picture, after);
}
