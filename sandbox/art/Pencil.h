#pragma once
#include <vector>

#include "engine/draw/InkSheet.h"

// What a thing is made of: its colour in the light and in the shade.
struct Stuff {
  Color light, shade;
  bool operator==(const Stuff&) const = default;
};
namespace stuffs {
constexpr Stuff steel{{0.95f, 0.97f, 0.99f}, {0.56f, 0.62f, 0.71f}}, iron{{0.66f, 0.70f, 0.77f}, {0.31f, 0.34f, 0.42f}},
    gold{{1.00f, 0.87f, 0.52f}, {0.78f, 0.52f, 0.19f}}, bronze{{0.88f, 0.64f, 0.40f}, {0.50f, 0.29f, 0.15f}},
    wood{{0.70f, 0.46f, 0.26f}, {0.38f, 0.21f, 0.12f}}, leather{{0.66f, 0.39f, 0.24f}, {0.36f, 0.18f, 0.12f}},
    straw{{0.95f, 0.82f, 0.52f}, {0.67f, 0.49f, 0.24f}}, paper{{0.99f, 0.91f, 0.70f}, {0.90f, 0.73f, 0.43f}},
    white{{1.00f, 0.99f, 0.95f}, {0.80f, 0.80f, 0.83f}}, red{{0.95f, 0.38f, 0.28f}, {0.62f, 0.13f, 0.13f}},
    orange{{1.00f, 0.68f, 0.32f}, {0.82f, 0.33f, 0.12f}}, green{{0.56f, 0.83f, 0.48f}, {0.17f, 0.46f, 0.27f}},
    jade{{0.68f, 0.95f, 0.80f}, {0.19f, 0.58f, 0.48f}}, blue{{0.46f, 0.72f, 1.00f}, {0.15f, 0.31f, 0.68f}},
    indigo{{0.40f, 0.52f, 0.76f}, {0.16f, 0.22f, 0.42f}}, purple{{0.80f, 0.60f, 0.98f}, {0.40f, 0.22f, 0.64f}},
    pink{{1.00f, 0.74f, 0.80f}, {0.86f, 0.36f, 0.50f}}, ink{{0.33f, 0.32f, 0.38f}, {0.12f, 0.11f, 0.16f}},
    grey{{0.72f, 0.72f, 0.74f}, {0.42f, 0.42f, 0.46f}}, skin{{0.98f, 0.86f, 0.74f}, {0.84f, 0.62f, 0.48f}};
}

// Draws one small picture in a square from 0 to 1, y downwards. The light comes from above. A narrower picture shows
// the square's middle.
class Pencil {
 public:
  explicit Pencil(int size, float wide = 1) : sheet_(int(float(size) * wide), size), left_((1 - wide) / 2) {}
  using Points = std::vector<Vec2>;

  void area(const Points& corners, Stuff stuff) { sheet_.shape(placed(corners), stuff.light, stuff.shade, false); }
  void blob(const Points& around, Stuff stuff) { sheet_.shape(placed(around), stuff.light, stuff.shade); }
  void line(const Points& way, float width, Color color, float ends = 1) {
    sheet_.stroke(placed(way), width * size_, color, ends);
  }
  void disc(Vec2 middle, Vec2 radius, Stuff stuff);
  void disc(Vec2 middle, float radius, Stuff stuff) { disc(middle, {radius, radius}, stuff); }
  void ring(Vec2 middle, float radius, float width, Stuff stuff);
  void glow(Vec2 middle, float radius, Color color) { sheet_.glow(at(middle), radius * size_, color); }
  void star(Vec2 middle, float radius, Stuff stuff, int points = 5, float inner = 0.42f);

  // What follows is drawn turned about the middle, in degrees, smaller and moved.
  void place(float turned, float size = 1, Vec2 moved = {});

  void tilt(float degrees) { tilted_ = degrees * degreesToRadians; }  // of one thing, whatever its place

  InkSheet& sheet() { return sheet_; }

 private:
  Vec2 at(Vec2 point) const;
  Points placed(const Points& points) const;
  InkSheet sheet_;
  float left_;
  float turned_ = 0, size_ = 1, tilted_ = 0;
  Vec2 moved_;
};
