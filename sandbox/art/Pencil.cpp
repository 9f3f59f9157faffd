#include "sandbox/art/Pencil.h"

#include <cmath>

void Pencil::place(float turned, float size, Vec2 moved) {
  turned_ = turned * degreesToRadians;
  size_ = size;
  moved_ = moved;
}

Vec2 Pencil::at(Vec2 point) const {
  const float c = std::cos(turned_ + tilted_), s = std::sin(turned_ + tilted_);
  const Vec2 middle{0.5f, 0.5f}, p = (point - middle) * size_;
  return Vec2{p.x * c - p.y * s, p.x * s + p.y * c} + middle + moved_ - Vec2{left_, 0};
}

Pencil::Points Pencil::placed(const Points& points) const {
  Points all;
  all.reserve(points.size());
  for (const Vec2 p : points) all.push_back(at(p));
  return all;
}

void Pencil::disc(Vec2 middle, Vec2 radius, Stuff stuff) {
  Points outline;
  for (int i = 0; i < 40; ++i) {
    const float angle = float(i) / 40 * fullTurn;
    outline.push_back(middle + Vec2{std::cos(angle) * radius.x, std::sin(angle) * radius.y});
  }
  area(outline, stuff);
}

void Pencil::ring(Vec2 middle, float radius, float width, Stuff stuff) {
  Points outline;  // there along the outer edge, back along the inner one
  for (int i = 0; i <= 40; ++i) {
    const float angle = float(i) / 40 * fullTurn;
    outline.push_back(middle + Vec2{std::cos(angle), std::sin(angle)} * radius);
  }
  for (int i = 40; i >= 0; --i) {
    const float angle = float(i) / 40 * fullTurn;
    outline.push_back(middle + Vec2{std::cos(angle), std::sin(angle)} * (radius - width));
  }
  area(outline, stuff);
}

void Pencil::star(Vec2 middle, float radius, Stuff stuff, int points, float inner) {
  Points outline;
  for (int i = 0; i < points * 2; ++i) {
    const float angle = float(i) / float(points * 2) * fullTurn - fullTurn / 4;
    outline.push_back(middle + Vec2{std::cos(angle), std::sin(angle)} * (i % 2 ? radius * inner : radius));
  }
  area(outline, stuff);
}
