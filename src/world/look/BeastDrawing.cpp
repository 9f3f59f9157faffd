#include "world/look/FigureDrawing.h"

using figure::ink;

namespace {
// Its length is about its height: noses point ahead.
struct FourLegged {
  Puppet& puppet;
  const Beast& b;
  Act act;
  float at;
  Color light = b.coat, dark = b.shaded.a > 0 ? b.shaded : lerp(b.coat, ink, 0.45f);
  float waist = b.leg + b.body * 0.6f;
  bool runs = ::runs(act), splendid = b.tails > 1, horse = b.leg > 0.4f, hoofed = horse || b.tusks;
  Vec3 move{}, hip{}, chest{}, head{};
  float rears = 0, stretch = 0, nod = 0;  // its front higher, its body longer, its head higher
  float looks = 0, bows = 0;              // its neck to the left, and down: degrees
  float reach = 0, bites = 0, limp = 0;   // 0 to 1
  float paws = 0, rises = 0, swipes = 0;  // its right front foot, both of them, and the right one at somebody

  void draw() {
    moveBody();
    if (b.form != Beast::FourLegged) {  // it turns, bows and rises as a whole
      Beast its = b;
      if (act == Act::Die) its.aura = colors::clear;
      puppet.lean(0.35f * bows, {0, 0.4f, 0}, 0, 0.7f * looks);
      return drawGuardian(puppet, its, at, move + Vec3{0, 0.12f * rises, 0});
    }
    hip = move + Vec3{0, waist - rears, -0.24f - stretch};
    chest = move + Vec3{0, waist + 0.02f + rears, 0.17f + stretch};
    head = chest + Vec3{0, b.neck * (1 - 0.35f * bites) + nod, b.body + b.neck * (0.55f + 0.35f * bites)};
    for (int i = 0; i < 4; ++i) leg(i);
    trunk();
    if (splendid) ruff();
    if (b.striped) stripes();
    if (b.spotted) spots();
    if (!horse && !b.striped) fur();
    for (int i = 0; i < b.tails; ++i) tail(i);
    if (b.aura.a > 0 && act != Act::Die) flames();
    if (b.mane && !horse) mane(2, 6);
    puppet.lean(bows, chest, 0, looks);
    puppet.limb(chest + Vec3{0, 0.02f, 0.04f}, b.body * 0.80f, head, b.skull * 0.85f, light, dark);
    if (b.mane) horse ? maneOfNeck() : mane(0, 2);
    skull();
  }

  void moveBody() {
    const auto during = [this](float from, float to) {  // up and down again
      return std::sin(clamp01((at - from) / (to - from)) * fullTurn / 2);
    };
    switch (act) {
      case Act::Fish:
      case Act::Gather:
      case Act::Stand: nod = 0.014f * std::sin(at * fullTurn), move.y = 0.004f * std::sin(at * fullTurn + 1); break;
      case Act::Glance: looks = 38 * idled(at), bows = -8 * idled(at); break;
      case Act::Fidget: bows = (20 + 130 * b.leg) * idled(at), rears = -0.030f * idled(at); break;  // to the ground
      case Act::Stretch: {
        const float far = idled(at);
        bows = -16 * far, nod = 0.02f * far;
        if (horse)
          paws = far;
        else  // it yawns
          bites = 0.7f * far, rears = -0.060f * far, stretch = 0.02f * far, move.z = -0.04f * far;
        break;
      }
      case Act::Rear:
        rises = reared(at), rears = 0.15f * rises, stretch = -0.04f * rises;
        bows = -20 * rises + 16 * during(0.66f, 0.95f);
        break;
      case Act::Paw:
        paws = during(0.30f, 0.47f) + during(0.47f, 0.65f);
        bows = 34 * eased((at - 0.26f) / 0.12f) * (1 - eased((at - 0.55f) / 0.20f)) - 17 * during(0.70f, 0.98f);
        break;
      case Act::Walk: nod = -0.02f * std::sin(2 * at * fullTurn), move.y = 0.008f * std::sin(2 * at * fullTurn); break;
      case Act::VeerLeft:
      case Act::VeerRight: looks = act == Act::VeerLeft ? 26 : -26; [[fallthrough]];
      case Act::Run: {  // a gallop: it gathers itself, and stretches in the air
        const float turn = at * fullTurn;
        move.y = gallop(at), rears = 0.030f * std::sin(turn + 0.9f);
        stretch = 0.030f * std::sin(turn - 0.3f), nod = -0.035f * std::sin(turn + 0.5f);
        break;
      }
      case Act::Attack2: {  // a blow of its paw, or of its tusks
        const float lifts = eased(at / 0.26f) * (1 - eased((at - 0.34f) / 0.07f)), strikes = during(0.34f, 0.66f);
        move.z = -0.05f * lifts + 0.16f * strikes, rears = 0.050f * lifts - 0.020f * strikes;
        bows = hoofed ? 40 * lifts - 26 * strikes : -10 * lifts + 12 * strikes;
        if (!hoofed) swipes = lifts + 0.5f * strikes, looks = 12 * lifts - 10 * strikes;
        break;
      }
      case Act::Cast:  // it rises, and comes down on both feet
        rises = eased(at / 0.28f) * (1 - eased((at - 0.33f) / 0.07f));
        rears = 0.13f * rises - 0.04f * during(0.38f, 0.70f), stretch = -0.03f * rises;
        move.z = 0.10f * during(0.20f, 0.95f), bows = -14 * rises + 16 * during(0.38f, 0.80f);
        break;
      case Act::Cast2:  // a cry
        bites = 0.9f * eased((at - 0.16f) / 0.16f) * (1 - eased((at - 0.66f) / 0.20f));
        bows = 26 * during(0, 0.26f) - 34 * bites, rears = 0.03f * bites, nod = 0.02f * std::sin(at * 60) * bites;
        break;
      case Act::Attack: {  // it crouches, leaps, bites at 0.4 and comes back
        const float crouch = eased(at / 0.20f) * (1 - eased((at - 0.29f) / 0.08f)), leap = during(0.27f, 0.52f);
        const float high = b.tusks || horse ? 0.4f : 1;
        bites = eased((at - 0.30f) / 0.07f) * (1 - eased((at - 0.50f) / 0.18f));
        move = {0, -0.30f * b.leg * crouch + 0.13f * high * leap,
                -0.12f * crouch + 0.32f * eased((at - 0.28f) / 0.13f) * (1 - eased((at - 0.60f) / 0.34f))};
        rears = -0.025f * crouch + 0.075f * during(0.27f, 0.42f) - 0.045f * during(0.40f, 0.62f);
        stretch = -0.025f * crouch + 0.035f * leap,
        nod = -0.05f * crouch + (b.tusks ? 0.10f * during(0.38f, 0.60f) : 0);
        reach = leap;
        break;
      }
      case Act::Hit: {  // it is struck before it begins
        const float jolt = 1 - eased(at / 0.9f);
        move = {0.03f * jolt, -0.10f * b.leg * during(0, 1), -0.11f * jolt};
        rears = 0.045f * jolt, nod = 0.045f * jolt, stretch = -0.02f * jolt;
        break;
      }
      case Act::Die: {
        const float down = eased((at - 0.05f) / 0.35f), over = clamp01((at - 0.22f) / 0.42f), up = during(0.66f, 0.86f);
        rears = 0.06f * during(0, 0.3f), nod = 0.05f * during(0, 0.35f) - 0.05f * down;
        limp = down, move.y = -0.45f * b.leg * down * (1 - over);
        puppet.lean(0, {0, b.body * 0.75f, 0}, 88 * over * over - 9 * up);
        break;
      }
    }
  }

  void leg(int i) {
    const bool front = i < 2;
    const float x = i % 2 ? -1.0f : 1.0f, z = front ? 0.17f : -0.24f;
    const Vec3 root = (front ? chest : hip) + Vec3{x * b.body * 0.50f, -waist * 0.08f, 0};
    Vec3 foot{x * b.body * (front && !horse ? 1.0f : 0.62f), 0.025f, z};
    if (runs) foot = foot + stride(at + (front ? 0.0f : 0.45f) + (i % 2 ? 0.13f : 0));
    if (act == Act::Walk) foot = foot + pace(at + (front ? 0.0f : 0.75f) + (i % 2 ? 0.5f : 0));
    if (reach > 0) foot = foot + Vec3{0, 0.55f * b.leg, front ? 0.22f : -0.02f} * reach;
    foot = foot + Vec3{0, reach > 0 ? move.y : 0, move.z * (act == Act::Hit ? 0.2f : 0.9f)};
    if (paws > 0 && i == 0) foot = foot + Vec3{0, 0.13f, 0.09f} * paws;
    if (rises > 0 && front)
      foot = lerp(foot, chest + Vec3{x * b.body * 0.5f, -0.62f * b.leg, 0.13f + 0.05f * x}, rises);
    if (swipes > 0 && i == 0) foot = foot + Vec3{-0.3f * b.body, 0.62f * b.leg, 0.16f} * swipes;
    if (limp > 0) foot = foot + Vec3{x * 0.02f, 0.30f * b.leg * (i % 2 ? 1 : 0.4f), front ? 0.05f : -0.04f} * limp;
    const Vec3 way = foot - root;
    const float out = figure::bent(way, waist * 0.98f / 2, 0.0003f);
    const Vec3 knee = lerp(root, foot, 0.52f) + Vec3{0, 0, front ? out * 0.8f : -out};
    puppet.limb({{root, b.body * 0.55f}, {knee, b.body * 0.25f}, {foot, b.body * 0.17f + 0.008f}}, light, dark);
    const float before = puppet.near((root + knee + foot) * (1 / 3.0f)) - puppet.near(foot) + 0.02f;  // its own leg
    puppet.limb(foot, b.body * 0.20f + 0.008f, foot + Vec3{0, -0.004f, 0.03f}, b.body * 0.17f + 0.006f,
                hoofed ? lerp(dark, ink, 0.5f) : lerp(light, b.belly, 0.3f), hoofed ? ink : dark, before);
  }
  Vec3 stride(float phase) const {
    const Step step = stepOf(phase, 0.40f, 0.10f + 0.16f * b.leg);
    return {0, (0.05f + 0.16f * b.leg) * std::sin(step.swings * fullTurn / 2), step.ahead};
  }
  Vec3 pace(float phase) const {  // one leg after the other
    const Step step = stepOf(phase, 0.60f, 0.12f + 0.25f * b.leg);
    return {0, (0.03f + 0.07f * b.leg) * std::sin(step.swings * fullTurn / 2), step.ahead};
  }

  void trunk() {
    if (horse) return puppet.limb(hip, b.body * 0.98f, chest, b.body * 1.10f, light, dark);
    const Vec3 middle = lerp(hip, chest, 0.45f) + Vec3{0, b.body * 0.10f, 0}, below{0, -b.body * 0.42f, 0};
    puppet.limb(hip, b.body * 0.98f, middle, b.body * 0.84f, light, dark);
    puppet.limb(middle, b.body * 0.84f, chest, b.body * 1.14f, light, dark);
    puppet.limb(middle + below, b.body * 0.50f, chest + below + Vec3{0, 0, 0.03f}, b.body * 0.74f, b.belly,
                lerp(b.belly, dark, 0.4f));
    for (const float x : {-1.0f, 1.0f})
      puppet.ball(hip + Vec3{x * b.body * 0.42f, -b.body * 0.20f, 0.02f}, b.body * 0.66f, light, dark);
  }
  // A darker back, and hair that lies backwards: it hides where one part meets the next.
  void fur() {
    const Color back = lerp(light, dark, splendid ? 0.15f : 0.55f), up = lerp(light, colors::white, 0.13f);
    const Vec3 high{0, b.body * 0.34f, 0};
    puppet.limb(hip + high, b.body * 0.72f, chest + high, b.body * 0.86f, back, dark);
    for (int i = 0; i < 8; ++i) {
      const float along = float(i) / 7, r = b.body * std::lerp(1.0f, 1.14f, along);
      for (const float x : {-1.0f, 1.0f})
        for (int row = 0; row < 2; ++row) {
          const float a = 0.75f + 0.55f * float(row) + 0.15f * float(i % 2);
          const Vec3 root = lerp(hip, chest, along) + Vec3{x * std::sin(a) * r, std::cos(a) * r, 0.02f * float(row)};
          puppet.line({root, root + Vec3{0, -b.body * 0.16f, -b.body * 0.22f},
                       root + Vec3{0, -b.body * 0.22f, -b.body * 0.46f}},
                      b.body * 0.15f, row ? up : back, 0.1f);
        }
    }
  }
  void spots() {
    static const Vec3 places[] = {{0.00f, 0.35f, 15}, {0.18f, -0.15f, 10}, {0.32f, 0.60f, 12}, {0.48f, 0.05f, 15},
                                  {0.64f, 0.65f, 10}, {0.78f, 0.00f, 11},  {0.96f, 0.45f, 14}};  // along, up, how large
    const float trunk = puppet.near(lerp(hip, chest, 0.5f)) + 0.01f;
    for (const float x : {-1.0f, 1.0f})
      for (const Vec3& spot : places) {
        const Vec3 inside = lerp(hip, chest, spot.x);
        puppet.patch(inside, b.body * std::lerp(0.98f, 1.10f, spot.x), {x, spot.y, 0}, spot.z, dark, dark,
                     trunk - puppet.near(inside));
      }
  }
  // Bands from his back down to both sides, and on his brow.
  void stripes() {
    const Color black = lerp(dark, ink, 0.75f);
    for (int i = 0; i < 7; ++i) {
      const float along = float(i) / 6;
      const Vec3 spine = lerp(hip, chest, along) + Vec3{0, b.body * 0.10f * std::sin(along * 3.14159f), 0};
      const float r = b.body * std::lerp(1.0f, 1.12f, along), down = i % 2 ? 0.85f : 1.25f;
      for (const float x : {-1.0f, 1.0f}) {
        std::vector<Vec3> band;
        for (const float a : {0.08f, 0.4f, 0.75f, 1.0f})
          band.push_back(spine + Vec3{x * std::sin(a * down) * r, std::cos(a * down) * r, 0.02f * std::sin(a * 5)});
        puppet.line(band, b.body * 0.17f, black, 0.15f);
      }
    }
  }
  void ruff() {
    for (int i = 0; i < 9; ++i) {
      const float x = std::sin(float(i) / 9 * fullTurn), y = std::cos(float(i) / 9 * fullTurn);
      const Vec3 root = chest + Vec3{x * b.body * 0.75f, y * b.body * 0.75f + 0.05f, 0.10f};
      puppet.limb(root, b.body * 0.45f, root + Vec3{x * 0.05f, -0.07f, 0.06f}, b.body * 0.08f, b.belly,
                  lerp(b.belly, dark, 0.35f));
    }
  }
  void mane(int first, int end) {
    for (int i = first; i < end; ++i) {
      const Vec3 root = lerp(head + Vec3{0, b.skull * 0.7f, -0.06f}, hip + Vec3{0, b.body, 0.05f}, float(i) / 6);
      puppet.line({root, root + Vec3{0, 0.075f, -0.06f}}, 0.050f, dark, 0.4f);
    }
  }
  void maneOfNeck() {
    const Vec3 back{0, 0.76f, -0.65f};
    constexpr int tufts = 9;
    for (int i = 0; i < tufts; ++i) {
      const float down = float(i) / tufts, thick = std::lerp(b.skull * 0.85f, b.body * 0.80f, down);
      const Vec3 root = lerp(head + Vec3{0, 0, 0.03f}, chest, down) + back * (thick * 0.82f);
      puppet.line({root, root + Vec3{0, 0.012f, -0.065f}}, 0.055f, dark, 0.5f);
    }
  }

  void skull() {
    const float r = b.skull;
    const Vec3 nose = horse ? head + Vec3{0, -b.muzzle * 0.75f, r * 0.4f + b.muzzle * 0.75f}
                            : head + Vec3{0, -r * 0.35f, r * 0.6f + b.muzzle};
    puppet.ball(head, r, light, dark);
    for (const float x : {-0.45f, 0.0f, 0.45f})
      if (b.striped)
        puppet.line({head + Vec3{x * r, r * 0.95f, r * 0.25f}, head + Vec3{x * r * 0.7f, r * 0.72f, r * 0.72f}},
                    r * 0.16f, lerp(dark, ink, 0.75f), 0.3f);
    const Vec3 cheeks = head + Vec3{0, -r * 0.25f, r * 0.5f};
    puppet.limb(cheeks, r * (horse ? 0.82f : 0.62f), nose, r * (horse ? 0.58f : 0.36f), lerp(light, b.belly, 0.4f),
                dark);
    if (bites > 0 && !horse) {
      const Vec3 chin = nose + Vec3{0, -r * 0.75f * bites, -r * 0.35f};
      puppet.limb(head + Vec3{0, -r * 0.45f, r * 0.35f}, r * 0.36f, chin, r * 0.20f, {0.62f, 0.16f, 0.16f},
                  {0.36f, 0.08f, 0.10f});
      puppet.line({chin + Vec3{0, r * 0.10f, -r * 0.5f}, chin + Vec3{0, r * 0.22f, r * 0.12f}}, r * 0.16f,
                  colors::white, 0.5f);
    }
    if (b.tusks)
      puppet.ball(nose + Vec3{0, r * 0.06f, r * 0.12f}, r * 0.36f, {0.82f, 0.58f, 0.48f}, {0.56f, 0.34f, 0.28f});
    if (hoofed)
      for (const float x : {-1.0f, 1.0f})
        puppet.ball(nose + Vec3{x * r * (horse ? 0.30f : 0.14f), r * 0.12f, r * 0.45f}, r * 0.10f, ink, ink);
    else
      puppet.ball(nose + Vec3{0, r * 0.15f, r * 0.28f}, r * 0.18f, ink, ink);
    for (const float x : {-1.0f, 1.0f}) {
      if (splendid) cheek(x);
      const Vec3 eye = horse      ? Vec3{x, 0.45f, 0.1f}
                       : splendid ? Vec3{x, 0.25f, 0.8f}
                                  : Vec3{x, 0.5f, 0.7f};  // above the snout
      const Vec3 on = horse ? cheeks : head;
      const float round = horse ? r * 0.82f : r;
      puppet.patch(on, round, eye, 15, b.eyes, b.eyes, splendid ? 0.075f : 0.05f);
      puppet.patch(on, round, eye + Vec3{-x * 0.08f, 0.12f, 0}, 4.5f, colors::white, colors::white,
                   splendid ? 0.08f : 0.055f);
      const float root = r * (b.ear > b.skull && !horse ? 0.42f : 0.30f);  // a fox's are broad below
      puppet.limb(head + Vec3{x * r * 0.55f, r * 0.7f, -0.01f}, root,
                  head + Vec3{x * r * 0.80f, r * 0.8f + b.ear * (b.striped ? 0.35f : 1), -0.03f},
                  r * (b.striped ? 0.30f : 0.10f), light, dark);  // a tiger's are round
      if (b.tusks)
        puppet.line({nose + Vec3{x * r * 0.35f, -0.01f, -0.11f}, nose + Vec3{x * r * 0.60f, 0.02f, -0.08f},
                     nose + Vec3{x * r * 0.55f, 0.07f, -0.07f}},
                    0.026f, {1, 0.97f, 0.88f}, 0.5f);
    }
  }
  void cheek(float x) {
    const float r = b.skull;
    puppet.limb(head + Vec3{x * r * 0.5f, -r * 0.35f, 0.01f}, r * 0.45f, head + Vec3{x * r * 1.25f, -r * 0.55f, -0.02f},
                r * 0.10f, b.belly, dark);
    puppet.line({head + Vec3{x * r * 0.25f, r * 0.62f, r * 0.72f}, head + Vec3{x * r * 0.65f, r * 0.72f, r * 0.55f}},
                0.022f, b.eyes, 0.3f);
  }

  void tail(int i) {
    const float spread = splendid ? (float(i) / float(b.tails - 1) - 0.5f) * 2.4f : b.tailUp > 0 ? 0.6f : 0;
    const float rise = splendid ? std::cos(spread) : b.tailUp, out = std::sin(spread) * b.tail;
    const float wave = std::sin(at * fullTurn + float(i)) * (act == Act::Stand ? 0.05f : 0.03f),
                thick = b.body * (splendid    ? 0.36f
                                  : b.tusks   ? 0.12f
                                  : b.striped ? 0.22f
                                              : 0.42f);
    const Vec3 root = hip + Vec3{0, b.body * 0.5f, -b.body * 0.75f};
    const Vec3 middle = root + Vec3{out * 0.42f, b.tail * 0.38f * rise, -0.40f * b.tail},
               end = root + Vec3{out * 0.85f + wave, b.tail * 0.92f * rise, -0.55f * b.tail};
    if (horse) return hairs(root, middle, end);
    if (b.striped) return ringed(root, middle + Vec3{out * 0.50f, 0, 0}, end, thick);
    const Color tip = splendid ? lerp(b.belly, b.aura.withAlpha(1), 0.75f) : lerp(light, b.belly, 0.3f);
    puppet.limb(root, b.body * 0.20f, middle, thick, light, dark);
    puppet.limb(middle, thick, end, thick * 0.9f, light, dark);
    puppet.limb(end, thick * 0.88f, end + (end - middle) * 0.42f, b.body * 0.05f, tip, lerp(tip, dark, 0.4f));
  }

  void ringed(Vec3 root, Vec3 middle, Vec3 end, float thick) {
    const Color black = lerp(dark, ink, 0.75f);
    puppet.limb({{root, thick}, {middle, thick}, {end, thick * 0.9f}}, light, dark);
    const float near = puppet.near((root + middle + end) * (1 / 3.0f)) + 0.02f;
    for (const Vec3 ring : {lerp(root, middle, 0.75f), lerp(middle, end, 0.45f), end})
      puppet.limb(ring, thick, ring, thick, black, black, near - puppet.near(ring));
  }
  void hairs(Vec3 root, Vec3 middle, Vec3 end) {
    for (const int i : {-2, 2, -1, 1, 0}) {
      const Vec3 aside{0.020f * float(i), 0, i % 2 ? 0.03f : -0.02f};
      puppet.line({root, middle + aside * 0.6f, end + aside, end + (end - middle) * 0.3f + aside * 0.6f},
                  b.body * 0.38f, lerp(dark, light, i % 2 ? 0.18f : 0), 0.35f);
    }
  }

  void flames() {  // they circle around it
    for (int i = 0; i < 4; ++i) {
      const float a = (at + float(i) / 4) * fullTurn;
      const Vec3 flame{std::sin(a) * 0.52f, 0.45f + 0.10f * std::sin(a * 2), std::cos(a) * 0.52f};
      puppet.ball(flame, 0.030f, lerp(b.aura, colors::white, 0.6f).withAlpha(1), b.aura.withAlpha(1));
    }
  }
};
}  // namespace

float gallop(float at) { return 0.010f + 0.035f * std::sin(at * fullTurn - 0.6f); }
void drawBeast(Puppet& puppet, const Beast& beast, Act act, float at) { FourLegged{puppet, beast, act, at}.draw(); }
