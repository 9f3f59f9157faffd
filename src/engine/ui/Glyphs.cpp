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
const std::map<std::string_view, Sign>& known() {
  static const auto* all = [] {
    auto* read = new std::map<std::string_view, Sign>;
    for (const auto& [name, text] : signs) read->emplace(name, parsed(text));
    return read;
  }();
  return *all;
}

struct Pen {
  Painter& painter;
  Vec2 middle;
  float unit, turn;  // degrees against the clock
  Color color;
  float c = std::cos(turn * degreesToRadians), s = std::sin(turn * degreesToRadians);

  Vec2 at(float x, float y) const {
    const Vec2 off = Vec2{x - 12, y - 12} * unit;
    return middle + Vec2{off.x * c + off.y * s, off.y * c - off.x * s};
  }

  void line(const std::vector<Vec2>& points) {
    const float width = 2.4f * unit;
    for (size_t i = 0; i < points.size(); ++i) {
      painter.circle(points[i], width / 2, color);
      if (i) painter.line(points[i - 1], points[i], width, color);
    }
  }
  void arc(Vec2 center, float radius, float from, float to) {
    std::vector<Vec2> points;
    for (int i = 0; i <= 24; ++i) {
      const float angle = (lerp(from, to, float(i) / 24) - turn) * degreesToRadians;
      points.push_back(center + Vec2{std::sin(angle), -std::cos(angle)} * radius);
    }
    line(points);
  }
  void draw(const Part& part) {
    const std::vector<float>& n = part.numbers;
    std::vector<Vec2> points;
    for (size_t i = 0; i + 1 < n.size(); i += 2) points.push_back(at(n[i], n[i + 1]));
    switch (part.kind) {
      case 'L': return line(points);
      case 'P': return painter.polygon(points, color);
      case 'C': return painter.circle(points[0], n[2] * unit, color);
      case 'O': return arc(points[0], n[2] * unit, 0, 360);
      case 'A': return arc(points[0], n[2] * unit, n[3], n[4]);
    }
  }
};
}  // namespace

bool drawGlyph(Painter& painter, std::string_view sprite, Rect area, Color color, float turn) {
  if (!sprite.starts_with(prefix)) return false;
  const auto sign = known().find(sprite.substr(prefix.size()));
  if (sign == known().end()) return false;
  const float unit = std::min(area.width, area.height) / 24;
  Pen pen{painter, area.center(), unit, turn, color};
  for (const Part& part : sign->second) pen.draw(part);
  return true;
}
