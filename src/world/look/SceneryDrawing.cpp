#include "world/look/SceneryDrawing.h"

#include "world/look/Puppet.h"

namespace {
constexpr Color ink{0.08f, 0.07f, 0.09f}, bark{0.47f, 0.33f, 0.24f}, barkDark{0.20f, 0.13f, 0.11f};

struct Dice {
  uint32_t seed;
  float operator()() { return float((seed = seed * 1664525u + 1013904223u) >> 8) / float(1 << 24); }
};

// Room in units of the world: to both sides, up and down from the foot.
struct Room {
  float aside, up, down;
};
struct Stage {
  float unit;
  InkSheet sheet;
  Vec2 foot;
  Puppet puppet;

  Stage(Room room, float unit, float turn, float tilt)
      : unit(unit),
        sheet(int(2 * room.aside * unit), int((room.up + room.down) * unit)),
        foot(Vec2{room.aside, room.up} * unit),
        puppet(sheet, foot / float(sheet.pixelsHigh()), unit / float(sheet.pixelsHigh()), turn, tilt) {}
  SceneryDrawing finish(float light = 0.15f) {
    puppet.paint();
    if (light > 0) sheet.outline(1.2f / float(sheet.pixelsHigh()), {0.06f, 0.06f, 0.09f, 0.8f}, light);
    const Vec2 size{float(sheet.pixelsWide()), float(sheet.pixelsHigh())};
    const Rect ink = sheet.inked();  // stretched, its edge fades into what is clear around it
    const Rect inked = common({ink.x - 1, ink.y - 1, ink.width + 2, ink.height + 2}, {0, 0, size.x, size.y});
    return {sheet.picture(inked), inked, foot, size, unit, size_t(inked.width * inked.height) * 4};
  }
};

// --- plants and rocks

// Leaves in clumps: dark below, light above.
void crown(Puppet& p, Vec3 at, float wide, float high, Color light, Color dark, Dice& dice, int clumps) {
  for (int i = 0; i < clumps; ++i) {
    const float a = dice() * 6.28f, r = std::sqrt(dice()) * wide, y = (dice() - 0.35f) * high;
    const float tone = clamp01(0.45f + y / high * 0.8f + (dice() - 0.5f) * 0.3f);
    p.leaves(at + Vec3{std::sin(a) * r, y, std::cos(a) * r}, wide * (0.36f + 0.18f * dice()), lerp(dark, light, tone),
             lerp(dark, ink, 0.35f * (1 - tone)));
  }
}

void bush(Puppet& p, Dice& dice) {
  crown(p, {0, 0.32f, 0}, 0.48f, 0.5f, {0.58f, 0.70f, 0.34f}, {0.20f, 0.34f, 0.20f}, dice, 14);
}

void bamboo(Puppet& p, Dice& dice) {
  for (int i = 0; i < 9; ++i) {
    const Vec3 foot{(dice() - 0.5f) * 1.2f, 0, (dice() - 0.5f) * 1.2f};
    const float high = 3.2f + dice() * 1.2f, lean = (dice() - 0.5f) * 0.5f;
    const Vec3 top = foot + Vec3{lean, high, 0};
    p.limb(foot, 0.05f, top, 0.03f, {0.62f, 0.74f, 0.36f}, {0.26f, 0.40f, 0.20f});
    for (int k = 0; k < 10; ++k) {
      const Vec3 at = lerp(foot, top, 0.35f + 0.065f * float(k));
      const float side = k % 2 ? 1.0f : -1.0f;
      p.line({at, at + Vec3{side * 0.22f, 0.08f, 0}, at + Vec3{side * 0.45f, -0.10f, 0.05f}}, 0.10f,
             lerp(Color{0.30f, 0.50f, 0.24f}, Color{0.66f, 0.80f, 0.40f}, dice()), 0.05f);
    }
  }
}

Vec3 trunk(Puppet& p, float high, Dice& dice) {  // up to its fork
  const float sway = (dice() - 0.5f) * 0.5f;
  const Vec3 fork{sway, high, 0}, bend = fork * 0.5f + Vec3{sway * 0.4f, 0, 0};
  p.turned({{bend, 0.15f, 0.15f}, {bend * 0.35f, 0.17f, 0.17f}, {{}, 0.25f, 0.25f}}, bark, barkDark, 1);
  p.limb(bend, 0.15f, fork, 0.10f, bark, barkDark);
  for (int i = 0; i < 4; ++i) {
    const float a = dice() * 6.28f;
    p.limb({0, 0.05f, 0}, 0.10f, {std::sin(a) * 0.32f, 0.02f, std::cos(a) * 0.32f}, 0.03f, bark, barkDark);
  }
  return fork;
}

void needles(Puppet& p, Vec3 at, float wide, Dice& dice) {
  constexpr Color light{0.42f, 0.60f, 0.36f}, dark{0.10f, 0.23f, 0.18f};
  for (int i = 0; i < 13; ++i) {
    const float a = float(i) * 2.4f, out = std::sqrt(float(i) / 13);
    const float tone = clamp01(0.35f + 0.5f * (1 - out) + (dice() - 0.5f) * 0.2f);
    p.leaves(at + Vec3{std::sin(a) * out * wide, 0.13f * (1 - out) + 0.05f * dice(), std::cos(a) * out * wide}, 0.24f,
             lerp(dark, light, tone), dark);
  }
}
void pine(Puppet& p, Dice& dice) {
  const Vec3 fork = trunk(p, 2.6f, dice);
  for (int i = 0; i < 5; ++i) {  // flat clouds, one above the other
    const float y = 1.5f + float(i) * 0.62f, a = float(i) * 2.4f + dice(),
                out = i == 4 ? 0.0f : 0.62f - 0.08f * float(i);
    const float x = fork.x * y / fork.y;
    const Vec3 at{x + std::sin(a) * out, y, std::cos(a) * out};
    p.limb({x, y - 0.25f, 0}, 0.06f, at, 0.03f, bark, barkDark);
    needles(p, at, 0.78f - 0.07f * float(i), dice);
  }
}

void leafyTree(Puppet& p, Color light, Color dark, Dice& dice) {
  const Vec3 fork = trunk(p, 1.6f, dice);
  for (int i = 0; i < 5; ++i) {
    const float a = float(i) * 1.257f + dice();
    const Vec3 at = fork + Vec3{std::sin(a) * 0.62f, 0.55f + 0.4f * dice(), std::cos(a) * 0.62f};
    p.limb(fork, 0.09f, at, 0.04f, bark, barkDark);
    crown(p, at, 0.52f, 0.62f, light, dark, dice, 11);
  }
  crown(p, fork + Vec3{0, 1.25f, 0}, 0.60f, 0.7f, light, dark, dice, 14);
}

// Broken stones: each has a few flat faces, the brighter the more they look up.
void stone(Puppet& p, Vec3 at, float r, float high, Dice& dice) {
  constexpr Color light{0.84f, 0.83f, 0.78f}, dark{0.33f, 0.35f, 0.39f};
  constexpr int sides = 7, rings = 3;
  constexpr float wide[rings] = {1.05f, 0.95f, 0.55f}, up[rings] = {0, 0.55f, 1};
  Vec3 corners[rings][sides];
  for (int k = 0; k < rings; ++k)
    for (int i = 0; i < sides; ++i) {
      const float angle = (float(i) + 0.5f * float(k % 2) + 0.5f * dice()) / sides * 6.28f,
                  out = r * wide[k] * (0.84f + 0.3f * dice());
      corners[k][i] = at + Vec3{std::sin(angle) * out, high * up[k] * (0.88f + 0.2f * dice()), std::cos(angle) * out};
    }
  p.limb(at + Vec3{0, r * 0.5f, 0}, r * 0.8f, at + Vec3{0, high * 0.7f, 0}, r * 0.5f, dark, dark);  // seen in cracks
  const auto face = [&](const std::vector<Vec3>& plane) {
    const Vec3 out = cross(plane[2] - plane[0], plane[1] - plane[0]).normalized();
    const Color tone = lerp(dark, light, clamp01(0.38f + 0.46f * out.y + 0.30f * out.x + 0.10f * out.z));
    p.face(plane, tone, lerp(tone, dark, 0.22f));
  };
  for (int k = 0; k + 1 < rings; ++k)
    for (int i = 0; i < sides; ++i) {
      const int next = (i + 1) % sides;
      face({corners[k + 1][i], corners[k + 1][next], corners[k][next], corners[k][i]});
    }
  face({std::rbegin(corners[rings - 1]), std::rend(corners[rings - 1])});
}
void rock(Puppet& p, Dice& dice) {
  for (int i = 0; i < 3; ++i) {
    const Vec3 at{(dice() - 0.5f) * 0.7f, 0, (dice() - 0.5f) * 0.5f};
    const float r = 0.32f + 0.22f * dice();
    stone(p, at, r, 0.40f + 0.5f * dice(), dice);
    p.leaves(at + Vec3{r * 0.8f, 0.06f, r * 0.5f}, 0.13f, {0.50f, 0.62f, 0.32f}, {0.22f, 0.34f, 0.20f});
  }
}

// --- what people build

void lantern(Puppet& p) {
  constexpr Color stone{0.80f, 0.79f, 0.75f}, dark{0.40f, 0.41f, 0.44f};
  p.turned({{{0, 0.16f, 0}, 0.26f, 0.26f}, {{0, 0, 0}, 0.30f, 0.30f}}, stone, dark);
  p.turned({{{0, 0.85f, 0}, 0.10f, 0.10f}, {{0, 0.16f, 0}, 0.13f, 0.13f}}, stone, dark);
  p.turned({{{0, 1.28f, 0}, 0.20f, 0.20f}, {{0, 0.88f, 0}, 0.23f, 0.23f}}, {1, 0.88f, 0.55f}, {0.92f, 0.58f, 0.26f}, 1);
  p.turned({{{0, 1.62f, 0}, 0.04f, 0.04f}, {{0, 1.28f, 0}, 0.38f, 0.38f}}, stone, dark);
  p.glow({0, 1.08f, 0.1f}, 0.75f, {1, 0.75f, 0.35f, 0.45f});
}

// Long faces would be sorted by their middles: they are painted in the order in which they are named.
struct Faces {
  Puppet& puppet;
  float order = 50;
  void add(const std::vector<Vec3>& corners, Color top, Color bottom) {
    puppet.face(corners, top, bottom, order);
    order += 50;
  }
};

SceneryDrawing drawWall(bool alongX, float length, float snow, const Sight& from, float unit) {
  Stage stage({length * 0.36f + 0.6f, 1.9f + length * 0.3f, length * 0.3f + 0.5f}, unit,
              alongX ? from.yaw : from.yaw - 90, from.tilt);
  stage.puppet.snow = snow;
  constexpr Color tile{0.43f, 0.48f, 0.57f}, dark{0.20f, 0.23f, 0.31f};
  const Color plaster = alongX ? Color{0.92f, 0.86f, 0.72f} : Color{0.76f, 0.68f, 0.55f};
  const float h = length / 2 + 0.01f;
  const int columns = std::max(4, int(length / 0.25f));
  Faces faces{stage.puppet};
  faces.add({{-h, 1.15f, 0.20f}, {h, 1.15f, 0.20f}, {h, 0.36f, 0.20f}, {-h, 0.36f, 0.20f}}, plaster,
            lerp(plaster, barkDark, 0.15f));
  faces.add({{-h, 0.46f, 0.24f}, {h, 0.46f, 0.24f}, {h, 0, 0.24f}, {-h, 0, 0.24f}}, {0.66f, 0.65f, 0.62f},
            {0.40f, 0.41f, 0.42f});
  for (int i = 0; i < columns; ++i) {
    const float a = -h + 2 * h * float(i) / float(columns), b = a + 2 * h / float(columns) + 0.01f;
    const Color c = i % 2 ? lerp(tile, dark, 0.5f) : tile;
    faces.add({{a, 1.55f, 0}, {b, 1.55f, 0}, {b, 1.18f, 0.42f}, {a, 1.18f, 0.42f}}, c, lerp(c, dark, 0.4f));
    faces.add({{a, 1.18f, 0.42f}, {b, 1.18f, 0.42f}, {b, 1.10f, 0.42f}, {a, 1.10f, 0.42f}}, dark, ink);
  }
  stage.puppet.paint();
  stage.puppet.line({{-h, 1.57f, 0}, {h, 1.57f, 0}}, 0.15f, lerp(dark, ink, 0.2f), 1);
  stage.puppet.line({{-h, 1.61f, 0}, {h, 1.61f, 0}}, 0.05f, lerp(tile, colors::white, 0.3f), 1);
  return stage.finish(0);
}

// Seen over a corner; its four sides are alike, so the two that are seen are drawn: side 0 to the left, 1 to the right.
struct House {
  Puppet& puppet;
  float w, d;  // half its walls' lengths
  bool thatched;
  static constexpr float high = 2.0f, eaves = 0.65f, ridge = 1.5f, sill = 0.80f, lintel = 1.62f;
  static constexpr Color wood{0.52f, 0.24f, 0.16f}, woodDark{0.30f, 0.13f, 0.10f};
  Color tile = thatched ? Color{0.80f, 0.66f, 0.40f} : Color{0.40f, 0.45f, 0.54f},
        tileDark = thatched ? Color{0.52f, 0.38f, 0.20f} : Color{0.19f, 0.22f, 0.30f};
  Faces faces{puppet};

  float half(int side) const { return side ? d : w; }
  float out(int side) const { return side ? w : d; }
  Vec3 at(int side, float along, float y, float off) const {
    return side ? Vec3{w + off, y, -along} : Vec3{along, y, d + off};
  }
  void board(int side, float left, float right, float top, float bottom, float off, Color upper, Color lower) {
    faces.add({at(side, left, top, off), at(side, right, top, off), at(side, right, bottom, off),
               at(side, left, bottom, off)},
              upper, lower);
  }

  void walls(int side) {
    const float h = half(side);
    const Color plaster = side ? Color{0.78f, 0.70f, 0.58f} : Color{0.95f, 0.91f, 0.80f};
    board(side, -h - 0.15f, h + 0.15f, 0.28f, 0, 0.15f, {0.72f, 0.70f, 0.66f}, {0.46f, 0.46f, 0.46f});
    board(side, -h, h, high, 0.28f, 0, lerp(plaster, woodDark, 0.35f), plaster);
    const int bays = std::max(2, int(std::lround(h * 2 / 1.5f)));
    for (int i = 0; i < bays; ++i)
      window(side, -h + h * 2 * float(i) / float(bays) + 0.18f, -h + h * 2 * float(i + 1) / float(bays) - 0.18f,
             !side && i == bays / 2 ? 0.30f : sill);  // one is a door
    for (int i = 0; i <= bays; ++i) {
      const float x = -h + h * 2 * float(i) / float(bays);
      board(side, x - 0.08f, x + 0.08f, high, 0.26f, 0.05f, side ? lerp(wood, woodDark, 0.5f) : wood, woodDark);
    }
    beam(side);
  }
  void beam(int side) {
    board(side, -half(side), half(side), high, high - 0.16f, 0.06f, {0.24f, 0.42f, 0.38f}, {0.16f, 0.30f, 0.28f});
  }
  void window(int side, float from, float to, float low) {
    const float top = lintel - 0.06f;
    board(side, from, to, lintel, low, 0.01f, woodDark, woodDark);
    board(side, from + 0.06f, to - 0.06f, top, low + 0.06f, 0.02f, {1, 0.88f, 0.62f}, {0.93f, 0.72f, 0.42f});
    for (int i = 1; i < 4; ++i) {
      const float x = lerp(from, to, float(i) / 4), y = lerp(low, top, float(i) / 4);
      board(side, x - 0.018f, x + 0.018f, top, low, 0.03f, wood, wood);
      board(side, from, to, y + 0.018f, y - 0.018f, 0.03f, wood, wood);
    }
  }

  // The roof hangs like a sail between its ridge and its corners, which rise. `along` -1 to 1, `down` from the ridge.
  bool ridgeAlongX() const { return w >= d; }
  float ridgeHalf() const { return std::max(std::abs(w - d), 0.5f); }
  Vec3 roofAt(int side, float along, float down) const {
    const bool facesRidge = (side == 0) == ridgeAlongX();
    const float top = facesRidge ? ridgeHalf() : 0.02f, start = facesRidge ? 0.0f : ridgeHalf();
    const float span = lerp(top, half(side) + eaves, down), off = lerp(start, out(side) + eaves, down);
    const float corner = std::abs(along * along * along), up = 1 - down;
    const float y = high - 0.10f + ridge * (0.75f * up * up + 0.25f * up) + 0.32f * corner * down * down;
    return side ? Vec3{off, y, -along * span} : Vec3{along * span, y, off};
  }
  void roof(int side) {
    const int columns = std::max(6, int((half(side) + eaves) * 2 / 0.26f)), rows = 6;
    for (int i = 0; i < columns; ++i) {
      const float a = -1 + 2 * float(i) / float(columns), b = a + 2 / float(columns) + 0.01f;
      const Color c = lerp(tile, tileDark, (side ? 0.45f : 0.05f) + (i % 2 ? 0.42f : 0.0f));
      for (int r = 0; r < rows; ++r) {
        const float t = float(r) / rows, u = float(r + 1) / rows + 0.01f;
        faces.add({roofAt(side, a, t), roofAt(side, b, t), roofAt(side, b, u), roofAt(side, a, u)},
                  lerp(c, colors::white, 0.08f), lerp(c, tileDark, 0.25f));
      }
    }
    for (int i = 0; i < 12; ++i) {
      const Vec3 a = roofAt(side, -1 + float(i) / 6, 1), b = roofAt(side, -1 + float(i + 1) / 6, 1);
      const Vec3 above{0, 0.02f, 0}, below{0, -0.12f, 0};
      faces.add({a + above, b + above, b + below, a + below}, lerp(tileDark, ink, 0.3f), {0.28f, 0.46f, 0.40f});
    }
  }
  void ridges() {  // over everything
    const float r = ridgeHalf(), top = high + ridge + 0.02f;
    const Vec3 end = ridgeAlongX() ? Vec3{r, top, 0} : Vec3{0, top, r}, other = end * Vec3{-1, 1, -1},
               sag{0, top - 0.06f, 0}, up{0, 0.08f, 0};
    puppet.line({other, sag, end}, 0.24f, lerp(tileDark, ink, 0.25f), 0.95f);
    puppet.line({other + up, sag + up, end + up}, 0.07f, lerp(tile, colors::white, 0.35f), 0.95f);
    for (const auto& [side, along] : {std::pair{0, 1.0f}, {0, -1.0f}, {1, 1.0f}}) {
      std::vector<Vec3> way;
      for (int i = 0; i <= 5; ++i) way.push_back(roofAt(side, along, float(i) / 5) + Vec3{0, 0.05f, 0});
      puppet.line(way, 0.17f, lerp(tileDark, ink, 0.15f), 0.9f);
      for (Vec3& place : way) place.y += 0.05f;
      puppet.line(way, 0.05f, lerp(tile, colors::white, 0.25f), 0.9f);
    }
  }
};

void post(Puppet& p) {  // of a roof without walls
  p.turned({{{0, 0.14f, 0}, 0.15f, 0.15f}, {{0, 0, 0}, 0.18f, 0.18f}}, {0.80f, 0.79f, 0.75f}, {0.40f, 0.41f, 0.44f});
  p.turned({{{0, House::high, 0}, 0.08f, 0.08f}, {{0, 0.14f, 0}, 0.09f, 0.09f}}, House::wood, House::woodDark);
}

SceneryDrawing drawHouse(float width, float depth, bool walls, bool thatched, float snow, const Sight& from,
                         float unit) {
  const int quarter = int(std::floor(from.yaw / 90));
  if (quarter % 2) std::swap(width, depth);
  const float turn = from.yaw - float(quarter) * 90, aside = turn * degreesToRadians;
  const float reach = (width + depth) * 0.36f + 1.0f;
  // The far end of its roof may lie higher in the picture than its middle.
  const float beyond = std::abs(depth * std::cos(aside) - width * std::sin(aside)) / 2;
  Stage stage(
      {reach, House::high + House::ridge + 0.4f + beyond * std::sin(from.tilt * degreesToRadians), reach * 0.7f + 0.3f},
      unit, turn, from.tilt);
  stage.puppet.snow = snow;
  House house{stage.puppet, width / 2 - 0.35f, depth / 2 - 0.35f, thatched};
  for (const int side : {0, 1}) walls ? house.walls(side) : house.beam(side);
  house.roof(1);
  house.roof(0);
  stage.puppet.paint();
  house.ridges();
  return stage.finish(0.1f);
}
}  // namespace

SceneryDrawing drawThing(const MapThing& thing, float tileSize, const Sight& from, float unit) {
  const float snow = thing.snowy ? 80 : 0;
  const float width = float(thing.width) * tileSize, height = float(thing.height) * tileSize;
  if (thing.kind == MapThing::House || thing.kind == MapThing::Roof)
    return drawHouse(width, height, thing.kind == MapThing::House, thing.variant % 3 == 1, snow, from, unit);
  if (thing.kind == MapThing::Wall) return drawWall(width > height, std::max(width, height), snow, from, unit);
  static constexpr Room rooms[] = {{1.9f, 4.3f, 0.8f}, {1.9f, 4.3f, 0.8f}, {1.9f, 4.3f, 0.8f}, {0.9f, 1.1f, 0.5f},
                                   {1.3f, 4.0f, 0.7f}, {1.0f, 1.3f, 0.6f}, {0.9f, 2.2f, 0.5f}, {0.3f, 2.0f, 0.3f}};
  Stage stage(rooms[thing.kind], unit, 0, from.tilt);
  stage.puppet.snow = snow;
  Dice dice{uint32_t(thing.variant * 977 + thing.kind * 31 + 5)};
  switch (thing.kind) {
    case MapThing::Pine: pine(stage.puppet, dice); break;
    case MapThing::Leafy: leafyTree(stage.puppet, {0.64f, 0.76f, 0.36f}, {0.20f, 0.38f, 0.20f}, dice); break;
    case MapThing::Plum: leafyTree(stage.puppet, {1, 0.87f, 0.88f}, {0.80f, 0.45f, 0.54f}, dice); break;
    case MapThing::Bush: bush(stage.puppet, dice); break;
    case MapThing::Bamboo: bamboo(stage.puppet, dice); break;
    case MapThing::Rock: rock(stage.puppet, dice); break;
    case MapThing::Post: post(stage.puppet); break;
    default: lantern(stage.puppet); break;
  }
  return stage.finish();
}
