#include "sandbox/art/Drawing.h"

#include <cmath>

using namespace stuffs;

namespace {
Stuff deep(Stuff color) {
  constexpr Color ink{0.06f, 0.06f, 0.10f};
  return {lerp(color.light, color.shade, 0.55f), lerp(color.shade, ink, 0.62f)};
}

Pencil::Points roundedSquare(float margin, float radius) {
  Pencil::Points outline;
  for (int corner = 0; corner < 4; ++corner)
    for (int i = 0; i <= 6; ++i) {
      const float angle = (float(corner) * 90 + float(i) * 15 + 180) * degreesToRadians;
      const float near = margin + radius, far = 1 - near;
      const Vec2 middle{corner == 0 || corner == 3 ? near : far, corner < 2 ? near : far};
      outline.push_back(middle + Vec2{std::cos(angle), std::sin(angle)} * radius);
    }
  return outline;
}

InkSheet light(Color glow, int size) {
  Pencil p(size);
  if (glow.a > 0) p.glow({0.5f, 0.5f}, 0.50f, glow);
  return p.sheet();
}

InkSheet disc(int size, Ground ground, Stuff color, Stuff ring) {
  Pencil p(size);
  p.disc({0.5f, 0.5f}, 0.49f, ring);
  p.disc({0.5f, 0.5f}, ground == Ground::Good || ground == Ground::Harm ? 0.430f : 0.440f, deep(color));
  if (ground == Ground::Skill) {
    p.ring({0.5f, 0.5f}, 0.440f, 0.018f, {{0.04f, 0.04f, 0.07f, 0.8f}, {0.04f, 0.04f, 0.07f, 0.4f}});
    p.glow({0.5f, 0.44f}, 0.36f, color.light.withAlpha(0.55f));
  }
  return p.sheet();
}
}  // namespace

void addOutlined(InkSheet& icon, InkSheet& thing, float width) {
  constexpr Color ink{0.06f, 0.05f, 0.08f};
  thing.outline(width, ink.withAlpha(0.92f));
  thing.shadow(width * 1.6f, width * 0.9f, ink.withAlpha(0.28f));
  icon.add(thing);
}

InkSheet paint(const Drawing& drawing, int size, Ground ground, Stuff color, Stuff ring) {
  const bool free = ground == Ground::None, buff = ground == Ground::Good || ground == Ground::Harm;
  InkSheet icon = free ? light(drawing.glow, size) : disc(size, ground, color, ring);
  float scale = drawing.size * (free ? 1.0f : buff ? 0.74f : 0.70f);
  Vec2 moved;
  if (drawing.mark) {  // room for it
    scale *= 0.92f;
    if (free) moved = {0.045f, -0.045f};
    if (buff) moved = {-0.04f, -0.05f};
  }
  Pencil thing(size);
  thing.place(0, scale, moved);
  drawing.thing(thing, drawing.main, drawing.trim);
  addOutlined(icon, thing.sheet(), free ? 0.022f : 0.018f);
  if (!drawing.mark) return icon;
  Pencil mark(size);
  mark.place(0, 0.40f, {free ? -0.255f : 0.255f, 0.255f});  // lower left on goods: their count stands on the right
  drawing.mark(mark, drawing.markMain, drawing.markTrim);
  addOutlined(icon, mark.sheet(), 0.030f);
  return icon;
}

InkSheet paintGrade(int grade, int size) {
  // The colours in which the game writes the names of each grade.
  constexpr Color edges[] = {{0.46f, 0.48f, 0.54f}, {0.20f, 0.72f, 0.38f}, {0.20f, 0.55f, 0.92f}, {0.68f, 0.46f, 0.86f},
                             {0.95f, 0.30f, 0.28f}, {0.88f, 0.62f, 0.16f}, {1.00f, 0.80f, 0.24f}};
  const Color edge = edges[std::clamp(grade, 1, 7) - 1];
  constexpr Color night{0.085f, 0.09f, 0.12f};
  Pencil p(size);
  p.area(roundedSquare(0.01f, 0.13f), {lerp(edge, white.light, 0.25f), lerp(edge, night, 0.45f)});
  p.area(roundedSquare(0.045f, 0.10f), {night, lerp(night, edge, grade == 1 ? 0.20f : 0.46f)});
  if (grade >= 4) {  // corners of metal: rank shows without its colour too
    const Color metal = lerp(edge, white.light, 0.35f);
    for (int turn = 0; turn < 4; ++turn) {
      p.place(float(turn) * 90);
      p.area({{0.03f, 0.08f}, {0.08f, 0.03f}, {0.19f, 0.03f}, {0.03f, 0.19f}}, {metal, metal});
      if (grade >= 5) p.line({{0.035f, 0.120f}, {0.120f, 0.035f}}, 0.022f, night);  // beside it lie numbers
    }
    p.place(0);
  }
  if (grade >= 6) p.glow({0.5f, 0.62f}, 0.46f, edge.withAlpha(0.30f));
  return p.sheet();
}
