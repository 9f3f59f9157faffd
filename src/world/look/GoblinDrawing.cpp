#include "world/look/FigureDrawing.h"

using namespace figure;

namespace {
struct Goblin {
  Puppet& puppet;
  const FigureLook& look;
  const Pose& pose;
  Color light = look.goblin, dark = lerp(look.goblin, ink, 0.5f);
  Vec3 up{0, -pose.down, pose.ahead};
  bool leads = look.goblin.r > look.goblin.g;  // the red one, on a horse too

  void draw() {
    legs();
    puppet.lean(pose.lean, up + Vec3{0, 0.34f, 0}, pose.sway, pose.twist);
    trunk();
    arm(0);
    arm(1);
    if (pose.slash > 0)
      puppet.line({pose.blade.begin(), pose.blade.end()}, 0.13f * pose.slash, {1, 0.90f, 0.72f, 0.75f}, 0.05f);
    lookAhead(puppet, pose, up + Vec3{0, 0.70f, 0});
    head();
  }

  void legs() {
    constexpr float under = -0.1f;  // the loincloth, also seen from low down
    for (const Vec3& foot : pose.feet) {
      const Vec3 heel{foot.x * 1.5f, foot.y, foot.z}, toes{foot.x * 1.6f, foot.y, foot.z + 0.07f};
      puppet.limb({foot.x * 1.3f, 0.30f, 0}, 0.060f, heel + Vec3{0, 0.05f, 0}, 0.045f, light, dark, under);
      puppet.limb(heel + Vec3{0, 0.03f, 0}, 0.040f, toes + Vec3{0, 0.028f, 0}, 0.032f, light, dark, under);
    }
  }
  void trunk() {
    puppet.turned({{up + Vec3{0, 0.72f, 0}, 0.05f, 0.05f},
                   {up + Vec3{0, 0.66f, 0}, 0.165f, 0.11f},
                   {up + Vec3{0, 0.50f, 0.01f}, 0.150f, 0.125f},
                   {up + Vec3{0, 0.34f, 0.01f}, 0.125f, 0.11f}},
                  light, dark);
    puppet.turned({{up + Vec3{0, 0.42f, 0.01f}, 0.142f, 0.124f}, {up + Vec3{0, 0.24f, 0}, 0.150f, 0.130f}},
                  {0.96f, 0.62f, 0.28f}, {0.70f, 0.34f, 0.14f}, 1);  // a tiger's hide
  }
  void arm(int side) {
    const float x = side ? -1.0f : 1.0f;
    const Vec3 shoulder = up + Vec3{x * 0.165f, 0.64f, 0},
               hand = pose.hands[side] + up + Vec3{x * 0.09f, -0.04f, 0.03f},
               elbow = lerp(shoulder, hand, 0.5f) + Vec3{x * 0.05f, 0, -0.02f};
    puppet.limb(shoulder, 0.062f, elbow, 0.050f, light, dark);
    puppet.limb(elbow, 0.050f, hand, 0.046f, light, dark);
    if (side == 0 && pose.holds == Pose::Rod) fishingRod(puppet, hand, pose.weapon.normalized());
    if (side == 0 && pose.holds == Pose::Weapon) club(hand);
  }
  void club(Vec3 hand) {
    const Vec3 way = (pose.weapon * Vec3{1, pose.weapon.y < -0.5f ? -1.0f : 1.0f, 1}).normalized();
    const Color made = leads ? Color{0.56f, 0.58f, 0.66f, 1} : wood,
                studs = leads ? Color{0.98f, 0.80f, 0.36f, 1} : steel;
    puppet.limb(hand - way * 0.06f, 0.022f, hand + way * 0.40f, 0.060f, made, lerp(made, ink, 0.55f));
    for (int i = 0; i < 4; ++i)
      puppet.ball(hand + way * (0.22f + 0.05f * float(i)) + Vec3{0, 0, 0.05f}, 0.013f, studs, ink);
  }
  void head() {
    constexpr float r = 0.135f;
    const Vec3 at = up + Vec3{0, 0.81f, 0.03f};
    puppet.ball(at, r, light, dark);
    const Color hair = leads ? Color{0.52f, 0.20f, 0.22f, 1} : Color{0.48f, 0.29f, 0.18f, 1},
                below = lerp(hair, ink, 0.5f);
    puppet.ball(at + Vec3{0, 0.048f, -0.045f}, r * 0.97f, hair, below);
    if (leads) puppet.limb(at + Vec3{0, -0.13f, 0.07f}, 0.075f, at + Vec3{0, -0.25f, 0.08f}, 0.02f, hair, below);
    const float back = puppet.eyesBack();
    for (const float x : {-1.0f, 1.0f}) {
      puppet.patch(at, r, {x * (0.45f + back), -0.02f, 1}, 14, {1, 0.93f, 0.50f}, {1, 0.80f, 0.30f}, 0.015f);
      puppet.patch(at, r, {x * (0.40f + back), -0.05f, 1}, 6, ink, ink, 0.017f);
      puppet.line({at + Vec3{x * 0.035f, -0.095f, 0.105f}, at + Vec3{x * 0.043f, -0.050f, 0.125f}}, 0.022f,
                  colors::white, 0.6f);
      puppet.limb(at + Vec3{x * 0.12f, 0.02f, 0}, 0.030f, at + Vec3{x * 0.20f, 0.06f, -0.01f}, 0.008f, light, dark);
    }
    puppet.patch(at, r, {0, -0.62f, 1}, 17, {0.32f, 0.08f, 0.08f}, {0.2f, 0.05f, 0.05f}, 0.012f);
    for (const float x : leads ? std::vector{-0.07f, 0.07f} : std::vector{0.0f})
      puppet.limb(at + Vec3{x, 0.12f, 0.03f}, 0.034f, at + Vec3{x * 1.5f + 0.01f, 0.25f, 0.05f}, 0.006f,
                  {1, 0.93f, 0.72f}, {0.70f, 0.52f, 0.28f});
  }
};
}  // namespace

void drawGoblin(Puppet& puppet, const FigureLook& look, const Pose& pose) { Goblin{puppet, look, pose}.draw(); }
