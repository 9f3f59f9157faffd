#include "world/look/Pose.h"

#include <algorithm>

namespace {
// A movement is a few moments, each a row of these numbers; what lies between two of them is reckoned. See Pose for
// what they mean.
struct Moment {
  float at;  // 0 to 1 through the act
  float lean, twist, ahead, down;
  float step;  // the right foot ahead, the left one behind
  Vec3 right, left, weapon;
  float fall = 0, looks = 0, nods = 0, sway = 0;
};

Pose between(const Moment& a, const Moment& b, float t) {
  const auto mixed = [&](auto Moment::*part) { return lerp(a.*part, b.*part, t); };
  Pose p;
  p.lean = mixed(&Moment::lean), p.twist = mixed(&Moment::twist), p.fall = mixed(&Moment::fall);
  p.looks = mixed(&Moment::looks), p.nods = mixed(&Moment::nods), p.sway = mixed(&Moment::sway);
  p.ahead = mixed(&Moment::ahead), p.down = mixed(&Moment::down);
  p.feet[0].z = mixed(&Moment::step), p.feet[1].z = -0.85f * p.feet[0].z;
  p.hands[0] = mixed(&Moment::right), p.hands[1] = mixed(&Moment::left), p.weapon = mixed(&Moment::weapon);
  return p;
}
// From how he stands, and back to it unless the last moment is the act's end.
Pose through(std::span<const Moment> way, const Moment& rest, float at) {
  const Moment* from = &rest;
  for (const Moment& to : way) {
    if (at < to.at) return between(*from, to, eased((at - from->at) / (to.at - from->at)));
    from = &to;
  }
  return between(*from, rest, from->at < 1 ? eased((at - from->at) / (1 - from->at)) : 0);
}

// --- what they do

// How he stands with what his job carries.
const Moment rests[] = {
    {0, 2, 0, 0, 0, 0.015f, {0.040f, 0.50f, 0.125f}, {-0.040f, 0.49f, 0.130f}, {0, -1, 0.2f}},             // nothing
    {0, 2, -14, 0, 0, -0.030f, {0.165f, 0.44f, 0.02f}, {-0.095f, 0.50f, 0.085f}, {0.30f, -0.80f, 0.50f}},  // a sword
    {0, 1, 12, 0, 0, 0.030f, {0.135f, 0.45f, 0.04f}, {-0.145f, 0.47f, 0.09f}, {0, 1, 0.1f}},               // a bow
    {0, 1, 10, 0, 0, 0.025f, {0.095f, 0.57f, 0.16f}, {-0.130f, 0.45f, 0.02f}, {0, 1, 0}},                  // talismans
    {0, 1, 0, 0, 0, 0.020f, {0.170f, 0.50f, 0.10f}, {-0.030f, 0.60f, 0.130f}, {0, 1, 0.06f}},              // a staff
    {0, 1, 8, 0, 0, 0.025f, {0.100f, 0.55f, 0.15f}, {-0.080f, 0.50f, 0.110f}, {0, 1, 0}}};                 // needles

Pose stand(const Moment& rest, float at) {
  const float wave = std::sin(at * fullTurn);  // he breathes
  Pose p = between(rest, rest, 0);
  p.down = -0.004f * wave;
  p.lean -= 0.9f * wave;
  for (Vec3& hand : p.hands) hand.y += 0.007f * wave;
  return p;
}

// He bends down to the plants and half up again, now the one hand deeper, now the other.
Pose pick(const Moment& rest, float at) {
  Pose p = stand(rest, at);
  const float wave = std::sin(at * fullTurn);
  p.lean += 13 * wave;
  p.hands[0].y -= 0.08f * wave, p.hands[1].y += 0.08f * wave;
  return p;
}

struct Gait {
  float stands, reach, lift;  // of each foot: which part of its step, how far ahead, how high
  float lean, twist;
  float down, bounce;  // of the hips: running he is lowest over each foot that stands, walking he is highest there
};
constexpr Gait running{0.42f, 0.175f, 0.150f, 15, 13, 0.012f, 0.020f},
    walking{0.58f, 0.165f, 0.060f, 5, 8, 0.027f, -0.009f};
float swinging(float at) { return std::cos((at - 0.05f) * fullTurn); }  // 1: the right foot is ahead
Pose moves(const Gait& gait, const Moment& rest, float at) {
  const auto foot = [&](float phase, float x) {
    const Step step = stepOf(phase, gait.stands, gait.reach);
    const float lifted = std::sin(std::min(step.swings * 1.25f, 1.0f) * fullTurn / 2);
    return Vec3{x, gait.lift * lifted * (1 - 0.35f * step.swings), step.ahead};  // high behind him, low before him
  };
  Pose p = between(rest, rest, 0);
  p.lean = gait.lean, p.twist = -gait.twist * swinging(at);
  p.down = gait.down + gait.bounce * std::cos((at - gait.stands / 2) * 2 * fullTurn);
  p.feet[0] = foot(at, 0.040f), p.feet[1] = foot(at + 0.5f, -0.040f);
  return p;
}
Pose run(const Moment& rest, int job, float at) {
  Pose p = moves(running, rest, at);
  const float swings = swinging(at);
  const auto arm = [&](float x, float ahead) { return Vec3{x * 0.145f, 0.50f + 0.05f * ahead, 0.05f + 0.15f * ahead}; };
  p.hands[0] = arm(1, -swings), p.hands[1] = arm(-1, swings);
  switch (job) {  // who carries something long holds it still
    case 1: p.hands[0] = {0.175f, 0.45f, -0.09f - 0.03f * swings}, p.weapon = {0.20f, -0.22f, -0.9f}; break;
    case 2: p.hands[1] = {-0.150f, 0.50f, 0.06f + 0.05f * swings}, p.weapon = {0, 0.8f, 0.5f}; break;
    case 4: p.hands[0] = {0.165f, 0.48f, 0.02f - 0.04f * swings}, p.weapon = {-0.1f, 0.50f, 0.85f}; break;
  }
  return p;
}
Pose walk(const Moment& rest, int job, float at) {  // the hand that carries something stays where it is
  Pose p = moves(walking, rest, at);
  const float swings = swinging(at);
  for (const int side : {0, 1})
    if (job == 0 || side != (job == 2))
      p.hands[side] = {side ? -0.150f : 0.150f, 0.445f, 0.03f + (side ? 0.10f : -0.10f) * swings};
  return p;
}

// Who stands for a while looks about, does something with what he carries, or stretches.
Pose glance(const Moment& rest, float at) {
  Moment aside = rest;
  aside.twist += 10, aside.looks = 34, aside.nods = -3, aside.sway = -2.5f;
  return between(rest, aside, idled(at));
}
Pose fidget(const Moment& rest, int job, float at) {
  static const Moment ways[] = {
      {0, 1, 8, 0, 0.004f, 0.02f, {0.060f, 0.885f, 0.130f}, {-0.06f, 0.49f, 0.12f}, {0, -1, 0.2f}, 0, 8, -6},
      {0, 6, 0, 0, 0.006f, -0.02f, {0.022f, 0.535f, 0.185f}, {-0.022f, 0.55f, 0.19f}, {0, -1, 0.04f}, 0, -12, -2},
      {0, 3, -16, 0, 0, 0.03f, {-0.070f, 0.62f, 0.170f}, {-0.19f, 0.60f, 0.21f}, {0.1f, 1, 0.05f}, 0, 12, 8},
      {0, 3, 8, 0, 0, 0.025f, {0.040f, 0.69f, 0.190f}, {-0.07f, 0.60f, 0.17f}, {0, 1, 0}, 0, -4, 14},
      {0, 8, -8, 0, 0.01f, 0.02f, {0.150f, 0.57f, 0.14f}, {0.105f, 0.67f, 0.15f}, {0.02f, 1, 0}, 0, 6, 2},
      {0, -3, 8, 0, 0, 0.025f, {0.085f, 0.83f, 0.180f}, {-0.08f, 0.50f, 0.11f}, {0, 1, 0}, 0, -8, -12}};
  return between(rest, ways[job], idled(at));
}
Pose stretch(const Moment& rest, float at) {
  Moment wide = rest;
  wide.lean = -11, wide.twist *= 0.3f, wide.nods = -10, wide.ahead = 0.015f;
  wide.right = {0.22f, 0.62f, -0.05f}, wide.left = {-0.17f, 0.90f, -0.03f};
  return between(rest, wide, idled(at));
}

// A blow lands at 0.40 of each of the following; its blade is seen from shortly before until shortly after.
float bladeSeen(float at) { return at < 0.45f ? eased((at - 0.32f) / 0.05f) : 0; }

Pose cut(const Moment& rest, float at) {  // down from over his shoulder
  static const Moment way[] = {
      {0.22f, -7, -40, -0.05f, 0.035f, -0.05f, {0.15f, 0.82f, -0.11f}, {-0.09f, 0.62f, 0.17f}, {0.25f, 0.55f, -0.85f}},
      {0.31f, -8, -44, -0.05f, 0.040f, -0.05f, {0.15f, 0.84f, -0.12f}, {-0.09f, 0.63f, 0.18f}, {0.25f, 0.45f, -0.90f}},
      {0.36f, 8, 0, 0.06f, 0.020f, 0.10f, {0.10f, 0.86f, 0.17f}, {-0.13f, 0.56f, 0.06f}, {0.10f, 0.90f, 0.65f}},
      {0.42f, 22, 34, 0.13f, 0.060f, 0.19f, {-0.02f, 0.48f, 0.28f}, {-0.18f, 0.52f, -0.08f}, {-0.20f, -0.22f, 0.90f}},
      {0.56f, 25, 48, 0.13f, 0.070f, 0.19f, {-0.10f, 0.40f, 0.20f}, {-0.19f, 0.54f, -0.13f}, {-0.75f, -0.35f, 0.45f}},
      {0.72f, 19, 36, 0.11f, 0.055f, 0.18f, {-0.07f, 0.41f, 0.20f}, {-0.17f, 0.52f, -0.08f}, {-0.60f, -0.40f, 0.55f}}};
  Pose p = through(way, rest, at);
  p.slash = bladeSeen(at);
  return p;
}
Pose drawnFromTheHip(const Moment& rest, float at) {  // and across
  static const Moment way[] = {
      {0.14f, 16, 36, -0.02f, 0.070f, 0.10f, {-0.10f, 0.47f, 0.11f}, {-0.13f, 0.47f, 0.05f}, {-0.50f, -0.25f, -0.75f}},
      {0.32f, 21, 46, -0.04f, 0.100f, 0.12f, {-0.11f, 0.46f, 0.09f}, {-0.13f, 0.47f, 0.05f}, {-0.50f, -0.20f, -0.80f}},
      {0.365f, 18, 14, 0.08f, 0.070f, 0.20f, {-0.02f, 0.55f, 0.28f}, {-0.15f, 0.50f, 0}, {-0.65f, 0, 0.70f}},
      {0.42f, 14, -26, 0.15f, 0.060f, 0.22f, {0.20f, 0.62f, 0.24f}, {-0.17f, 0.52f, -0.08f}, {0.55f, 0.05f, 0.80f}},
      {0.50f, 11, -44, 0.15f, 0.060f, 0.22f, {0.27f, 0.66f, 0.08f}, {-0.18f, 0.52f, -0.10f}, {0.95f, 0.15f, 0.10f}},
      {0.76f, 10, -40, 0.14f, 0.055f, 0.21f, {0.26f, 0.64f, 0.08f}, {-0.17f, 0.52f, -0.08f}, {0.95f, 0.10f, 0.15f}}};
  Pose p = through(way, rest, at);
  p.slash = bladeSeen(at);
  return p;
}
Pose risen(const Moment& rest, float at) {  // up from his right foot
  static const Moment way[] = {
      {0.20f, 14, -30, -0.03f, 0.070f, -0.05f, {0.20f, 0.42f, -0.08f}, {-0.10f, 0.52f, 0.12f}, {0.45f, -0.65f, -0.6f}},
      {0.32f, 18, -40, -0.05f, 0.095f, -0.04f, {0.21f, 0.40f, -0.11f}, {-0.10f, 0.52f, 0.13f}, {0.45f, -0.55f, -0.7f}},
      {0.365f, 12, -8, 0.06f, 0.055f, 0.12f, {0.14f, 0.50f, 0.24f}, {-0.14f, 0.54f, 0.04f}, {0.25f, -0.30f, 0.92f}},
      {0.42f, -2, 26, 0.12f, 0.015f, 0.18f, {0, 0.80f, 0.26f}, {-0.18f, 0.52f, -0.08f}, {-0.30f, 0.75f, 0.60f}},
      {0.52f, -8, 40, 0.12f, 0.010f, 0.18f, {-0.07f, 0.90f, 0.14f}, {-0.19f, 0.52f, -0.12f}, {-0.60f, 0.75f, -0.1f}},
      {0.74f, -5, 32, 0.11f, 0.010f, 0.17f, {-0.06f, 0.88f, 0.15f}, {-0.18f, 0.52f, -0.1f}, {-0.55f, 0.80f, 0}}};
  Pose p = through(way, rest, at);
  p.slash = bladeSeen(at);
  return p;
}
Pose thrust(const Moment& rest, float at) {
  static const Moment way[] = {
      {0.14f, 4, -40, -0.04f, 0.050f, -0.04f, {0.20f, 0.60f, -0.10f}, {-0.07f, 0.62f, 0.20f}, {-0.1f, 0.05f, 1}},
      {0.32f, 2, -52, -0.07f, 0.070f, -0.05f, {0.21f, 0.62f, -0.15f}, {-0.06f, 0.64f, 0.22f}, {-0.1f, 0.03f, 1}},
      {0.41f, 20, 42, 0.17f, 0.085f, 0.24f, {0.03f, 0.64f, 0.34f}, {-0.20f, 0.55f, -0.12f}, {-0.2f, 0.10f, 1}},
      {0.70f, 18, 40, 0.16f, 0.080f, 0.24f, {0.03f, 0.63f, 0.33f}, {-0.20f, 0.55f, -0.12f}, {-0.2f, 0.08f, 1}}};
  Pose p = through(way, rest, at);
  p.slash = at < 0.38f ? 0 : bladeSeen(at);
  return p;
}
Pose shot(const Moment& rest, float at) {
  static const Moment way[] = {
      {0.14f, 2, -25, 0, 0.015f, -0.07f, {-0.12f, 0.64f, 0.18f}, {-0.21f, 0.66f, 0.19f}, {0, 1, 0.05f}},
      {0.34f, -4, -52, -0.02f, 0.030f, -0.08f, {0.045f, 0.735f, 0.035f}, {-0.29f, 0.71f, 0.19f}, {0, 1, 0}},
      {0.375f, -4, -54, -0.02f, 0.030f, -0.08f, {0.055f, 0.735f, 0.025f}, {-0.29f, 0.71f, 0.19f}, {0, 1, 0}},
      {0.40f, -1, -56, 0, 0.020f, -0.08f, {0.21f, 0.74f, -0.09f}, {-0.30f, 0.70f, 0.20f}, {-0.15f, 0.95f, 0.20f}},
      {0.66f, 0, -50, 0, 0.020f, -0.07f, {0.20f, 0.70f, -0.08f}, {-0.28f, 0.66f, 0.19f}, {-0.25f, 0.9f, 0.35f}}};
  Pose p = through(way, rest, at);
  p.glow = at < 0.40f ? eased((at - 0.16f) / 0.18f) : 0;
  return p;
}
Pose shotLow(const Moment& rest, float at) {  // on one knee
  Pose p = shot(rest, at);
  const float low = eased(at / 0.2f) * (1 - eased((at - 0.66f) / 0.30f));
  p.down += 0.10f * low, p.feet[0].z -= 0.09f * low, p.feet[1].z += 0.10f * low;
  return p;
}
Pose shotAslant(const Moment& rest, float at) {  // the bow lies on its side
  Pose p = shot(rest, at);
  const float turned = eased((at - 0.10f) / 0.2f) * (1 - eased((at - 0.60f) / 0.34f));
  p.weapon = lerp(p.weapon.normalized(), Vec3{0.80f, 0.60f, 0.10f}, turned), p.lean += 9 * turned;
  return p;
}
Pose shotHigh(const Moment& rest, float at) {  // to come down from above
  Pose p = shot(rest, at);
  const float high = eased(at / 0.3f) * (1 - eased((at - 0.60f) / 0.36f));
  p.lean -= 22 * high, p.hands[1].y += 0.13f * high, p.hands[0].y -= 0.03f * high;
  return p;
}
Pose thrown(const Moment& rest, float at) {
  static const Moment way[] = {
      {0.22f, -6, -34, -0.04f, 0.030f, -0.04f, {0.14f, 0.84f, -0.08f}, {-0.08f, 0.62f, 0.19f}, {0, 1, 0}},
      {0.32f, -7, -38, -0.05f, 0.035f, -0.04f, {0.14f, 0.85f, -0.10f}, {-0.08f, 0.63f, 0.20f}, {0, 1, 0}},
      {0.41f, 17, 34, 0.10f, 0.040f, 0.16f, {0.03f, 0.68f, 0.31f}, {-0.17f, 0.54f, -0.07f}, {0, 1, 0}},
      {0.60f, 18, 38, 0.10f, 0.045f, 0.16f, {0.01f, 0.62f, 0.31f}, {-0.18f, 0.54f, -0.10f}, {0, 1, 0}}};
  Pose p = through(way, rest, at);
  p.glow = eased((at - 0.10f) / 0.2f) * (1 - eased((at - 0.45f) / 0.25f));
  return p;
}
Pose flung(const Moment& rest, float at) {  // from his other shoulder
  static const Moment way[] = {
      {0.20f, 8, 40, -0.03f, 0.040f, 0.04f, {-0.13f, 0.66f, 0.10f}, {-0.17f, 0.50f, -0.05f}, {0, 1, 0}},
      {0.32f, 9, 46, -0.04f, 0.050f, 0.04f, {-0.15f, 0.67f, 0.08f}, {-0.17f, 0.50f, -0.06f}, {0, 1, 0}},
      {0.41f, 10, -26, 0.09f, 0.040f, 0.16f, {0.21f, 0.66f, 0.25f}, {-0.16f, 0.52f, -0.06f}, {0, 1, 0}},
      {0.60f, 8, -38, 0.09f, 0.045f, 0.16f, {0.28f, 0.64f, 0.12f}, {-0.16f, 0.52f, -0.07f}, {0, 1, 0}}};
  Pose p = through(way, rest, at);
  p.glow = eased((at - 0.10f) / 0.2f) * (1 - eased((at - 0.45f) / 0.25f));
  return p;
}
Pose palm(const Moment& rest, float at) {  // of his free hand
  static const Moment way[] = {
      {0.14f, 6, 30, -0.03f, 0.060f, 0.06f, {0.19f, 0.54f, -0.02f}, {-0.13f, 0.50f, -0.03f}, {0.10f, 0.95f, -0.20f}},
      {0.32f, 4, 42, -0.05f, 0.085f, 0.08f, {0.19f, 0.54f, -0.04f}, {-0.14f, 0.50f, -0.07f}, {0.10f, 0.95f, -0.30f}},
      {0.41f, 20, -40, 0.13f, 0.060f, -0.18f, {0.20f, 0.52f, -0.08f}, {-0.06f, 0.68f, 0.31f}, {0.25f, 0.80f, -0.55f}},
      {0.68f, 18, -38, 0.12f, 0.060f, -0.18f, {0.20f, 0.52f, -0.07f}, {-0.06f, 0.66f, 0.30f}, {0.25f, 0.82f, -0.50f}}};
  Pose p = through(way, rest, at);
  p.glow = eased((at - 0.08f) / 0.24f) * (1 - eased((at - 0.50f) / 0.25f));
  return p;
}
Pose pressed(const Moment& rest, float at) {  // both hands from his hip, and ahead
  static const Moment way[] = {
      {0.16f, 4, -20, -0.03f, 0.060f, 0.05f, {0.17f, 0.50f, 0}, {0.09f, 0.58f, 0.08f}, {0, 1, 0}},
      {0.32f, 2, -34, -0.05f, 0.085f, 0.07f, {0.19f, 0.50f, -0.05f}, {0.12f, 0.60f, 0.05f}, {0, 1, 0}},
      {0.41f, 16, 4, 0.13f, 0.060f, 0.20f, {0.05f, 0.66f, 0.31f}, {-0.05f, 0.66f, 0.31f}, {0, 1, 0}},
      {0.72f, 14, 4, 0.12f, 0.055f, 0.20f, {0.06f, 0.65f, 0.30f}, {-0.06f, 0.65f, 0.30f}, {0, 1, 0}}};
  Pose p = through(way, rest, at);
  p.glow = eased((at - 0.08f) / 0.24f) * (1 - eased((at - 0.55f) / 0.25f));
  return p;
}
Pose conjured(const Moment& rest, float at) {  // both hands up, and ahead
  static const Moment way[] = {
      {0.12f, 8, 0, 0, 0.060f, 0.05f, {0.05f, 0.54f, 0.17f}, {-0.05f, 0.54f, 0.17f}, {0.2f, 1, 0.2f}},
      {0.28f, -9, 0, 0, -0.015f, 0.06f, {0.15f, 0.93f, 0.07f}, {-0.15f, 0.93f, 0.07f}, {0, 1, 0}},
      {0.41f, 13, 12, 0.06f, 0.035f, 0.13f, {0.08f, 0.70f, 0.29f}, {-0.08f, 0.68f, 0.27f}, {0, 0.8f, 0.6f}},
      {0.72f, 11, 10, 0.05f, 0.030f, 0.13f, {0.09f, 0.67f, 0.28f}, {-0.09f, 0.65f, 0.26f}, {0, 0.8f, 0.6f}}};
  Pose p = through(way, rest, at);
  p.glow = eased(at / 0.25f) * (1 - eased((at - 0.55f) / 0.25f));
  return p;
}

// He is struck before it begins.
Pose flinch(const Moment& rest, float at) {
  static const Moment way[] = {
      {0, -20, 24, -0.06f, 0.030f, -0.05f, {0.21f, 0.58f, 0.12f}, {-0.20f, 0.64f, 0.13f}, {0.5f, -0.4f, 0.7f}},
      {0.22f, -25, 30, -0.09f, 0.045f, -0.09f, {0.22f, 0.62f, 0.14f}, {-0.20f, 0.68f, 0.15f}, {0.6f, -0.2f, 0.7f}},
      {0.60f, 9, 6, -0.04f, 0.040f, -0.05f, {0.16f, 0.47f, 0.10f}, {-0.11f, 0.52f, 0.13f}, {0.3f, -0.7f, 0.5f}}};
  return through(way, rest, at);
}

// Struck, down on his knees, over, and once more up a little from the ground.
Pose die(const Moment& rest, float at) {
  static const Moment way[] = {
      {0.16f, -24, 26, -0.05f, 0.05f, -0.05f, {0.22f, 0.66f, 0.10f}, {-0.21f, 0.70f, 0.12f}, {0.6f, -0.2f, 0.7f}, 6},
      {0.40f, -10, 14, -0.05f, 0.15f, -0.06f, {0.24f, 0.76f, 0.06f}, {-0.22f, 0.80f, 0.06f}, {0.8f, 0.1f, 0.5f}, 28},
      {0.68f, -2, 6, 0, 0.02f, 0.02f, {0.27f, 0.80f, 0.02f}, {-0.25f, 0.84f, 0.02f}, {0.9f, 0.3f, 0.1f}, 89},
      {0.80f, 9, 6, 0, 0.02f, 0.05f, {0.26f, 0.72f, 0.07f}, {-0.24f, 0.76f, 0.08f}, {0.9f, 0.3f, 0.1f}, 84},
      {1, -2, 8, 0, 0, 0.03f, {0.27f, 0.66f, -0.01f}, {-0.25f, 0.80f, -0.01f}, {0.9f, 0.35f, 0}, 89}};
  return through(way, rest, at);
}

// What he does for a living, whatever his job.
const Moment angles{0, 2, 0, 0, 0, 0.03f, {0.06f, 0.54f, 0.19f}, {-0.01f, 0.49f, 0.09f}, {0.14f, 0.34f, 0.9f}},
    gathers{0, 48, 0, -0.04f, 0.10f, 0.06f, {0.08f, 0.40f, 0.30f}, {-0.08f, 0.42f, 0.32f}, {0, 0, 1}};

// How he strikes and uses his skills with what his job carries.
using Movement = Pose (*)(const Moment& rest, float at);
constexpr struct {
  Movement attack, attack2, cast, cast2;
} crafts[] = {{cut, flung, conjured, pressed},         // nothing
              {cut, risen, drawnFromTheHip, thrust},   // a sword
              {shot, shotLow, shotAslant, shotHigh},   // a bow
              {thrown, flung, conjured, pressed},      // talismans
              {cut, drawnFromTheHip, palm, conjured},  // a staff
              {thrown, flung, conjured, pressed}};     // needles

// Without what follows from it.
Pose bare(int job, Act act, float at) {
  const auto& [attack, attack2, cast, cast2] = crafts[job];
  const Moment& rest = rests[job];
  switch (act) {
    case Act::Stand:
    case Act::Rear:
    case Act::Paw: return stand(rest, at);
    case Act::Run:
    case Act::VeerLeft:
    case Act::VeerRight: return run(rest, job, at);
    case Act::Walk: return walk(rest, job, at);
    case Act::Glance: return glance(rest, at);
    case Act::Fidget: return fidget(rest, job, at);
    case Act::Stretch: return stretch(rest, at);
    case Act::Attack: return attack(rest, at);
    case Act::Attack2: return attack2(rest, at);
    case Act::Cast: return cast(rest, at);
    case Act::Cast2: return cast2(rest, at);
    case Act::Hit: return flinch(rest, at);
    case Act::Die: return die(rest, at);
    case Act::Fish: return stand(angles, at);
    case Act::Gather: return pick(gathers, at);
  }
  return {};
}

// --- what follows from it

Vec3 chestOf(const Pose& p) {
  constexpr float high = 0.25f;  // above the belt, about which he leans
  const float a = p.lean * degreesToRadians;
  return {0.0f, high * std::cos(a) - p.down, p.ahead + high * std::sin(a)};
}
// What hangs from a place that moves stays behind, and swings on when it stops.
Vec3 late(Vec3 now, Vec3 before, Vec3 longBefore) {
  constexpr float farthest = 0.11f;
  const Vec3 way = (before - now) * 0.8f + (before - longBefore) * 0.55f;
  return way.length() > farthest ? way.normalized() * farthest : way;
}
}  // namespace

float eased(float t) {
  t = clamp01(t);
  return t * t * (3 - 2 * t);
}

float reared(float at) { return eased((at - 0.27f) / 0.17f) * (1 - eased((at - 0.57f) / 0.13f)); }
float idled(float at) { return eased(at / 0.36f); }

Step stepOf(float phase, float stands, float reach) {
  phase -= std::floor(phase);
  if (phase < stands) return {lerp(reach, -reach, phase / stands), 0};
  const float swings = (phase - stands) / (1 - stands);
  return {lerp(-reach, reach, eased(swings)), swings};
}

// Close together where the movements above are quick; at 0.40 a blow lands.
ActDrawings drawingsOf(Act act) {
  static constexpr float stand[] = {0, 0.25f, 0.5f, 0.75f},
                         run[] = {0, 0.125f, 0.25f, 0.375f, 0.5f, 0.625f, 0.75f, 0.875f},
                         attack[] = {0, 0.07f, 0.15f, 0.26f, 0.355f, 0.40f, 0.46f, 0.58f, 0.76f, 0.88f},
                         cast[] = {0, 0.08f, 0.20f, 0.355f, 0.40f, 0.47f, 0.78f, 0.90f},
                         hit[] = {0, 0.2f, 0.45f, 0.75f}, die[] = {0, 0.12f, 0.26f, 0.40f, 0.52f, 0.66f, 0.78f, 0.92f},
                         glance[] = {0.13f, 0.20f, 0.30f}, idle[] = {0.11f, 0.17f, 0.225f, 0.30f},
                         start[] = {0.28f, 0.33f, 0.37f, 0.41f, 0.46f, 0.58f, 0.63f, 0.68f, 0.76f, 0.88f};
  switch (act) {
    case Act::Run:
    case Act::Walk: return {run, ActDrawings::Loops};
    case Act::Glance: return {glance, ActDrawings::Returns};
    case Act::Fidget:
    case Act::Stretch: return {idle, ActDrawings::Returns};
    case Act::Attack:
    case Act::Attack2: return {attack, ActDrawings::Once};
    case Act::Cast:
    case Act::Cast2: return {cast, ActDrawings::Once};
    case Act::Hit: return {hit, ActDrawings::Once};
    case Act::Rear:
    case Act::Paw: return {start, ActDrawings::Once};
    case Act::Die: return {die, ActDrawings::Once};
    case Act::Stand:
    case Act::VeerLeft:  // a moment between other drawings
    case Act::VeerRight:
    case Act::Fish:
    case Act::Gather: break;
  }
  return {stand, ActDrawings::Loops};
}
size_t ActDrawings::at(float progress) const {
  float part = goes == Loops ? progress - std::floor(progress) : clamp01(progress);
  if (goes == Returns) part = std::min(part, 1 - part);
  return size_t(std::upper_bound(begin.begin() + 1, begin.end(), part) - begin.begin()) - 1;
}

bool runs(Act act) { return act == Act::Run || act == Act::VeerLeft || act == Act::VeerRight; }
bool isBlow(Act act) { return act == Act::Attack || act == Act::Attack2 || act == Act::Cast || act == Act::Cast2; }
Act actOf(std::string_view state, float way) {
  for (const auto& [word, act] : {std::pair{"Run", way > 0 ? Act::Run : Act::Walk},
                                  {"Idle", way < 0.5f ? Act::Glance
                                           : way < 1  ? Act::Fidget
                                                      : Act::Stretch},
                                  {"Start", way > 0 ? Act::Paw : Act::Rear},
                                  {"Attack2", Act::Attack2},
                                  {"Attack", Act::Attack},
                                  {"Skill2", Act::Cast2},
                                  {"Skill", Act::Cast},
                                  {"Hit", Act::Hit},
                                  {"Die", Act::Die},
                                  {"Fish", Act::Fish},
                                  {"Gather", Act::Gather}})
    if (state.find(word) != std::string_view::npos) return act;
  return Act::Stand;
}

Pose poseOf(int job, Act act, float at) {
  constexpr float lag = 0.08f;  // of the act, by which cloth and hair follow
  Pose p = bare(job, act, at);
  p.holds = act == Act::Fish ? Pose::Rod : act == Act::Gather ? Pose::Nothing : Pose::Weapon;
  const bool loops = drawingsOf(act).goes == ActDrawings::Loops;
  const auto earlier = [&](float by) { return bare(job, act, loops ? at - by + 1 : std::max(at - by, 0.0f)); };
  const Pose before = earlier(lag), longBefore = earlier(2 * lag);
  p.trails = late(chestOf(p), chestOf(before), chestOf(longBefore));
  for (int i = 0; i < 2; ++i)
    p.sleeves[i] =
        late(p.hands[i] + chestOf(p), before.hands[i] + chestOf(before), longBefore.hands[i] + chestOf(longBefore));
  if (act == Act::Run) {  // against the wind
    p.trails.z -= 0.075f;
    for (Vec3& sleeve : p.sleeves) sleeve.z -= 0.045f;
  }
  if (act == Act::Hit && at < 0.3f) p.trails.z += 0.07f;  // the blow throws him back, and they come after
  constexpr float apart = 0.011f, length = 0.48f;         // from place to place, of the act; of a sword
  for (size_t i = 0; p.slash > 0 && i < p.blade.size(); ++i) {
    const Pose then = earlier(float(i) * apart);
    p.blade[i] = then.hands[0] + Vec3{0, -then.down, then.ahead} + then.weapon.normalized() * length;
  }
  return p;
}

Pose inTheSaddle(int job, Act act, float at) {
  Pose p = poseOf(job, runs(act) || act == Act::Walk ? Act::Stand : act, at);
  p.feet[0] = {0.20f, 0.12f, 0.06f}, p.feet[1] = {-0.20f, 0.12f, 0.06f};
  p.ahead = p.down = 0;
  if (act == Act::Rear) p.lean += 26 * reared(at);
  if (isBlow(act)) return p;
  p.hands[0] = {0.07f, 0.50f, 0.18f}, p.hands[1] = {-0.07f, 0.50f, 0.18f};  // at the reins
  p.weapon = {0.4f, 0.75f, -0.5f};
  return p;
}
