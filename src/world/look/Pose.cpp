#include "world/look/Pose.h"

namespace {
void breathe(Pose& p, float at) {
  const float wave = std::sin(at * fullTurn);
  p.bob = 0.006f * wave;
  for (Vec3& hand : p.hands) hand.y += 0.010f * wave;
}

void run(Pose& p, int job, float at) {
  const float turn = at * fullTurn;
  p.lean = 9;
  p.stride = std::sin(turn);
  p.bob = 0.018f * std::abs(std::cos(turn));
  for (int i = 0; i < 2; ++i) {
    const float phase = turn + float(i) * fullTurn / 2;
    p.feet[i].z = 0.15f * std::sin(phase);
    p.feet[i].y = std::max(0.0f, 0.085f * std::cos(phase));
    p.hands[i] = {i ? -0.155f : 0.155f, 0.47f, -0.13f * std::sin(phase) + 0.03f};
  }
  if (job == 1) p.weapon = {0.10f, -0.45f, -0.9f};
  if (job == 4) p.weapon = {0.1f, 0.75f, 0.6f};
}

// A blow has three parts: up, down and back.
struct Swing {
  float up, down, back;
  explicit Swing(float at)
      : up(eased(at / 0.35f)), down(eased((at - 0.35f) / 0.22f)), back(eased((at - 0.72f) / 0.28f)) {}
};

void drawBow(Pose& p, const Swing& s) {
  const float drawn = s.up * (1 - s.back);
  p.hands[1] = lerp(p.hands[1], {-0.03f, 0.66f, 0.27f}, drawn);
  p.hands[0] = lerp(p.hands[0], {0.06f, 0.68f, s.down > 0.3f ? 0.02f : 0.10f - 0.14f * s.up}, drawn);
  p.weapon = {0, 1, 0.05f};
  p.lean = 0;
  p.glow = s.down * (1 - s.back);
}
void throwAhead(Pose& p, const Swing& s) {
  p.hands[0] = lerp(lerp(p.hands[0], {0.12f, 0.80f, 0.02f}, s.up), {0.02f, 0.66f, 0.30f}, s.down);
  p.glow = std::max(s.up * (1 - s.down), s.down * (1 - s.back));
}
void strike(Pose& p, const Swing& s, float at) {
  p.hands[0] = lerp(lerp(p.hands[0], {0.13f, 0.86f, -0.04f}, s.up), {-0.06f, 0.46f, 0.26f}, s.down);
  p.hands[1] = lerp(p.hands[1], {-0.14f, 0.56f, 0.12f}, s.up);
  p.weapon = lerp(lerp(Vec3{0.15f, 0.5f, 0.4f}, Vec3{0.2f, 0.8f, -0.6f}, s.up), {-0.45f, -0.15f, 0.9f}, s.down);
  p.slash = s.down * (1 - eased((at - 0.57f) / 0.18f));
}
void attack(Pose& p, int job, float at) {
  const Swing swing(at);
  const float step = swing.down * (1 - swing.back);
  p.lean = -6 * swing.up + 20 * swing.down - 12 * swing.back;
  p.feet[0].z = 0.10f * step, p.feet[1].z = -0.08f * step;
  p.stride = 0.6f * step;
  if (job == 2) return drawBow(p, swing);
  job == 3 || job == 5 ? throwAhead(p, swing) : strike(p, swing, at);
}

void cast(Pose& p, float at) {
  const float up = eased(at / 0.4f) * (1 - eased((at - 0.8f) / 0.2f));
  p.hands[0] = lerp(p.hands[0], {0.15f, 0.92f, 0.10f}, up);
  p.hands[1] = lerp(p.hands[1], {-0.15f, 0.92f, 0.10f}, up);
  p.weapon = lerp(p.weapon, {0, 1, 0}, up);
  p.glow = up;
  p.lean = -6 * up;
}

void flinch(Pose& p, float at) {
  const float back = std::sin(clamp01(at) * fullTurn / 2);
  p.lean = -17 * back;
  p.hands[0] += Vec3{0.05f, 0.10f, 0.06f} * back;
  p.hands[1] += Vec3{-0.05f, 0.10f, 0.06f} * back;
}

void fall(Pose& p, float at) {
  const float fallen = at * at * (1.2f - 0.2f * at);
  p.lean = -86 * clamp01(fallen);
  p.sway = 14 * fallen;
  p.hands[0] = lerp(p.hands[0], {0.24f, 0.66f, 0.02f}, fallen);
  p.hands[1] = lerp(p.hands[1], {-0.24f, 0.74f, 0.02f}, fallen);
  p.feet[0].x += 0.03f * fallen;
}
}  // namespace

float eased(float t) {
  t = clamp01(t);
  return t * t * (3 - 2 * t);
}

ActDrawings drawingsOf(Act act) {
  switch (act) {
    case Act::Stand: return {4, true};
    case Act::Run: return {8, true};
    case Act::Attack: return {7, false};
    case Act::Cast: return {5, false};
    case Act::Hit: return {3, false};
    case Act::Die: return {6, false};
  }
  return {1, false};
}

Act actOf(std::string_view state) {
  for (const auto& [word, act] : {std::pair{"Run", Act::Run},
                                  {"Walk", Act::Run},
                                  {"Attack", Act::Attack},
                                  {"Skill", Act::Cast},
                                  {"Hit", Act::Hit},
                                  {"Die", Act::Die}})
    if (state.find(word) != std::string_view::npos) return act;
  return Act::Stand;
}

Pose poseOf(int job, Act act, float at) {
  Pose p;
  if (job == 2) p.weapon = {0, 1, 0.1f};
  if (job == 4) p.weapon = {0, 1, 0.06f}, p.hands[0] = {0.17f, 0.50f, 0.10f};
  switch (act) {
    case Act::Stand: breathe(p, at); break;
    case Act::Run: run(p, job, at); break;
    case Act::Attack: attack(p, job, at); break;
    case Act::Cast: cast(p, at); break;
    case Act::Hit: flinch(p, at); break;
    case Act::Die: fall(p, at); break;
  }
  return p;
}
