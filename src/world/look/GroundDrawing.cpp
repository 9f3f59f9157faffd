#include "world/look/GroundDrawing.h"

namespace {
constexpr int side = pieceTiles * tilePixels;

float random(uint32_t& seed) { return float((seed = seed * 1664525u + 1013904223u) >> 8) / float(1 << 24); }

struct Noise {
  static constexpr int side = 256;
  std::vector<float> grains = std::vector<float>(side * side);
  Noise() {
    uint32_t seed = 0x9E3779B9u;
    for (float& grain : grains) grain = random(seed);
  }
  float grain(int x, int y) const { return grains[size_t((y & (side - 1)) * side + (x & (side - 1)))]; }
  float at(float x, float y) const {
    const int ix = int(std::floor(x)), iy = int(std::floor(y));
    float fx = x - float(ix), fy = y - float(iy);
    fx = fx * fx * (3 - 2 * fx), fy = fy * fy * (3 - 2 * fy);
    return lerp(lerp(grain(ix, iy), grain(ix + 1, iy), fx), lerp(grain(ix, iy + 1), grain(ix + 1, iy + 1), fx), fy);
  }
};
const Noise& noise() {
  static const Noise one;
  return one;
}

float between(float from, float to, float v) {  // 0 to 1, softly
  const float t = clamp01((v - from) / (to - from));
  return t * t * (3 - 2 * t);
}

struct Water {
  Color shallow, deep, wave, beach, foam;
};
constexpr Water river{
    {0.36f, 0.64f, 0.66f}, {0.14f, 0.37f, 0.50f}, {0.72f, 0.90f, 0.90f}, {0.74f, 0.66f, 0.48f}, {0.93f, 0.97f, 0.94f}};
// Black, between wet rocks.
constexpr Water cave{
    {0.17f, 0.23f, 0.27f}, {0.07f, 0.11f, 0.15f}, {0.46f, 0.56f, 0.62f}, {0.40f, 0.33f, 0.29f}, {0.36f, 0.42f, 0.45f}};

// One place of the ground; x and y in tiles.
struct Spot {
  float x, y;
  const Noise& n = noise();
  float wide = n.at(x * 0.35f, y * 0.35f), middle = n.at(x * 1.6f + 40, y * 1.6f), fine = n.at(x * 9, y * 9 + 17);

  Color grass() const {
    Color c = lerp(Color{0.38f, 0.54f, 0.25f}, Color{0.55f, 0.66f, 0.32f}, wide * 0.75f + middle * 0.25f);
    c = lerp(c, Color{0.28f, 0.44f, 0.24f}, between(0.58f, 0.85f, middle) * 0.45f);
    return lerp(c, Color{0.70f, 0.74f, 0.40f}, between(0.72f, 0.98f, fine) * 0.20f);
  }
  // `share`: how much of this surface lies here; the ground below shows at its edge.
  Color field(Color below, float share) const {
    const float furrow = 0.5f + 0.5f * std::sin(y * 4 * 3.14159f + middle);
    const Color earth = lerp(Color{0.42f, 0.31f, 0.20f}, Color{0.60f, 0.46f, 0.30f}, furrow);
    return lerp(below, earth, between(0.42f, 0.56f, share));
  }
  Color path(Color below, float share) const {
    Color sand = lerp(Color{0.70f, 0.58f, 0.41f}, Color{0.83f, 0.73f, 0.55f}, middle * 0.6f + fine * 0.4f);
    const float pebbles = between(0.84f, 0.90f, n.at(x * 11 + 7, y * 11));
    sand = lerp(sand, Color{0.60f, 0.52f, 0.42f}, pebbles * 0.55f);
    below = lerp(below, Color{0.40f, 0.42f, 0.22f}, between(0.26f, 0.40f, share) * 0.55f);
    return lerp(below, sand, between(0.38f, 0.50f, share));
  }
  Color stone(Color below, float share) const {
    const int row = int(std::floor(y * 2));
    const float along = x * 1.5f + (row % 2 ? 0.5f : 0.0f), fx = along - std::floor(along), fy = y * 2 - float(row);
    const float tone = n.grain(int(std::floor(along)), row);
    const float joint = std::min(std::min(fx, 1 - fx) / 1.5f, std::min(fy, 1 - fy) / 2);
    Color slab = lerp(Color{0.62f, 0.60f, 0.56f}, Color{0.78f, 0.75f, 0.68f}, tone * 0.7f + fine * 0.3f);
    slab = lerp(Color{0.40f, 0.40f, 0.36f}, slab, between(0.012f, 0.040f, joint));
    return lerp(below, slab, between(0.44f, 0.52f, share));
  }
  // `deep`: so many tiles within its edge, which melts here and there. Where people walk it is `trodden`.
  Color snow(Color below, float deep, float trodden) const {
    const Color white = lerp(Color{0.80f, 0.86f, 0.94f}, Color{0.97f, 0.98f, 1}, wide * 0.4f + middle * 0.6f);
    return lerp(below, lerp(white, colors::white, between(0.80f, 0.95f, fine) * 0.6f),
                between(0.2f, 0.8f, deep / 4 + middle * 0.7f - 0.1f) * (0.94f - 0.42f * trodden));
  }
  Color water(Color below, float share, const Water& w) const {
    Color deep = lerp(w.shallow, w.deep, between(0.55f, 1.0f, share));
    const float rows = (x + y) * 3.2f, row = std::floor(rows), off = 2 * (rows - row) - 1;
    const float wave = n.at((x - y) * 1.1f, row) - 0.25f * off * off;  // each lies flat in its row
    deep = lerp(deep, w.wave, between(0.76f, 0.90f, wave) * 0.45f);
    below = lerp(below, w.beach, between(0.20f, 0.36f, share));
    below = lerp(below, w.foam, between(0.36f, 0.42f, share));
    return lerp(below, deep, between(0.42f, 0.49f, share));
  }
};

struct Shadow {
  Vec2 at, radius;  // in tiles
  float dark;
  bool isBox;
};
Shadow shadowOf(const MapThing& thing) {
  const Vec2 size{float(thing.width), float(thing.height)}, middle = Vec2{float(thing.x), float(thing.y)} + size / 2;
  switch (thing.kind) {
    case MapThing::House:
    case MapThing::Roof: return {middle + Vec2{0.5f, -0.3f}, size / 2 + Vec2{0.8f, 0.7f}, 0.45f, true};
    case MapThing::Wall:
      return size.x > size.y ? Shadow{middle + Vec2{0, -0.35f}, {size.x / 2 + 0.1f, 0.55f}, 0.35f, true}
                             : Shadow{middle + Vec2{0.35f, 0}, {0.55f, size.y / 2 + 0.1f}, 0.35f, true};
    default: {
      const float r = thing.isTree() ? 0.85f : 0.45f;
      return {middle + Vec2{r * 0.62f, -r * 0.37f}, {r * 1.15f, r * 0.95f}, 0.46f, false};
    }
  }
}

struct Piece {
  const MapPlan& plan;
  int firstX, firstY;  // tiles
  std::vector<Color> pixels = std::vector<Color>(size_t(side) * side);

  Color& pixel(int x, int y) { return pixels[size_t(y) * side + size_t(x)]; }

  // The four tiles around a place that noise has moved a little.
  Color colorAt(float x, float y) const {
    const Noise& n = noise();
    const float wx = x + (n.at(x * 1.3f + 90, y * 1.3f) - 0.5f) * 0.5f - 0.5f,
                wy = y + (n.at(x * 1.3f, y * 1.3f + 70) - 0.5f) * 0.5f - 0.5f;
    const int tx = int(std::floor(wx)), ty = int(std::floor(wy));
    const float fx = wx - float(tx), fy = wy - float(ty);
    float share[5] = {};
    share[int(plan.at(tx, ty))] += (1 - fx) * (1 - fy);
    share[int(plan.at(tx + 1, ty))] += fx * (1 - fy);
    share[int(plan.at(tx, ty + 1))] += (1 - fx) * fy;
    share[int(plan.at(tx + 1, ty + 1))] += fx * fy;
    const Spot spot{x, y};
    Color c = spot.grass();
    if (const float s = share[int(Surface::Field)]; s > 0) c = spot.field(c, s);
    if (const float s = share[int(Surface::Path)]; s > 0) c = spot.path(c, s);
    if (const float s = share[int(Surface::Stone)]; s > 0) c = spot.stone(c, s);
    if (!plan.snow.empty()) c = spot.snow(c, plan.inSnow(x, y), share[int(Surface::Path)] + share[int(Surface::Stone)]);
    if (const float s = share[int(Surface::Water)]; s > 0)
      c = spot.water(c, s, plan.light == colors::white ? river : cave);
    return c;
  }
  void surfaces() {
    for (int y = 0; y < side; ++y)
      for (int x = 0; x < side; ++x)
        pixel(x, y) =
            colorAt(float(firstX) + (float(x) + 0.5f) / tilePixels, float(firstY) + (float(y) + 0.5f) / tilePixels);
  }

  bool isMeadow(int x, int y) const {  // with all tiles around
    for (int dy = -1; dy <= 1; ++dy)
      for (int dx = -1; dx <= 1; ++dx)
        if (plan.at(x + dx, y + dy) != Surface::Grass || plan.inSnow(float(x), float(y)) > 0) return false;
    return noise().at(float(x) * 0.8f, float(y) * 0.8f + 9) >= 0.35f;
  }
  void meadows() {  // grass stands in tufts, flowers in patches
    uint32_t seed = uint32_t(firstX * 7919 + firstY * 104729 + 1);
    for (int i = 0; i < pieceTiles * pieceTiles * 11; ++i) {
      const int x = int(random(seed) * side), y = int(random(seed) * side);
      const float kind = random(seed), lean = random(seed) - 0.5f, length = 5 + random(seed) * 6;
      const float tileX = float(firstX) + float(x) / tilePixels, tileY = float(firstY) + float(y) / tilePixels;
      if (!isMeadow(int(std::floor(tileX)), int(std::floor(tileY)))) continue;
      for (int blades = -1; blades <= 1; ++blades)
        blade(float(x + 3 * blades), float(y - 3 * blades), length - 2 * std::abs(float(blades)),
              lean * 0.5f + 0.4f * float(blades),
              (kind > 0.5f) != (blades == 1) ? Color{0.68f, 0.78f, 0.38f} : Color{0.22f, 0.38f, 0.20f});
      if (kind > 0.88f && noise().at(tileX * 0.3f + 31, tileY * 0.3f) > 0.62f)
        flower(x, y, random(seed) > 0.5f ? Color{0.98f, 0.93f, 0.80f} : Color{0.95f, 0.62f, 0.66f});
    }
  }
  void blade(float x, float y, float length, float lean, Color color) {
    for (float i = 0; i < length; i += 0.7f) {  // both axes run away from the viewer, so grass grows along both
      const float gx = x + i * (1 + lean), gy = y + i * (1 - lean), thin = 0.7f - 0.4f * i / length;
      for (int corner = 0; corner < 4; ++corner) {
        const int px = int(std::floor(gx)) + corner % 2, py = int(std::floor(gy)) + corner / 2;
        if (px < 0 || py < 0 || px >= side || py >= side) continue;
        const float near = (1 - std::abs(gx - float(px))) * (1 - std::abs(gy - float(py)));
        pixel(px, py) = lerp(pixel(px, py), color, near * thin);
      }
    }
  }
  void flower(int x, int y, Color color) {
    for (int dy = -3; dy <= 3; ++dy)
      for (int dx = -3; dx <= 3; ++dx)
        if (const int away = dx * dx + dy * dy;
            away <= 8 && x + dx >= 0 && y + dy >= 0 && x + dx < side && y + dy < side)
          pixel(x + dx, y + dy) = away <= 1 ? Color{0.96f, 0.78f, 0.30f} : color;
  }

  void shade(const Shadow& s) {
    const Vec2 c = (s.at - Vec2{float(firstX), float(firstY)}) * tilePixels, r = s.radius * tilePixels;
    const float soft = s.isBox ? 0.12f : 0.45f;
    for (int y = std::max(0, int(c.y - r.y)); y < std::min(side, int(c.y + r.y) + 1); ++y)
      for (int x = std::max(0, int(c.x - r.x)); x < std::min(side, int(c.x + r.x) + 1); ++x) {
        const float dx = std::abs(float(x) - c.x) / r.x, dy = std::abs(float(y) - c.y) / r.y;
        const float tileX = float(firstX) + float(x) / tilePixels, tileY = float(firstY) + float(y) / tilePixels;
        const float away = s.isBox ? std::max(dx, dy)  // leaves let some light through
                                   : std::hypot(dx, dy) + 0.55f * (noise().at(tileX * 3.1f, tileY * 3.1f) - 0.35f);
        if (away < 1) pixel(x, y) = lerp(pixel(x, y), Color{0.06f, 0.10f, 0.16f}, s.dark * between(0, soft, 1 - away));
      }
  }
};
}  // namespace

std::shared_ptr<Picture> drawGround(const MapPlan& plan, int pieceX, int pieceY, bool grass) {
  Piece piece{plan, pieceX * pieceTiles, pieceY * pieceTiles};
  piece.surfaces();
  if (grass) piece.meadows();
  for (const MapThing& thing : plan.things) piece.shade(shadowOf(thing));
  std::vector<uint32_t> packed;
  packed.reserve(piece.pixels.size());
  for (const Color& c : piece.pixels) packed.push_back(c.rgba());
  return makePicture(side, side, packed);
}
