#include "engine/ui/Glyphs.h"

#include <sstream>

namespace {
// On a sheet of 24 by 24: "L" a line through points, "P" a convex shape, "O" a ring and "C" a disc (x, y, radius),
// "A" an arc (x, y, radius, from, to in degrees, clockwise from the top).
constexpr std::pair<std::string_view, const char*> signs[] = {
    {"close", "L 6 6 18 18 L 18 6 6 18"},
    {"back", "L 14.5 5 7.5 12 14.5 19"},
    {"next", "L 9.5 5 16.5 12 9.5 19"},
    {"up", "L 5 15.5 12 8.5 19 15.5"},
    {"down", "L 5 8.5 12 15.5 19 8.5"},
    {"plus", "L 12 5 12 19 L 5 12 19 12"},
    {"minus", "L 5 12 19 12"},
    {"check", "L 4.5 12.5 10 18 19.5 6.5"},
    {"menu", "L 4 6.5 20 6.5 L 4 12 20 12 L 4 17.5 20 17.5"},
    {"lock", "A 12 9.5 4 -90 90 L 8 9.5 8 12 L 16 9.5 16 12 P 5.5 11.5 18.5 11.5 18.5 20.5 5.5 20.5"},
    {"search", "O 10.5 10.5 6 L 15 15 20 20"},
    {"refresh", "A 12 12 7 60 350 P 10.5 1.5 16 5 10.5 8.5"},
    {"info", "C 12 5.5 1.7 L 12 10.5 12 19"},
    {"settings",
     "O 12 12 4.6 L 12 3 12 6 L 12 18 12 21 L 3 12 6 12 L 18 12 21 12 L 5.6 5.6 7.8 7.8 L 16.2 16.2 18.4 "
     "18.4 L 5.6 18.4 7.8 16.2 L 16.2 7.8 18.4 5.6"},
    {"bag", "A 12 7.5 3.6 -90 90 P 5.5 8 18.5 8 20 20.5 4 20.5"},
    {"chat", "P 3.5 5 20.5 5 20.5 16 3.5 16 P 7 15 12 15 7 21"},
    {"mail", "L 3.5 6 20.5 6 20.5 18.5 3.5 18.5 3.5 6 12 13 20.5 6"},
    {"rays",
     "P 12 12 10.7 0.1 13.3 0.1 P 12 12 15.9 3.9 17 4.5 P 12 12 21.7 4.9 23 7.1 P 12 12 21 11.4 21 12.6 "
     "P 12 12 23 16.9 21.7 19.1 P 12 12 17 19.5 15.9 20.1 P 12 12 13.3 23.9 10.7 23.9 P 12 12 8.1 20.1 7 19.5 "
     "P 12 12 2.3 19.1 1 16.9 P 12 12 3 12.6 3 11.4 P 12 12 1 7.1 2.3 4.9 P 12 12 7 4.5 8.1 3.9"},
    {"star",
     "P 12 3 14.5 9.6 12 14 9.5 9.6 P 21 9.6 12 14 9.5 9.6 14.5 9.6 P 3 9.6 9.5 9.6 14.5 9.6 12 14 P 17.6 20.5 "
     "9 13 12 9 15.2 12.5 P 6.4 20.5 8.8 12.5 12 9 15 13"},
    {"person", "C 12 7.5 4 P 8.5 13 15.5 13 19 16.5 19.5 20.5 4.5 20.5 5 16.5"},
    {"people",
     "C 8.5 8 3.4 P 5.5 13 11.5 13 14.5 16.5 14.5 20 2.5 20 2.5 16.5 C 16.5 8.5 2.8 P 15 13 18.5 13 21.5 16.5 "
     "21.5 20 16.5 20 16.5 16"},
    {"target", "O 12 12 6.5 C 12 12 1.7 L 12 2.5 12 7 L 12 17 12 21.5 L 2.5 12 7 12 L 17 12 21.5 12"},
    {"clock", "O 12 12 8 L 12 7 12 12 15.5 14"},
    {"hand",
     "P 7 11 17.5 11 16.5 20.5 9.5 20.5 L 8.5 12 8.5 6 L 11.5 12 11.5 4 L 14.5 12 14.5 5 L 17 13 17 8 L 8 16 4.5 "
     "12.5"},
    {"swords", "L 4 4 17 17 L 20 4 7 17 L 13.5 19.5 19.5 13.5 L 10.5 19.5 4.5 13.5 L 17 17 20.5 20.5 L 7 17 3.5 20.5"},
    {"hammer", "P 13.6 4.8 10.2 1.4 2.4 9.2 5.8 12.6 L 9.5 8.5 21 20"},
    {"sword", "L 20 4 9 15 L 6 12 12 18 L 9 15 4.5 19.5"},
    {"shield", "P 5 5 12 3.5 19 5 18 13.5 12 20.5 6 13.5"},
    {"scroll", "P 6 4 18 4 18 20 6 20 L 4 4 20 4 L 4 20 20 20"},
    {"shop", "P 4 4.5 20 4.5 21.5 10 2.5 10 L 5 11 5 20 19 20 19 11"},
    {"run",
     "C 14 4.5 2.3 L 13 8.5 10.5 14 14.5 16.5 13 21.5 L 10.5 14 8.5 18 4 18.5 L 13 8.5 8 9.5 6 13 L 13 8.5 16 12 "
     "19.5 12"},
    {"horse",
     "P 5 11 15 11 16 16 5 16 P 13.5 12 16 5.5 19.5 6.5 16.5 13 P 16 5 21 8 20 10 16.5 8.5 L 6.5 16 5.5 21 L 14.5 "
     "16 15.5 21 L 9 16 8.5 21 L 5 11.5 2.5 15"},
    {"stick", "P 9 1 15 1 15.5 2.5 15.5 21.5 15 23 9 23 8.5 21.5 8.5 2.5"},
    {"pin", "O 12 9.5 5.2 L 7.6 12.8 12 21 16.4 12.8"},
    {"skull", "O 12 10 7 C 9.2 10.5 1.9 C 14.8 10.5 1.9 L 9.3 17.5 9.3 20 L 12 18 12 20.5 L 14.7 17.5 14.7 20"}};
constexpr std::string_view prefix = "glyph.";

struct Part {
  char kind = 0;
  std::vector<float> numbers;
};
using Sign = std::vector<Part>;

Sign parsed(const char* text) {
  Sign sign;
  std::istringstream in(text);
  for (Part part; in >> part.kind;) {
    part.numbers.clear();
    for (float number; in >> number;) part.numbers.push_back(number);
    in.clear();
    sign.push_back(part);
  }
  return sign;
}
const std::unordered_map<std::string_view, Sign>& known() {
  static const auto* all = [] {
    auto* read = new std::unordered_map<std::string_view, Sign>;
    for (const auto& [name, text] : signs) read->emplace(name, parsed(text));
    return read;
  }();
  return *all;
}

// A sheet of pixels on which one sign is drawn, white, once for each size.
struct Pen {
  int side;
  float unit = float(side) / 24, half = 1.2f * unit;  // of its line's width
  std::vector<uint32_t> pixels = std::vector<uint32_t>(size_t(side) * size_t(side), 0xFFFFFF00);

  // What lies nearer than 0 is covered; `corners` and `reach` tell where that can be.
  template <class Distance>
  void cover(const std::vector<Vec2>& corners, float reach, const Distance& distance) {
    Vec2 from = corners[0], to = corners[0];
    for (const Vec2 corner : corners)
      from = {std::min(from.x, corner.x), std::min(from.y, corner.y)},
      to = {std::max(to.x, corner.x), std::max(to.y, corner.y)};
    const auto within = [&](float at) { return std::clamp(int(at), 0, side); };
    for (int y = within(from.y - reach - 1); y < within(to.y + reach + 2); ++y)
      for (int x = within(from.x - reach - 1); x < within(to.x + reach + 2); ++x) {
        uint32_t& pixel = pixels[size_t(y * side + x)];
        const float part = clamp01(0.5f - distance(Vec2{float(x) + 0.5f, float(y) + 0.5f}));
        pixel = std::max(pixel, 0xFFFFFF00 | uint32_t(part * 255 + 0.5f));
      }
  }
  void line(Vec2 from, Vec2 to) {
    const Vec2 along = to - from;
    const float squared = std::max(1e-6f, along.x * along.x + along.y * along.y);
    cover({from, to}, half, [&](Vec2 at) {
      const Vec2 off = at - from;
      return (off - along * clamp01((off.x * along.x + off.y * along.y) / squared)).length() - half;
    });
  }
  void disc(Vec2 center, float radius) {
    cover({center}, radius, [&](Vec2 at) { return (at - center).length() - radius; });
  }
  void arc(Vec2 center, float radius, float from, float to) {
    const auto end = [&](float angle) {
      return center + Vec2{std::sin(angle * degreesToRadians), -std::cos(angle * degreesToRadians)} * radius;
    };
    cover({center}, radius + half, [&](Vec2 at) {
      const Vec2 off = at - center;
      const float aside = std::abs(off.length() - radius) - half;
      if (aside > 1) return aside;
      const float angle = std::atan2(off.x, -off.y) / degreesToRadians;
      for (const float turn : {0.0f, 360.0f})
        if (angle + turn >= from && angle + turn <= to) return aside;
      return std::min((at - end(from)).length(), (at - end(to)).length()) - half;
    });
  }
  void shape(const std::vector<Vec2>& corners) {  // convex
    float area = 0;
    const auto next = [&](size_t i) { return corners[(i + 1) % corners.size()]; };
    for (size_t i = 0; i < corners.size(); ++i) area += corners[i].x * next(i).y - next(i).x * corners[i].y;
    std::vector<Vec2> outwards;
    for (size_t i = 0; i < corners.size(); ++i) {
      const Vec2 along = next(i) - corners[i];
      outwards.push_back(Vec2{along.y, -along.x} / std::copysign(along.length(), area));
    }
    cover(corners, 1, [&](Vec2 at) {
      float farthest = -1e6f;
      for (size_t i = 0; i < corners.size(); ++i) {
        const Vec2 off = at - corners[i];
        farthest = std::max(farthest, off.x * outwards[i].x + off.y * outwards[i].y);
      }
      return farthest - 0.5f;  // solid up to its edge
    });
  }
  void draw(const Part& part) {
    const std::vector<float>& n = part.numbers;
    std::vector<Vec2> points;
    for (size_t i = 0; i + 1 < n.size(); i += 2) points.push_back(Vec2{n[i], n[i + 1]} * unit);
    switch (part.kind) {
      case 'L':
        for (size_t i = 1; i < points.size(); ++i) line(points[i - 1], points[i]);
        return;
      case 'P': return shape(points);
      case 'C': return disc(points[0], n[2] * unit);
      case 'O': return arc(points[0], n[2] * unit, 0, 360);
      case 'A': return arc(points[0], n[2] * unit, n[3], n[4]);
    }
  }
};

const Sprite& drawn(const Sign& sign, int side) {
  static auto* const all = new std::map<std::pair<const Sign*, int>, Sprite>;
  Sprite& sprite = (*all)[{&sign, side}];
  if (!sprite.picture) {
    Pen pen{side};
    for (const Part& part : sign) pen.draw(part);
    sprite.picture = makePicture(side, side, pen.pixels);
  }
  return sprite;
}
}  // namespace

bool drawGlyph(Painter& painter, std::string_view sprite, Rect area, Color color, float turn) {
  if (!sprite.starts_with(prefix)) return false;
  const auto sign = known().find(sprite.substr(prefix.size()));
  if (sign == known().end()) return false;
  const float side = std::round(std::min(area.width, area.height));
  if (!(side >= 1)) return true;
  constexpr float fine = 64, step = 32, most = 256;  // larger ones are stretched: what grows needs few drawings
  const int size = int(side <= fine ? side : std::min(std::ceil(side / step) * step, most));
  const Vec2 corner = area.center() - Vec2{side, side} / 2;
  painter.sprite(drawn(sign->second, size), {std::round(corner.x), std::round(corner.y), side, side}, color, turn);
  return true;
}
