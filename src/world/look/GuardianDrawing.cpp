#include "world/look/FigureDrawing.h"

using figure::ink;

namespace {
// The beasts that guard the four winds, but for the tiger, who has a beast's usual body, and whatever else floats and
// never stands still.
struct Guardian {
  Puppet& puppet;
  const Beast& b;
  float at;
  Vec3 move;
  Color light = b.coat, dark = b.shaded, gold{0.98f, 0.80f, 0.36f};

  float wave(float phase) const { return std::sin((at + phase) * fullTurn); }
  void eyes(Vec3 head, Vec3 way = {0.8f, 0.3f, 0.8f}) const {
    for (const float x : {-1.0f, 1.0f}) {
      puppet.patch(head, b.skull, {x * way.x, way.y, way.z}, 17, b.eyes, b.eyes, 0.05f);
      puppet.patch(head, b.skull, {x * way.x, way.y, way.z + 0.08f}, 8, ink, ink, 0.055f);
    }
  }

  // --- the blue dragon swims through the air
  static constexpr int joints = 16;
  Vec3 spine(int joint) const {
    const float back = float(joint) / joints;
    return move + Vec3{0.15f * wave(-1.3f * back) * (0.25f + back),
                       0.62f - 0.34f * back + 0.07f * wave(0.2f - 1.2f * back), 0.36f - 0.98f * back};
  }
  float thick(int joint) const {
    const float back = float(joint) / joints;
    return b.body * (back < 0.3f ? 0.75f + back : 1.05f - (back - 0.3f) * 1.35f);
  }
  void dragon() const {
    for (int i = 0; i < joints; ++i) {
      const Vec3 from = spine(i), to = spine(i + 1);
      puppet.limb(from, thick(i), to, thick(i + 1), light, dark);
      const Vec3 below{0, -0.42f * thick(i), 0.01f};
      puppet.limb(from + below, thick(i) * 0.72f, to + below, thick(i + 1) * 0.72f, b.belly, lerp(b.belly, dark, 0.4f));
      const Vec3 crest = from + Vec3{0, thick(i) * 0.85f, 0};
      puppet.line({crest, crest + Vec3{0, 0.055f, -0.045f}}, 0.040f, gold, 0.3f);
    }
    for (const int joint : {4, 10})
      for (const float x : {-1.0f, 1.0f}) claw(spine(joint) + Vec3{x * thick(joint) * 0.7f, -0.02f, 0}, x);
    const Vec3 end = spine(joints);
    for (const float x : {-1.0f, 0.0f, 1.0f})
      puppet.line({end, end + Vec3{x * 0.05f, 0.03f, -0.08f}, end + Vec3{x * 0.07f, 0.09f, -0.17f}}, 0.05f, gold, 0.2f);
    dragonsHead(spine(0) + Vec3{0, 0.05f, 0.09f});
  }
  void claw(Vec3 shoulder, float x) const {
    const Vec3 knee = shoulder + Vec3{x * 0.06f, -0.09f, 0.05f}, foot = knee + Vec3{x * 0.01f, -0.08f, 0.05f};
    puppet.limb(shoulder, 0.045f, knee, 0.030f, light, dark);
    puppet.limb(knee, 0.030f, foot, 0.022f, light, dark);
    for (const float toe : {-0.03f, 0.0f, 0.03f})
      puppet.line({foot, foot + Vec3{toe, -0.015f, 0.05f}}, 0.022f, colors::white, 0.3f);
  }
  void dragonsHead(Vec3 head) const {
    const float r = b.skull;
    const Vec3 nose = head + Vec3{0, -r * 0.30f, r * 1.75f};
    for (int i = 0; i < 9; ++i) {  // its mane
      const float around = (float(i) / 8 - 0.5f) * 4.2f;
      const Vec3 root = head + Vec3{std::sin(around), std::cos(around), -0.25f} * (r * 0.85f);
      puppet.line({root, root + Vec3{std::sin(around) * 0.05f, std::cos(around) * 0.04f, -0.13f}}, 0.055f, dark, 0.2f);
    }
    puppet.ball(head, r, light, dark);
    puppet.limb(head + Vec3{0, -r * 0.15f, r * 0.5f}, r * 0.74f, nose, r * 0.46f, light, dark);
    puppet.limb(head + Vec3{0, -r * 0.65f, r * 0.4f}, r * 0.45f, nose + Vec3{0, -r * 0.45f, -r * 0.25f}, r * 0.28f,
                b.belly, dark);
    for (const float x : {-1.0f, 1.0f}) {
      const Vec3 horn = head + Vec3{x * r * 0.5f, r * 0.75f, -0.02f};
      puppet.line({horn, horn + Vec3{x * 0.03f, 0.09f, -0.06f}, horn + Vec3{x * 0.05f, 0.12f, -0.14f}}, 0.038f,
                  {1, 0.95f, 0.82f}, 0.4f);
      puppet.line({nose + Vec3{x * r * 0.4f, 0, 0}, nose + Vec3{x * 0.11f, 0.03f + 0.02f * wave(0), -0.02f},
                   nose + Vec3{x * 0.20f, -0.05f, -0.12f}},
                  0.020f, gold, 0.3f);
      puppet.ball(nose + Vec3{x * r * 0.25f, r * 0.30f, r * 0.15f}, r * 0.13f, lerp(light, b.belly, 0.5f), ink);
    }
    eyes(head, {0.9f, 0.9f, 0.5f});  // above the snout
  }

  // --- the goblins' fire, which dances in the air
  void flame() const {
    const Vec3 heart = move + Vec3{0, 0.42f + 0.04f * wave(0), 0},
               tip = heart + Vec3{0.05f * wave(0.3f), 0.46f, -0.03f};
    puppet.glow(heart, 0.55f, b.aura);
    for (const float x : {-1.0f, 1.0f})
      puppet.limb(heart + Vec3{x * 0.09f, 0.04f, 0}, 0.11f,
                  heart + Vec3{x * 0.19f, 0.27f + 0.04f * wave(0.4f + 0.2f * x), -0.02f}, 0.006f, light, dark);
    puppet.limb(heart, b.body, tip, 0.008f, light, dark);
    puppet.patch(heart, b.body, {0, 0.1f, 1}, 46, b.belly, lerp(b.belly, light, 0.5f), 0.10f);
    for (const float x : {-1.0f, 1.0f}) puppet.patch(heart, b.body, {x * 0.28f, 0.16f, 1}, 9, b.eyes, ink, 0.11f);
  }

  // --- the vermilion bird
  void bird() const {
    const Vec3 up = move + Vec3{0, 0.10f + 0.04f * wave(0), 0};
    const Vec3 hip = up + Vec3{0, 0.36f, -0.14f}, chest = up + Vec3{0, 0.44f, 0.08f}, head = up + Vec3{0, 0.70f, 0.21f};
    for (int i = 0; i < 5; ++i) {  // its train
      const float out = (float(i) - 2) * 0.5f;
      const Vec3 end = hip + Vec3{out * 0.34f, -0.10f - 0.05f * std::abs(out) + 0.03f * wave(float(i) / 5), -0.62f};
      puppet.line({hip, lerp(hip, end, 0.5f) + Vec3{0, 0.10f, 0}, end}, 0.075f, i % 2 ? gold : light, 0.5f);
      puppet.ball(end, 0.040f, gold, light);
      puppet.ball(end + Vec3{0, 0.016f, 0}, 0.020f, b.eyes, ink);
    }
    for (const float x : {-1.0f, 1.0f}) {
      wing(chest + Vec3{x * b.body * 0.6f, 0.05f, -0.02f}, x);
      const Vec3 foot = hip + Vec3{x * 0.045f, -0.15f, -0.05f};
      puppet.line({hip + Vec3{x * 0.04f, -0.05f, 0.04f}, foot, foot + Vec3{0, -0.02f, 0.05f}}, 0.022f, gold, 0.6f);
    }
    puppet.limb(hip, b.body * 0.62f, chest, b.body, light, dark);
    puppet.limb(chest + Vec3{0, -0.03f, 0.04f}, b.body * 0.78f, hip + Vec3{0, -0.03f, 0.06f}, b.body * 0.5f, b.belly,
                light);
    puppet.limb(chest + Vec3{0, 0.03f, 0.03f}, b.body * 0.62f, head, b.skull * 0.8f, light, dark);
    puppet.ball(head, b.skull, light, dark);
    const Vec3 beak = head + Vec3{0, -b.skull * 0.1f, b.skull * 0.75f};
    puppet.limb(beak, b.skull * 0.42f, beak + Vec3{0, -0.035f, 0.085f}, 0.006f, gold, lerp(gold, ink, 0.4f));
    for (int i = 0; i < 3; ++i) {
      const Vec3 tip = head + Vec3{0, 0.17f - 0.03f * float(i), -0.04f - 0.06f * float(i)};
      puppet.line({head + Vec3{0, b.skull * 0.8f, -0.01f}, tip}, 0.026f, gold, 0.5f);
      puppet.ball(tip, 0.018f, light, dark);
    }
    eyes(head);
  }
  void wing(Vec3 shoulder, float x) const {
    const float beat = 0.20f * wave(0.25f);
    for (int i = 0; i < 8; ++i) {  // the feathers behind first
      const float in = float(i) / 8;
      const Vec3 end =
          shoulder + Vec3{x * (0.52f - 0.40f * in), (0.20f + beat) * (1 - 0.7f * in) - 0.03f, -0.06f - 0.26f * in};
      const Vec3 bend = shoulder + Vec3{x * 0.20f * (1 - 0.6f * in), 0.13f + beat * 0.4f, -0.01f};
      puppet.line({shoulder, bend, end}, 0.095f, lerp(light, gold, 0.55f * in), 0.3f);
    }
    const Vec3 bend = shoulder + Vec3{x * 0.20f, 0.14f + beat * 0.4f, 0.01f};
    puppet.limb(shoulder, 0.050f, bend, 0.034f, light, dark);
    puppet.limb(bend, 0.034f, shoulder + Vec3{x * 0.42f, 0.20f + beat, -0.03f}, 0.014f, light, dark);
  }

  // --- the black tortoise, with the snake that rides on it
  void tortoise() const {
    const float bob = 0.012f * wave(0);
    const Vec3 up = move + Vec3{0, 0.10f + bob, 0};
    constexpr float underShell = -0.6f;
    for (const float x : {-1.0f, 1.0f})
      for (const float z : {-0.20f, 0.20f}) {
        const Vec3 foot = move + Vec3{x * 0.25f, 0.03f, z * 1.25f + 0.03f * wave(x * z > 0 ? 0 : 0.5f)};
        puppet.limb(up + Vec3{x * 0.15f, 0.07f, z * 0.75f}, 0.080f, foot, 0.060f, lerp(light, b.belly, 0.5f), dark,
                    underShell);
        puppet.limb(foot, 0.056f, foot + Vec3{x * 0.015f, -0.005f, 0.05f}, 0.048f, lerp(light, b.belly, 0.5f), dark,
                    underShell + 0.01f);
      }
    const Vec3 head = up + Vec3{0, 0.16f + bob, 0.50f};
    puppet.limb(up + Vec3{0, 0.06f, 0.22f}, 0.080f, head, 0.060f, lerp(light, b.belly, 0.5f), dark, underShell);
    puppet.ball(head, b.skull, lerp(light, b.belly, 0.5f), dark);
    puppet.limb(head + Vec3{0, -0.01f, 0.04f}, b.skull * 0.75f, head + Vec3{0, -0.03f, 0.11f}, b.skull * 0.42f,
                lerp(light, b.belly, 0.6f), dark);
    eyes(head);
    puppet.turned({{up + Vec3{0, 0.34f, -0.01f}, 0.03f, 0.04f},
                   {up + Vec3{0, 0.32f, -0.01f}, 0.14f, 0.17f},
                   {up + Vec3{0, 0.24f, -0.01f}, 0.23f, 0.27f},
                   {up + Vec3{0, 0.12f, 0}, 0.27f, 0.32f}},
                  light, dark, 6);
    puppet.turned({{up + Vec3{0, 0.13f, 0}, 0.285f, 0.335f}, {up + Vec3{0, 0.07f, 0}, 0.26f, 0.31f}}, b.belly,
                  lerp(b.belly, dark, 0.5f));
    snake(up + Vec3{0, 0.36f, -0.02f});
  }
  void snake(Vec3 top) const {
    constexpr int pieces = 18;
    const Color skin{0.56f, 0.83f, 0.48f}, shade{0.17f, 0.46f, 0.27f};
    const auto place = [&](int i) {
      const float along = float(i) / pieces, around = along * 1.4f * fullTurn;
      const float rise = std::max(0.0f, along - 0.62f) * 0.72f;
      return top + Vec3{std::sin(around) * 0.13f * (1 - rise), rise + 0.01f, std::cos(around) * 0.15f * (1 - rise)};
    };
    for (int i = 0; i < pieces; ++i)
      puppet.limb(place(i), 0.012f + 0.016f * std::min(1.0f, float(i) / 5), place(i + 1), 0.028f, skin, shade);
    const Vec3 head = place(pieces) + Vec3{0, 0.02f, 0.03f};
    puppet.limb(head, 0.040f, head + Vec3{0, -0.01f, 0.055f}, 0.024f, skin, shade);
    puppet.line({head + Vec3{0, -0.01f, 0.07f}, head + Vec3{0.01f * wave(0), -0.02f, 0.12f}}, 0.012f,
                {0.9f, 0.2f, 0.2f}, 0.5f);
    for (const float x : {-1.0f, 1.0f}) puppet.ball(head + Vec3{x * 0.026f, 0.022f, 0.022f}, 0.009f, ink, ink);
  }
};
}  // namespace

void drawGuardian(Puppet& puppet, const Beast& beast, float at, Vec3 move) {
  const Guardian one{puppet, beast, at, move};
  switch (beast.form) {
    case Beast::Dragon: return one.dragon();
    case Beast::Bird: return one.bird();
    case Beast::Tortoise: return one.tortoise();
    case Beast::Flame: return one.flame();
    case Beast::FourLegged: return;
  }
}
