#include "world/look/FigureDrawing.h"

using namespace figure;

namespace {
constexpr Color skin{0.97f, 0.84f, 0.73f}, skinDark{0.83f, 0.62f, 0.52f}, vermilion{0.80f, 0.20f, 0.15f},
    blush{0.96f, 0.60f, 0.52f};
constexpr float pi = 3.14159265f, skull = 0.098f;

struct Person {
  Puppet& puppet;
  const FigureLook& look;
  const Pose& pose;
  const Clothes& c = look.clothes;
  bool woman = look.woman, shaven = look.job == 4 && !look.woman && look.head == Head::Own,
       grey = look.head == Head::Grey;
  Color hair = grey ? Color{0.86f, 0.86f, 0.88f} : Color{0.25f, 0.21f, 0.25f},
        hairDark = grey ? Color{0.60f, 0.60f, 0.66f} : ink, boot = lerp(ink, c.shade, 0.25f);
  Vec3 up{0, -pose.down, pose.ahead}, head = up + Vec3{0, 0.862f, 0.008f}, belt = up + Vec3{0, 0.48f, 0};

  void draw() {
    legs();
    skirt();
    puppet.lean(pose.lean, belt, pose.sway, pose.twist);
    chest();
    arm(0);
    arm(1);
    carries();
    forces();
    lookAhead(puppet, pose, up + Vec3{0, 0.76f, 0});
    face();
    headwear();
  }

  // The knees bend as far as the hips have come down. A leg that steps out opens the robe.
  void legs() {
    constexpr float shin = 0.189f;
    for (int side = 0; side < 2; ++side) {
      const Vec3 foot = pose.feet[side], ankle = foot + Vec3{0, 0.060f, 0},
                 hip = up + Vec3{side ? -0.042f : 0.042f, 0.43f, 0}, way = ankle - hip;
      const float out = bent(way, shin);
      const Vec3 knee = lerp(hip, ankle, 0.5f) + Vec3{0, 0.15f * out, out};
      const bool opens = pose.fall == 0 && knee.z - pose.ahead > 0.065f,
                 stands = !opens && pose.fall == 0 && foot.y == 0 && std::abs(foot.z) < 0.05f;
      const bool kicks = pose.fall == 0 && foot.z < 0;         // up behind him
      const float under = stands ? -0.1f : kicks ? -0.3f : 0;  // the robe, also seen from low down
      if (opens) puppet.limb(lerp(hip, knee, 0.2f), 0.030f, knee, 0.043f, c.inner, c.shade);
      puppet.limb(knee, 0.040f, ankle, 0.031f, c.inner, c.shade, under);
      const Vec3 heel = foot + Vec3{0, 0.030f, -0.014f};
      const float hangs = std::min(foot.y * 0.5f, 0.045f);  // its toes
      puppet.limb(ankle + Vec3{0, 0.022f, 0}, 0.035f, heel, 0.033f, boot, ink, under);
      puppet.limb(heel, 0.033f, foot + Vec3{0, 0.026f - hangs, 0.054f}, 0.026f, boot, ink, under);
    }
  }

  void skirt() {
    const float spread = std::abs(pose.feet[0].z - pose.feet[1].z), hem = woman ? 0.162f : 0.142f,
                lies = std::min(pose.fall / 89, 1.0f);  // then it sinks about his legs
    const float low = look.rides ? 0.20f : (woman ? 0.085f : 0.135f) + 0.10f * spread,
                deep = hem * (0.86f - 0.46f * lies) + 0.20f * spread;
    const Vec3 middle = (pose.feet[0] + pose.feet[1]) * Vec3{0.25f, 0, 0.25f} + Vec3{0, 0, up.z * 0.5f},
               rim = middle + pose.trails * Vec3{1.1f, 0.35f, 1.1f} + Vec3{0, low, 0},
               thighs = lerp(up, middle, 0.5f) + pose.trails * 0.4f + Vec3{0, 0.25f, 0};
    puppet.turned({{up + Vec3{0, 0.50f, 0}, 0.060f, 0.048f},
                   {up + Vec3{0, 0.40f, 0}, 0.088f, 0.074f},
                   {thighs, 0.114f, 0.100f + 0.09f * spread},
                   {rim, hem, deep}},
                  c.robe, c.shade, 1);
    puppet.face({up + Vec3{-0.011f, 0.49f, 0.050f}, up + Vec3{0.011f, 0.49f, 0.050f},
                 thighs + Vec3{0.030f, 0, 0.104f + 0.09f * spread}, rim + Vec3{0.046f, 0, deep},
                 rim + Vec3{-0.040f, 0, deep}, thighs + Vec3{-0.026f, 0, 0.104f + 0.09f * spread}},
                c.inner, lerp(c.inner, c.shade, 0.25f), 0.05f);
    for (const float side : {1.0f, -1.0f}) {
      std::vector<Vec3> edge;
      for (int i = -6; i <= 6; ++i) {
        const float a = float(i) / 12 * pi;
        edge.push_back(rim + Vec3{side * std::sin(a) * hem, 0.006f, side * std::cos(a) * deep});
      }
      puppet.line(edge, 0.014f, c.trim, 0.9f);
    }
    const Vec3 knot = up + Vec3{-0.02f, 0.49f, 0.064f};
    puppet.line({knot, knot + Vec3{-0.014f, -0.09f, 0.034f} + pose.trails * 0.5f,
                 knot + Vec3{-0.010f, -0.20f, 0.048f} + pose.trails * 1.5f},
                0.014f, c.trim, 0.5f);
  }

  void chest() {
    const float s = woman ? 0.088f : 0.106f;
    puppet.turned({{up + Vec3{0, 0.748f, 0}, 0.034f, 0.032f},
                   {up + Vec3{0, 0.710f, 0}, s, 0.056f},
                   {up + Vec3{0, 0.62f, 0}, s * 0.92f, 0.062f},
                   {up + Vec3{0, 0.50f, 0}, 0.062f, 0.050f}},
                  c.robe, c.shade);
    puppet.face(
        {up + Vec3{-0.030f, 0.745f, 0.040f}, up + Vec3{0.030f, 0.745f, 0.040f}, up + Vec3{0.004f, 0.635f, 0.066f}},
        c.inner, c.inner, 0.05f);
    puppet.line(
        {up + Vec3{0.034f, 0.748f, 0.038f}, up + Vec3{0.012f, 0.66f, 0.068f}, up + Vec3{-0.040f, 0.54f, 0.062f}},
        0.017f, c.trim, 0.8f);
    puppet.line({up + Vec3{-0.034f, 0.748f, 0.038f}, up + Vec3{-0.004f, 0.65f, 0.068f}}, 0.015f, c.trim, 0.8f);
    puppet.turned({{up + Vec3{0, 0.518f, 0.001f}, 0.067f, 0.056f}, {up + Vec3{0, 0.478f, 0.001f}, 0.070f, 0.060f}},
                  lerp(ink, c.trim, 0.25f), ink);
  }

  // Fighters with blade and bow wear narrow sleeves, all others wide ones, which swing.
  void arm(int side) {
    constexpr float upper = 0.148f;
    const float x = side ? -1.0f : 1.0f;
    const bool narrow = look.job == 1 || look.job == 2;
    const Vec3 shoulder = up + Vec3{x * (woman ? 0.080f : 0.098f), 0.700f, 0}, hand = pose.hands[side] + up,
               way = hand - shoulder;
    const Vec3 elbow = lerp(shoulder, hand, 0.5f) + Vec3{x * 0.62f, -0.55f, -0.56f} * bent(way, upper);
    puppet.limb(shoulder, 0.038f, elbow, 0.037f, c.robe, c.shade);
    const Vec3 cuff = lerp(elbow, hand, 0.90f);
    if (narrow) {
      puppet.limb(elbow, 0.037f, cuff, 0.034f, c.robe, c.shade);
      puppet.limb(lerp(elbow, hand, 0.55f), 0.036f, cuff, 0.033f, c.trim, lerp(c.trim, ink, 0.35f));
    } else {
      const Vec3 hem = cuff + Vec3{0, -0.050f, -0.012f} + pose.sleeves[side] * 0.9f;
      puppet.limb(elbow, 0.038f, cuff, 0.044f, c.robe, c.shade);
      puppet.limb(lerp(elbow, cuff, 0.75f), 0.042f, hem, 0.034f, c.robe, c.shade);
      puppet.limb(cuff + Vec3{0, 0.006f, 0}, 0.036f, hem + Vec3{0, -0.012f, 0}, 0.026f, c.trim,
                  lerp(c.trim, ink, 0.3f));
    }
    puppet.ball(hand + (hand - elbow).normalized() * 0.012f, 0.026f, skin, skinDark);
  }

  void face() {
    puppet.limb(up + Vec3{0, 0.735f, 0}, 0.030f, up + Vec3{0, 0.79f, 0}, 0.030f, skin, skinDark);
    puppet.ball(head, skull, shaven ? skin : hair, shaven ? skinDark : hairDark);
    puppet.patch(head, skull, {0, -0.30f, 1}, woman ? 56 : 60, skin, lerp(skin, skinDark, 0.30f), 0.010f);
    const Color cheek = blush.withAlpha(woman ? 0.6f : 0.25f);
    const bool covered = look.head == Head::Own ? look.job == 1 && !woman : look.head != Head::Grey;
    for (const float x : {-1.0f, 1.0f}) {
      const Vec3 aside{x * 0.85f, -0.50f, 0.72f};  // what is seen of it from there
      puppet.patch(head, skull, aside, 33, skin, lerp(skin, skinDark, 0.30f), 0.0105f);
      if (!shaven && !covered)  // below a hat it would look like a mask
        puppet.patch(head, skull * 1.01f, {-x * 0.62f, 0.85f, 0.95f}, 27, hair, hairDark, 0.012f);  // a fringe
      eye(x);
      puppet.patch(head, skull, {x * 0.66f, -0.58f, 1}, 9, cheek, cheek, 0.014f);
    }
    puppet.patch(head, skull, {0, -0.52f, 1}, 2.4f, skinDark, skinDark, 0.015f, 0.6f);
    puppet.patch(head, skull, {0, -0.74f, 1}, woman ? 5.0f : 5.5f, {0.76f, 0.30f, 0.28f}, {0.70f, 0.25f, 0.25f}, 0.015f,
                 woman ? 0.55f : 0.35f);
  }
  void eye(float x) {
    const float back = puppet.eyesBack();
    const auto paint = [&](float aside, float up, float wide, float tall, Color top, Color bottom, float nearer) {
      puppet.patch(head, skull, {x * (aside + back), up, 1}, wide, top, bottom, nearer, tall);
    };
    paint(0.43f, -0.31f, 10, 0.95f, {0.90f, 0.90f, 0.92f}, colors::white, 0.0145f);
    paint(0.42f, -0.30f, 8.8f, 1.15f, ink, {0.26f, 0.15f, 0.12f}, 0.015f);
    paint(0.45f, -0.16f, 11, 0.30f, ink, ink, 0.0155f);  // its lashes
    paint(0.38f, -0.23f, 2.6f, 1, colors::white, colors::white, 0.016f);
    paint(0.46f, 0.04f, 10, woman ? 0.16f : 0.28f, hairDark, hairDark, 0.0155f);  // and the brow
  }

  void headwear() {
    switch (look.head) {
      case Head::StrawHat: return strawHat();
      case Head::Kerchief: return kerchief(woman ? colors::white : vermilion);
      case Head::Grey:
        if (woman) break;
        puppet.ball(head + Vec3{0, 0.105f, -0.01f}, 0.034f, hair, hairDark);
        return puppet.line(
            {head + Vec3{0, -0.055f, 0.085f}, head + Vec3{0, -0.15f, 0.10f}, head + Vec3{0, -0.23f, 0.085f}}, 0.055f,
            hair, 0.35f);
      case Head::Helmet: return helmet();
      case Head::Horsehair: return horsehairHat();
      case Head::Own: break;
    }
    if (woman) return chignon();
    if (look.job == 1) return horsehairHat();
    if (!shaven) topknot();
  }
  void strawHat() {  // flat, with two balls of cotton
    constexpr Color straw{0.92f, 0.76f, 0.46f}, shade{0.56f, 0.38f, 0.18f};
    puppet.lean(-9, head + Vec3{0, 0.058f, 0});  // its brim leaves the eyes free
    puppet.turned({{head + Vec3{0, 0.078f, -0.01f}, 0.090f, 0.090f}, {head + Vec3{0, 0.052f, -0.01f}, 0.168f, 0.168f}},
                  straw, shade);
    puppet.turned({{head + Vec3{0, 0.150f, -0.01f}, 0.045f, 0.045f}, {head + Vec3{0, 0.066f, -0.01f}, 0.076f, 0.076f}},
                  straw, shade);
    for (const float x : {-1.0f, 1.0f})
      puppet.ball(head + Vec3{x * 0.078f, 0.098f, 0.03f}, 0.030f, colors::white, {0.78f, 0.76f, 0.72f});
  }
  void kerchief(Color cloth) {  // a man's leaves his hair free
    puppet.patch(head, skull * 1.05f, {0, 1, -0.1f}, 70, cloth, lerp(cloth, ink, woman ? 0.2f : 0.4f), 0.013f);
    if (woman) return puppet.ball(head + Vec3{0, 0.03f, -0.095f}, 0.045f, cloth, lerp(cloth, ink, 0.3f));  // its knot
    puppet.patch(head, skull * 1.06f, {0, 1, -0.1f}, 50, hair, hairDark, 0.014f);
    topknot();
  }
  void helmet() {
    const Color red = lerp(vermilion, ink, 0.1f), redDark = lerp(vermilion, ink, 0.5f);
    const auto at = [this](float high) { return head + Vec3{0, high, -0.008f}; };
    for (const float x : {-1.0f, 1.0f})  // what covers his ears and neck
      puppet.limb(head + Vec3{x * 0.096f, 0.02f, -0.02f}, 0.030f, head + Vec3{x * 0.104f, -0.10f, -0.03f}, 0.038f, red,
                  redDark);
    puppet.limb(head + Vec3{0, 0, -0.090f}, 0.050f, head + Vec3{0, -0.12f, -0.100f}, 0.060f, red, redDark);
    puppet.turned({{at(0.190f), 0.012f, 0.012f}, {at(0.135f), 0.066f, 0.066f}, {at(0.050f), 0.110f, 0.110f}}, steel,
                  lerp(steel, ink, 0.5f));
    puppet.turned({{at(0.066f), 0.112f, 0.112f}, {at(0.040f), 0.116f, 0.116f}}, c.trim, lerp(c.trim, ink, 0.4f));
    puppet.ball(at(0.212f), 0.028f, red, redDark);
  }
  // Long hair, whose end swings most.
  void tress(Vec3 root, float thick, float length) {
    const Vec3 middle = root + Vec3{0, -0.5f * length, -0.020f} + pose.trails * 0.7f,
               end = root + Vec3{0.012f, -length, -0.026f} + pose.trails * 1.9f;
    puppet.limb(root, thick, middle, thick * 0.72f, hair, hairDark);
    puppet.limb(middle, thick * 0.72f, end, thick * 0.22f, hair, hairDark);
  }
  void chignon() {
    tress(head + Vec3{0, 0.02f, -0.075f}, 0.060f, 0.25f);
    puppet.ball(head + Vec3{0, 0.098f, -0.022f}, 0.045f, hair, hairDark);
    puppet.line({head + Vec3{0.078f, 0.112f, -0.02f}, head + Vec3{-0.078f, 0.108f, -0.02f}}, 0.014f, c.trim, 0.9f);
    puppet.ball(head + Vec3{0.082f, 0.100f, -0.02f}, 0.014f, vermilion, lerp(vermilion, ink, 0.3f));
  }
  void horsehairHat() {
    const auto sheen = [](float part) { return lerp(ink, colors::white, part); };
    tress(head + Vec3{0, 0, -0.085f}, 0.030f, 0.24f);
    puppet.lean(-9, head + Vec3{0, 0.058f, 0});  // its brim leaves the eyes free
    puppet.disc(head + Vec3{0, 0.066f, -0.012f}, 0.158f, 0.158f, sheen(0.10f).withAlpha(0.95f), ink.withAlpha(0.92f));
    puppet.turned({{head + Vec3{0, 0.178f, -0.01f}, 0.056f, 0.056f}, {head + Vec3{0, 0.060f, -0.01f}, 0.070f, 0.070f}},
                  sheen(0.22f), ink);
    puppet.disc(head + Vec3{0, 0.180f, -0.010f}, 0.056f, 0.056f, sheen(0.28f), sheen(0.16f));
  }
  void topknot() {
    puppet.ball(head + Vec3{0, 0.105f, -0.015f}, 0.036f, hair, hairDark);
    puppet.turned(
        {{head + Vec3{0, 0.092f, -0.013f}, 0.030f, 0.030f}, {head + Vec3{0, 0.078f, -0.013f}, 0.032f, 0.032f}}, c.trim,
        c.trim);
    tress(head + Vec3{0, 0.01f, -0.080f}, 0.034f, 0.22f);
  }

  // --- what his job carries

  void carries() {
    const Vec3 right = pose.hands[0] + up, left = pose.hands[1] + up, way = pose.weapon.normalized();
    if (pose.holds == Pose::Rod) fishingRod(puppet, right, way);
    if (pose.holds != Pose::Weapon) return;
    switch (look.job) {
      case 1: return sword(right, way);
      case 2: return bow(left, right, way);
      case 3: return talismans(right);
      case 4: return staff(right, way);
      case 5: return needles(right);
    }
  }
  void sword(Vec3 hand, Vec3 way) {
    puppet.line({hand + way * 0.02f, hand + way * 0.26f, hand + way * 0.50f}, 0.030f, lerp(steel, ink, 0.25f), 0.55f);
    puppet.line({hand + way * 0.03f, hand + way * 0.26f, hand + way * 0.48f}, 0.013f, steel, 0.55f);
    puppet.line({hand - way * 0.10f, hand + way * 0.01f}, 0.024f, lerp(ink, c.trim, 0.3f), 0.9f);
    puppet.ball(hand + way * 0.02f, 0.024f, c.trim, lerp(c.trim, ink, 0.4f));
  }
  void bow(Vec3 hand, Vec3 string, Vec3 way) {
    const bool drawn = pose.glow > 0;
    const Vec3 ahead = drawn ? (hand - string).normalized() : Vec3{0, 0, 1}, back = ahead * 0.10f;
    const Vec3 high = hand + way * 0.27f - back, low = hand - way * 0.27f - back;
    puppet.line({high, hand + way * 0.17f + back * 0.2f, hand + back * 0.4f, hand - way * 0.17f + back * 0.2f, low},
                0.026f, wood, 0.4f);
    const Vec3 nock = drawn ? string : hand - back;
    puppet.line({high, nock}, 0.008f, colors::white, 0.9f);
    puppet.line({low, nock}, 0.008f, colors::white, 0.9f);
    if (drawn) {
      puppet.line({string, hand + ahead * 0.10f}, 0.014f, lerp(wood, colors::white, 0.45f), 0.9f);
      puppet.line({hand + ahead * 0.07f, hand + ahead * 0.14f}, 0.026f, steel, 0.3f);
    }
    puppet.limb(up + Vec3{0.05f, 0.72f, -0.10f}, 0.034f, up + Vec3{-0.02f, 0.50f, -0.10f}, 0.028f, wood,
                lerp(wood, ink, 0.5f));
    for (int i = 0; i < 3; ++i) {
      const float x = 0.05f + 0.014f * float(i);
      puppet.line({up + Vec3{x, 0.74f, -0.10f}, up + Vec3{x + 0.018f + 0.002f * float(i), 0.83f, -0.10f}}, 0.014f,
                  colors::white, 0.9f);
    }
  }
  void talismans(Vec3 hand) {
    for (int i = 0; i < 3; ++i) {
      const float x = std::sin((float(i) - 1) * 0.5f);
      const Vec3 at = hand + Vec3{x * 0.03f, 0.015f, 0.010f * float(i)};
      puppet.line({at, at + Vec3{x * 0.11f, 0.11f, 0.01f}}, 0.045f, {1, 0.90f, 0.55f}, 0.95f);
      puppet.line({at + Vec3{x * 0.04f, 0.04f, 0.01f}, at + Vec3{x * 0.09f, 0.09f, 0.012f}}, 0.014f, vermilion, 0.8f);
    }
  }
  void staff(Vec3 hand, Vec3 way) {
    const Vec3 top = hand + way * 0.52f;
    puppet.line({hand - way * 0.46f, hand, top}, 0.024f, wood, 0.9f);
    for (const Vec3 ring : {Vec3{-0.030f, -0.01f, 0}, Vec3{0.030f, -0.01f, 0}, way * 0.03f})
      puppet.ball(top + ring, 0.022f, c.trim, lerp(c.trim, ink, 0.35f));
    for (int i = -3; i <= 3; ++i) {  // beads around the neck
      const Vec3 bead{float(i) * 0.024f, 0.60f + 0.011f * float(i * i), 0.072f - 0.004f * float(i * i)};
      puppet.ball(up + bead, 0.015f, wood, lerp(wood, ink, 0.6f));
    }
  }
  void needles(Vec3 hand) {
    constexpr Color gourd{0.95f, 0.74f, 0.40f}, gourdDark{0.62f, 0.38f, 0.16f};
    puppet.ball(up + Vec3{0.085f, 0.43f, 0.05f}, 0.036f, gourd, gourdDark);
    puppet.ball(up + Vec3{0.082f, 0.485f, 0.05f}, 0.023f, gourd, gourdDark);
    puppet.limb(up + Vec3{-0.05f, 0.58f, -0.10f}, 0.055f, up + Vec3{0.05f, 0.58f, -0.10f}, 0.055f, wood,
                lerp(wood, ink, 0.5f));
    for (int i = -1; i <= 1; ++i)
      puppet.line({hand, hand + Vec3{float(i) * 0.035f, 0.09f, 0.06f}}, 0.010f, steel, 0.7f);
  }

  // The light of a charm or an arrow, and the way of a blade.
  void forces() {
    const Vec3 hand = pose.hands[look.job == 4] + up;
    if (pose.glow > 0) {
      const Color light = look.job == 3   ? Color{1, 0.75f, 0.35f}
                          : look.job == 2 ? Color{0.75f, 1, 0.75f}
                          : look.job == 4 ? Color{1, 0.85f, 0.45f}
                                          : Color{0.60f, 0.95f, 1};
      puppet.glow(hand, 0.16f * pose.glow, light.withAlpha(0.85f));
      puppet.glow(hand, 0.07f * pose.glow, colors::white);
    }
    if (pose.slash <= 0) return;
    const std::vector<Vec3> way(pose.blade.begin(), pose.blade.end());
    puppet.line(way, 0.15f * pose.slash, {0.80f, 0.93f, 1, 0.70f}, 0.05f);
    puppet.line(way, 0.055f * pose.slash, colors::white, 0.05f);
  }
};
}  // namespace

void drawPerson(Puppet& puppet, const FigureLook& look, const Pose& pose) { Person{puppet, look, pose}.draw(); }
