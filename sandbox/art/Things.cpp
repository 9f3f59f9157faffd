#include "sandbox/art/Things.h"

#include <cmath>

using namespace stuffs;

namespace {
constexpr Color shine{1, 1, 1, 0.75f}, softShine{1, 1, 1, 0.4f}, dark{0.08f, 0.06f, 0.09f, 1};
Stuff mixed(Stuff a, Stuff b, float t) { return {lerp(a.light, b.light, t), lerp(a.shade, b.shade, t)}; }
Vec2 around(Vec2 middle, float radius, float degrees) {
  return middle + Vec2{std::cos(degrees * degreesToRadians), std::sin(degrees * degreesToRadians)} * radius;
}
}  // namespace

// Long things lie from the lower left to the upper right.
void things::sword(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.93f, 0.07f}, {0.90f, 0.22f}, {0.42f, 0.69f}, {0.31f, 0.58f}, {0.78f, 0.10f}}, main);
  p.area({{0.93f, 0.07f}, {0.90f, 0.22f}, {0.42f, 0.69f}, {0.365f, 0.635f}}, {main.shade, main.shade});
  p.line({{0.80f, 0.15f}, {0.37f, 0.58f}}, 0.022f, shine);
  p.line({{0.29f, 0.72f}, {0.10f, 0.91f}}, 0.095f, ink.light);
  p.line({{0.25f, 0.70f}, {0.30f, 0.75f}}, 0.025f, trim.light);
  p.line({{0.18f, 0.77f}, {0.23f, 0.82f}}, 0.025f, trim.light);
  p.blob({{0.22f, 0.55f}, {0.29f, 0.54f}, {0.46f, 0.71f}, {0.45f, 0.78f}, {0.38f, 0.77f}, {0.23f, 0.62f}}, trim);
  p.disc({0.10f, 0.90f}, 0.058f, trim);
}
void things::sabre(Pencil& p, Stuff main, Stuff trim) {
  p.blob(
      {{0.90f, 0.04f}, {0.92f, 0.24f}, {0.76f, 0.52f}, {0.42f, 0.74f}, {0.32f, 0.62f}, {0.64f, 0.42f}, {0.84f, 0.14f}},
      main);
  p.line({{0.85f, 0.18f}, {0.66f, 0.45f}, {0.37f, 0.64f}}, 0.022f, shine, 0.4f);
  p.line({{0.33f, 0.71f}, {0.10f, 0.91f}}, 0.095f, ink.light);
  p.line({{0.14f, 0.81f}, {0.20f, 0.88f}}, 0.025f, trim.light);
  p.line({{0.22f, 0.74f}, {0.28f, 0.81f}}, 0.025f, trim.light);
  p.blob({{0.27f, 0.58f}, {0.35f, 0.60f}, {0.44f, 0.72f}, {0.44f, 0.79f}, {0.36f, 0.76f}, {0.28f, 0.65f}}, trim);
}
void things::bow(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.30f, 0.08f}, {0.90f, 0.72f}}, 0.016f, white.light);
  p.line(
      {{0.25f, 0.06f}, {0.36f, 0.14f}, {0.36f, 0.38f}, {0.50f, 0.50f}, {0.62f, 0.64f}, {0.84f, 0.64f}, {0.94f, 0.76f}},
      0.105f, main.shade, 0.45f);
  p.line(
      {{0.26f, 0.06f}, {0.37f, 0.13f}, {0.37f, 0.36f}, {0.51f, 0.48f}, {0.64f, 0.62f}, {0.84f, 0.62f}, {0.93f, 0.74f}},
      0.050f, main.light, 0.4f);
  p.line({{0.42f, 0.44f}, {0.56f, 0.58f}}, 0.115f, trim.shade);
  p.line({{0.43f, 0.43f}, {0.56f, 0.56f}}, 0.060f, trim.light);
  p.line({{0.62f, 0.38f}, {0.14f, 0.86f}}, 0.034f, straw.light);
  p.area({{0.06f, 0.94f}, {0.11f, 0.78f}, {0.22f, 0.89f}}, steel);
  p.area({{0.57f, 0.37f}, {0.66f, 0.26f}, {0.66f, 0.34f}, {0.74f, 0.34f}, {0.63f, 0.43f}}, red);
}
void things::fan(Pencil& p, Stuff main, Stuff trim) {
  const Vec2 hinge{0.50f, 0.78f};
  Pencil::Points leaf;
  for (int i = 0; i <= 12; ++i) leaf.push_back(around(hinge, i % 2 ? 0.53f : 0.50f, -168.0f + float(i) * 13));
  for (int i = 12; i >= 0; --i) leaf.push_back(around(hinge, 0.18f, -168.0f + float(i) * 13));
  p.area(leaf, main);
  for (int i = 1; i < 12; ++i)
    p.line({around(hinge, 0.18f, -168.0f + float(i) * 13), around(hinge, 0.51f, -168.0f + float(i) * 13)}, 0.010f,
           main.shade.withAlpha(0.8f));
  p.disc({0.50f, 0.43f}, 0.098f, trim);
  p.blob({{0.402f, 0.43f},
          {0.45f, 0.395f},
          {0.50f, 0.43f},
          {0.55f, 0.465f},
          {0.598f, 0.43f},
          {0.57f, 0.50f},
          {0.50f, 0.528f},
          {0.43f, 0.50f}},
         blue);
  for (int i = 0; i <= 12; i += 2) p.line({hinge, around(hinge, 0.20f, -168.0f + float(i) * 13)}, 0.026f, wood.light);
  p.line({hinge, around(hinge, 0.53f, -169)}, 0.045f, wood.shade);
  p.line({hinge, around(hinge, 0.53f, -11)}, 0.045f, wood.shade);
  p.disc(hinge, 0.045f, gold);
  p.line({hinge + Vec2{0, 0.04f}, {0.53f, 0.94f}}, 0.036f, red.light);
}
void things::beads(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 14; ++i) p.disc(around({0.5f, 0.42f}, 0.315f, 96.0f + float(i) * 25.7f), 0.082f, main);
  for (int i = 0; i < 14; ++i)
    p.disc(around({0.485f, 0.40f}, 0.315f, 96.0f + float(i) * 25.7f), 0.020f, {shine, softShine});
  p.disc({0.5f, 0.755f}, 0.088f, trim);
  p.area({{0.45f, 0.82f}, {0.55f, 0.82f}, {0.60f, 0.96f}, {0.40f, 0.96f}}, red);
}
void things::rifle(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.30f, 0.66f}, {0.94f, 0.10f}}, 0.060f, iron.shade);
  p.line({{0.30f, 0.645f}, {0.93f, 0.095f}}, 0.022f, steel.light);
  p.blob({{0.06f, 0.80f},
          {0.20f, 0.66f},
          {0.38f, 0.56f},
          {0.68f, 0.30f},
          {0.72f, 0.35f},
          {0.42f, 0.66f},
          {0.30f, 0.76f},
          {0.22f, 0.94f},
          {0.10f, 0.95f}},
         main);
  for (const Vec2 at : {Vec2{0.50f, 0.52f}, Vec2{0.64f, 0.40f}})
    p.line({at + Vec2{-0.03f, -0.05f}, at + Vec2{0.04f, 0.03f}}, 0.035f, trim.light);
  p.line({{0.34f, 0.70f}, {0.41f, 0.77f}, {0.46f, 0.66f}}, 0.028f, iron.light);
  p.disc({0.35f, 0.58f}, 0.040f, trim);
  p.glow({0.35f, 0.55f}, 0.10f, {1, 0.6f, 0.2f, 0.9f});
}
void things::gauntlet(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.30f, 0.62f}, {0.74f, 0.62f}, {0.80f, 0.93f}, {0.24f, 0.93f}}, mixed(main, ink, 0.45f));
  p.line({{0.26f, 0.86f}, {0.78f, 0.86f}}, 0.040f, trim.light);
  p.blob({{0.20f, 0.34f},
          {0.26f, 0.16f},
          {0.50f, 0.11f},
          {0.76f, 0.15f},
          {0.84f, 0.34f},
          {0.80f, 0.60f},
          {0.66f, 0.70f},
          {0.34f, 0.70f},
          {0.22f, 0.56f}},
         main);
  for (int i = 0; i < 4; ++i) {
    const float x = 0.29f + float(i) * 0.145f;
    p.blob({{x - 0.062f, 0.24f}, {x, 0.15f}, {x + 0.062f, 0.24f}, {x + 0.055f, 0.40f}, {x - 0.055f, 0.40f}},
           {main.light, lerp(main.light, main.shade, 0.6f)});
    p.disc({x, 0.235f}, 0.036f, trim);
  }
  p.blob({{0.16f, 0.46f}, {0.28f, 0.42f}, {0.54f, 0.50f}, {0.52f, 0.60f}, {0.30f, 0.60f}, {0.17f, 0.56f}},
         {main.light, main.shade});
}
void things::claw(Pencil& p, Stuff main, Stuff trim) {
  for (int i = -1; i <= 1; ++i) {
    const float x = 0.46f + float(i) * 0.21f;
    p.blob({{x - 0.085f, 0.66f},
            {x - 0.09f, 0.40f},
            {x + 0.02f, 0.18f},
            {x + 0.17f, 0.06f},
            {x + 0.085f, 0.30f},
            {x + 0.075f, 0.66f}},
           main);
  }
  p.blob({{0.14f, 0.62f}, {0.46f, 0.55f}, {0.80f, 0.62f}, {0.77f, 0.80f}, {0.46f, 0.75f}, {0.17f, 0.80f}}, trim);
  for (const float x : {0.25f, 0.46f, 0.68f}) p.disc({x, 0.68f}, 0.035f, gold);
  p.line({{0.24f, 0.78f}, {0.30f, 0.93f}, {0.63f, 0.93f}, {0.70f, 0.78f}}, 0.060f, trim.shade);
}
void things::needle(Pencil& p, Stuff main, Stuff trim) {
  for (int i = -1; i <= 1; ++i) {
    const Vec2 foot{0.30f + float(i) * 0.15f, 0.72f + float(i) * 0.13f},
        tip{0.80f + float(i) * 0.12f, 0.17f + float(i) * 0.10f};
    p.line({foot, tip}, 0.036f, main.light, 0.4f);
    p.line({foot + (tip - foot) * -0.10f, foot + (tip - foot) * 0.24f}, 0.075f, trim.light);
    p.line({foot + (tip - foot) * -0.02f, foot + (tip - foot) * 0.03f}, 0.077f, red.light);
  }
}
void things::spear(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.06f, 0.94f}, {0.72f, 0.28f}}, 0.055f, wood.shade);
  p.line({{0.06f, 0.925f}, {0.71f, 0.275f}}, 0.022f, wood.light);
  p.blob({{0.62f, 0.30f}, {0.72f, 0.40f}, {0.66f, 0.56f}, {0.56f, 0.48f}, {0.46f, 0.40f}}, red);
  p.area({{0.95f, 0.05f}, {0.88f, 0.30f}, {0.72f, 0.36f}, {0.64f, 0.28f}, {0.70f, 0.12f}}, main);
  p.line({{0.92f, 0.08f}, {0.68f, 0.32f}}, 0.02f, main.shade);
  p.line({{0.62f, 0.30f}, {0.70f, 0.38f}}, 0.05f, trim.light);
}
void things::shield(Pencil& p, Stuff main, Stuff trim) {
  const Pencil::Points outer{{0.50f, 0.06f}, {0.72f, 0.15f}, {0.89f, 0.17f}, {0.87f, 0.52f}, {0.74f, 0.78f},
                             {0.50f, 0.95f}, {0.26f, 0.78f}, {0.13f, 0.52f}, {0.11f, 0.17f}, {0.28f, 0.15f}};
  p.area(outer, trim);
  Pencil::Points inner;
  for (const Vec2 point : outer) inner.push_back(Vec2{0.5f, 0.49f} + (point - Vec2{0.5f, 0.49f}) * 0.80f);
  p.area(inner, main);
  p.area({{0.50f, 0.14f}, {0.18f, 0.24f}, {0.20f, 0.50f}, {0.31f, 0.72f}, {0.50f, 0.85f}},
         {softShine, {1, 1, 1, 0.08f}});
  p.disc({0.5f, 0.46f}, 0.11f, trim);
}
void things::axe(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.14f, 0.92f}, {0.74f, 0.14f}}, 0.085f, wood.shade);
  p.line({{0.13f, 0.90f}, {0.72f, 0.13f}}, 0.032f, wood.light);
  p.blob(
      {{0.52f, 0.20f}, {0.70f, 0.34f}, {0.92f, 0.38f}, {0.90f, 0.62f}, {0.72f, 0.70f}, {0.56f, 0.52f}, {0.42f, 0.36f}},
      main);
  p.line({{0.92f, 0.40f}, {0.90f, 0.60f}, {0.74f, 0.69f}}, 0.035f, shine, 0.4f);
}
void things::knife(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.92f, 0.10f}, {0.80f, 0.44f}, {0.48f, 0.70f}, {0.34f, 0.56f}}, main);
  p.line({{0.40f, 0.62f}, {0.14f, 0.88f}}, 0.12f, trim.shade);
  p.line({{0.38f, 0.61f}, {0.13f, 0.86f}}, 0.045f, trim.light);
}
void things::pickaxe(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.16f, 0.92f}, {0.68f, 0.28f}}, 0.085f, wood.shade);
  p.line({{0.15f, 0.90f}, {0.66f, 0.27f}}, 0.032f, wood.light);
  p.blob({{0.26f, 0.08f},
          {0.56f, 0.14f},
          {0.80f, 0.34f},
          {0.94f, 0.68f},
          {0.86f, 0.62f},
          {0.70f, 0.42f},
          {0.54f, 0.28f},
          {0.34f, 0.16f}},
         main);
}
void things::rod(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.10f, 0.92f}, {0.50f, 0.40f}, {0.84f, 0.08f}}, 0.060f, main.shade, 0.5f);
  p.line({{0.84f, 0.08f}, {0.86f, 0.40f}, {0.84f, 0.66f}}, 0.016f, white.light);
  p.line({{0.84f, 0.64f}, {0.86f, 0.80f}, {0.74f, 0.84f}, {0.72f, 0.74f}}, 0.035f, steel.light, 0.6f);
  p.disc({0.85f, 0.52f}, 0.055f, red);
  p.disc({0.29f, 0.72f}, 0.075f, trim);
}
void things::sickle(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.22f, 0.94f}, {0.40f, 0.56f}}, 0.105f, wood.shade);
  p.line({{0.21f, 0.92f}, {0.38f, 0.56f}}, 0.04f, wood.light);
  p.blob(
      {{0.34f, 0.58f}, {0.38f, 0.24f}, {0.62f, 0.08f}, {0.92f, 0.20f}, {0.64f, 0.24f}, {0.50f, 0.38f}, {0.48f, 0.62f}},
      main);
}
void things::hoe(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.14f, 0.92f}, {0.38f, 0.64f}}, 0.125f, wood.shade);
  p.line({{0.13f, 0.90f}, {0.36f, 0.63f}}, 0.05f, wood.light);
  p.line({{0.38f, 0.64f}, {0.44f, 0.36f}, {0.62f, 0.22f}}, 0.060f, main.shade);
  p.blob({{0.52f, 0.22f}, {0.74f, 0.10f}, {0.88f, 0.36f}, {0.90f, 0.74f}, {0.70f, 0.50f}}, main);
}
void things::arrows(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 3; ++i) {
    const Vec2 shift{float(i - 1) * 0.20f, float(i - 1) * 0.20f};
    const Vec2 tip = Vec2{0.78f, 0.22f} + shift * (i == 1 ? 0.4f : 0.8f), foot = tip + Vec2{-0.50f, 0.50f};
    p.line({foot, tip}, 0.036f, trim.light);
    p.area({tip + Vec2{0.09f, -0.09f}, tip + Vec2{0.015f, 0.085f}, tip + Vec2{-0.085f, -0.015f}}, main);
    p.area({foot + Vec2{0.11f, -0.03f}, foot + Vec2{0.03f, 0.07f}, foot + Vec2{-0.07f, 0.09f},
            foot + Vec2{-0.09f, 0.07f}, foot + Vec2{-0.07f, -0.03f}, foot + Vec2{0.03f, -0.11f}},
           red);
  }
}

void things::hat(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.5f, 0.60f}, {0.46f, 0.135f}, main);
  p.disc({0.5f, 0.585f}, {0.40f, 0.095f}, {main.shade, main.shade});
  p.area({{0.31f, 0.15f}, {0.69f, 0.15f}, {0.74f, 0.58f}, {0.26f, 0.58f}},
         {lerp(main.light, white.light, 0.12f), main.shade});
  p.disc({0.5f, 0.58f}, {0.24f, 0.045f}, {main.shade, main.shade});
  p.disc({0.5f, 0.155f}, {0.19f, 0.035f}, mixed(main, grey, 0.35f));
  p.line({{0.265f, 0.52f}, {0.5f, 0.565f}, {0.735f, 0.52f}}, 0.045f, trim.light);
  p.line({{0.30f, 0.68f}, {0.36f, 0.86f}, {0.50f, 0.93f}, {0.64f, 0.86f}, {0.70f, 0.68f}}, 0.030f, trim.light);
  p.line({{0.37f, 0.20f}, {0.345f, 0.48f}}, 0.025f, softShine);
}
void things::helmet(Pencil& p, Stuff main, Stuff trim) {
  for (float side : {-1.0f, 1.0f})
    p.area({{0.5f + side * 0.36f, 0.52f},
            {0.5f + side * 0.18f, 0.56f},
            {0.5f + side * 0.20f, 0.90f},
            {0.5f + side * 0.40f, 0.84f}},
           red);
  p.line({{0.50f, 0.24f}, {0.50f, 0.06f}}, 0.050f, trim.light);
  p.disc({0.50f, 0.11f}, {0.095f, 0.050f}, red);
  p.blob({{0.50f, 0.16f}, {0.78f, 0.28f}, {0.88f, 0.58f}, {0.50f, 0.64f}, {0.12f, 0.58f}, {0.22f, 0.28f}}, main);
  p.line({{0.50f, 0.20f}, {0.50f, 0.56f}}, 0.045f, trim.light);
  p.line({{0.13f, 0.57f}, {0.50f, 0.63f}, {0.87f, 0.57f}}, 0.085f, trim.light);
}
void things::robe(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.36f, 0.10f},
          {0.64f, 0.10f},
          {0.96f, 0.50f},
          {0.80f, 0.64f},
          {0.70f, 0.50f},
          {0.76f, 0.93f},
          {0.24f, 0.93f},
          {0.30f, 0.50f},
          {0.20f, 0.64f},
          {0.04f, 0.50f}},
         main);
  p.area({{0.40f, 0.10f}, {0.60f, 0.10f}, {0.50f, 0.34f}}, white);
  p.line({{0.37f, 0.09f}, {0.52f, 0.38f}, {0.58f, 0.52f}}, 0.055f, trim.light);
  p.line({{0.63f, 0.09f}, {0.51f, 0.34f}}, 0.055f, trim.light);
  p.line({{0.30f, 0.545f}, {0.70f, 0.545f}}, 0.070f, trim.shade);
  p.line({{0.30f, 0.535f}, {0.70f, 0.535f}}, 0.030f, trim.light);
  p.line({{0.42f, 0.62f}, {0.38f, 0.91f}}, 0.020f, main.shade);
  p.line({{0.58f, 0.62f}, {0.62f, 0.91f}}, 0.020f, main.shade);
  p.line({{0.065f, 0.50f}, {0.20f, 0.625f}}, 0.040f, trim.light);
  p.line({{0.935f, 0.50f}, {0.80f, 0.625f}}, 0.040f, trim.light);
}
void things::trousers(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.24f, 0.10f},
          {0.76f, 0.10f},
          {0.88f, 0.44f},
          {0.84f, 0.86f},
          {0.62f, 0.88f},
          {0.54f, 0.50f},
          {0.46f, 0.50f},
          {0.38f, 0.88f},
          {0.16f, 0.86f},
          {0.12f, 0.44f}},
         main);
  p.area({{0.24f, 0.07f}, {0.76f, 0.07f}, {0.78f, 0.20f}, {0.22f, 0.20f}}, trim);
  p.line({{0.15f, 0.85f}, {0.39f, 0.87f}}, 0.075f, trim.light);
  p.line({{0.61f, 0.87f}, {0.85f, 0.85f}}, 0.075f, trim.light);
  p.line({{0.32f, 0.30f}, {0.26f, 0.74f}}, 0.022f, main.shade);
  p.line({{0.68f, 0.30f}, {0.74f, 0.74f}}, 0.022f, main.shade);
}
void things::shoes(Pencil& p, Stuff main, Stuff trim) {
  for (const Vec2 shift : {Vec2{0.10f, -0.22f}, Vec2{-0.08f, 0.10f}}) {
    const auto at = [&](float x, float y) { return Vec2{x, y} + shift; };
    p.blob({at(0.10f, 0.62f), at(0.14f, 0.44f), at(0.34f, 0.46f), at(0.56f, 0.56f), at(0.78f, 0.52f), at(0.88f, 0.62f),
            at(0.74f, 0.76f), at(0.30f, 0.76f)},
           main);
    p.blob({at(0.17f, 0.50f), at(0.33f, 0.50f), at(0.50f, 0.59f), at(0.34f, 0.64f), at(0.20f, 0.61f)},
           {dark, ink.light});
    p.line({at(0.12f, 0.73f), at(0.48f, 0.77f), at(0.84f, 0.66f)}, 0.045f, trim.shade, 0.6f);
    for (float x : {0.56f, 0.64f, 0.72f}) p.line({at(x, 0.56f), at(x + 0.03f, 0.72f)}, 0.018f, main.shade);
  }
}
void things::necklace(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.14f, 0.10f}, {0.20f, 0.44f}, {0.50f, 0.66f}, {0.80f, 0.44f}, {0.86f, 0.10f}}, 0.050f, main.shade);
  for (int i = 0; i <= 12; ++i) {
    const float t = float(i) / 12 * 2 - 1;
    p.disc({0.5f + t * 0.355f, 0.62f - 0.50f * t * t * t * t - 0.05f * t * t}, 0.046f, main);
  }
  p.disc({0.5f, 0.74f}, 0.165f, gold);
  p.disc({0.5f, 0.74f}, 0.115f, trim);
  p.disc({0.46f, 0.70f}, 0.030f, {shine, softShine});
}
void things::bracelet(Pencil& p, Stuff main, Stuff trim) {
  p.ring({0.5f, 0.5f}, 0.42f, 0.150f, main);
  p.ring({0.5f, 0.5f}, 0.42f, 0.040f, {main.shade, main.shade});
  p.line({{0.20f, 0.36f}, {0.32f, 0.21f}, {0.50f, 0.155f}}, 0.040f, shine, 0.3f);
  for (float turn : {0.0f, 120.0f, 240.0f}) p.disc(around({0.5f, 0.5f}, 0.345f, turn + 90), 0.075f, trim);
}
void things::ring(Pencil& p, Stuff main, Stuff trim) {
  p.ring({0.5f, 0.62f}, 0.32f, 0.085f, main);
  p.line({{0.27f, 0.50f}, {0.24f, 0.66f}, {0.30f, 0.80f}}, 0.022f, shine, 0.3f);
  p.area({{0.30f, 0.20f}, {0.40f, 0.08f}, {0.60f, 0.08f}, {0.70f, 0.20f}, {0.50f, 0.42f}}, trim);
  p.area({{0.40f, 0.08f}, {0.60f, 0.08f}, {0.58f, 0.20f}, {0.42f, 0.20f}}, {shine, softShine});
  p.line({{0.33f, 0.36f}, {0.50f, 0.44f}, {0.67f, 0.36f}}, 0.055f, main.light, 0.6f);
}
void things::belt(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.05f, 0.34f}, {0.50f, 0.46f}, {0.95f, 0.34f}, {0.95f, 0.56f}, {0.50f, 0.70f}, {0.05f, 0.56f}}, main);
  p.line({{0.06f, 0.37f}, {0.50f, 0.49f}, {0.94f, 0.37f}}, 0.022f, trim.light);
  p.line({{0.06f, 0.545f}, {0.50f, 0.675f}, {0.94f, 0.545f}}, 0.022f, trim.light);
  p.area({{0.36f, 0.38f}, {0.64f, 0.38f}, {0.68f, 0.58f}, {0.64f, 0.78f}, {0.36f, 0.78f}, {0.32f, 0.58f}}, trim);
  p.disc({0.5f, 0.58f}, 0.105f, jade);
  p.disc({0.47f, 0.55f}, 0.028f, {shine, softShine});
}
void things::norigae(Pencil& p, Stuff main, Stuff trim) {
  p.ring({0.5f, 0.14f}, 0.085f, 0.034f, gold);
  p.line({{0.5f, 0.20f}, {0.5f, 0.52f}}, 0.036f, main.light);
  p.blob({{0.28f, 0.36f},
          {0.42f, 0.28f},
          {0.50f, 0.33f},
          {0.58f, 0.28f},
          {0.72f, 0.36f},
          {0.62f, 0.50f},
          {0.50f, 0.56f},
          {0.38f, 0.50f}},
         trim);
  p.disc({0.5f, 0.41f}, 0.045f, gold);
  for (int i = -2; i <= 2; ++i)
    p.line({{0.5f + float(i) * 0.035f, 0.58f}, {0.5f + float(i) * 0.062f, 0.95f}}, 0.048f,
           i % 2 ? main.light : main.shade);
  p.line({{0.40f, 0.59f}, {0.60f, 0.59f}}, 0.065f, gold.light);
}
void things::mirror(Pencil& p, Stuff main, Stuff trim) {  // polished, on a handle
  p.line({{0.50f, 0.68f}, {0.50f, 0.94f}}, 0.120f, trim.shade);
  p.disc({0.50f, 0.39f}, 0.35f, trim);
  p.disc({0.50f, 0.39f}, 0.27f, main);
  p.line({{0.35f, 0.44f}, {0.52f, 0.23f}}, 0.050f, shine);
  p.line({{0.47f, 0.53f}, {0.64f, 0.32f}}, 0.050f, shine);
}
void things::glove(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 4; ++i)
    p.line(
        {{0.34f + float(i) * 0.115f, 0.52f}, {0.30f + float(i) * 0.135f, 0.16f + std::abs(float(i) - 1.4f) * 0.045f}},
        0.115f, i % 2 ? main.light : lerp(main.light, main.shade, 0.25f), 0.8f);
  p.line({{0.34f, 0.66f}, {0.14f, 0.44f}}, 0.125f, main.light, 0.8f);
  p.blob({{0.28f, 0.44f}, {0.74f, 0.44f}, {0.76f, 0.70f}, {0.68f, 0.80f}, {0.34f, 0.80f}, {0.27f, 0.66f}}, main);
  p.area({{0.30f, 0.76f}, {0.72f, 0.76f}, {0.78f, 0.94f}, {0.25f, 0.94f}}, trim);
}
void things::pauldron(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 2; i >= 0; --i) {
    const float y = 0.22f + float(i) * 0.22f;
    p.blob({{0.10f, y + 0.24f}, {0.18f, y}, {0.50f, y - 0.12f}, {0.82f, y}, {0.90f, y + 0.24f}, {0.50f, y + 0.14f}},
           i == 0 ? trim : main);
  }
}
void things::armband(Pencil& p, Stuff main, Stuff trim) {  // laced about the forearm
  p.tilt(24);
  p.blob({{0.24f, 0.12f},
          {0.50f, 0.17f},
          {0.76f, 0.12f},
          {0.72f, 0.50f},
          {0.66f, 0.86f},
          {0.50f, 0.90f},
          {0.34f, 0.86f},
          {0.28f, 0.50f}},
         main);
  for (float y : {0.30f, 0.46f, 0.62f}) {
    p.line({{0.41f, y}, {0.59f, y + 0.12f}}, 0.030f, trim.light);
    p.line({{0.59f, y}, {0.41f, y + 0.12f}}, 0.030f, trim.light);
  }
  p.line({{0.23f, 0.15f}, {0.50f, 0.205f}, {0.77f, 0.15f}}, 0.080f, trim.light);
  p.line({{0.33f, 0.83f}, {0.50f, 0.87f}, {0.67f, 0.83f}}, 0.070f, trim.light);
  p.tilt(0);
}

void things::flask(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.41f, 0.13f}, {0.59f, 0.13f}, {0.59f, 0.40f}, {0.41f, 0.40f}},
         {{0.86f, 0.93f, 0.96f}, {0.62f, 0.74f, 0.80f}});
  p.disc({0.5f, 0.64f}, 0.31f, {{0.88f, 0.95f, 0.97f}, {0.66f, 0.78f, 0.84f}});
  Pencil::Points fluid;
  for (int i = 0; i <= 20; ++i) fluid.push_back(around({0.5f, 0.64f}, 0.265f, -24.0f + float(i) * 11.4f));
  p.area(fluid, main);
  p.disc({0.5f, 0.535f}, {0.245f, 0.045f}, {lerp(main.light, white.light, 0.45f), main.light});
  p.disc({0.57f, 0.72f}, 0.030f, {softShine, softShine});
  p.disc({0.47f, 0.80f}, 0.020f, {softShine, softShine});
  p.line({{0.285f, 0.56f}, {0.27f, 0.68f}, {0.33f, 0.80f}}, 0.045f, shine, 0.3f);
  p.area({{0.39f, 0.05f}, {0.61f, 0.05f}, {0.58f, 0.19f}, {0.42f, 0.19f}}, wood);
  p.line({{0.39f, 0.345f}, {0.61f, 0.345f}}, 0.055f, trim.light);
}
void things::bottle(Pencil& p, Stuff main, Stuff trim) {  // a gourd
  p.disc({0.5f, 0.34f}, 0.175f, main);
  p.disc({0.5f, 0.66f}, 0.275f, main);
  p.area({{0.455f, 0.07f}, {0.545f, 0.07f}, {0.555f, 0.20f}, {0.445f, 0.20f}}, wood);
  p.line({{0.36f, 0.475f}, {0.64f, 0.475f}}, 0.065f, trim.light);
  p.line({{0.62f, 0.48f}, {0.74f, 0.60f}, {0.70f, 0.72f}}, 0.035f, trim.light, 0.5f);
  p.line({{0.30f, 0.60f}, {0.29f, 0.70f}, {0.35f, 0.80f}}, 0.045f, shine, 0.3f);
  p.line({{0.385f, 0.30f}, {0.39f, 0.38f}}, 0.035f, shine, 0.4f);
}
void things::bowl(Pencil& p, Stuff main, Stuff trim) {  // a decoction, steaming
  for (float x : {0.36f, 0.52f, 0.68f})
    p.line({{x, 0.34f}, {x - 0.05f, 0.24f}, {x + 0.03f, 0.15f}, {x - 0.02f, 0.05f}}, 0.040f, {1, 1, 1, 0.8f}, 0.2f);
  p.blob(
      {{0.07f, 0.44f}, {0.50f, 0.38f}, {0.93f, 0.44f}, {0.84f, 0.72f}, {0.66f, 0.87f}, {0.34f, 0.87f}, {0.16f, 0.72f}},
      trim);
  p.disc({0.5f, 0.46f}, {0.41f, 0.105f}, {lerp(trim.light, white.light, 0.5f), trim.light});
  p.disc({0.5f, 0.475f}, {0.345f, 0.078f}, main);
  p.area({{0.36f, 0.84f}, {0.64f, 0.84f}, {0.68f, 0.93f}, {0.32f, 0.93f}}, {trim.shade, trim.shade});
}
void things::pill(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.36f, 0.62f}, 0.245f, main);
  p.disc({0.68f, 0.66f}, 0.215f, main);
  p.disc({0.54f, 0.34f}, 0.235f, main);
  for (const Vec2 at : {Vec2{0.28f, 0.54f}, Vec2{0.62f, 0.60f}, Vec2{0.47f, 0.26f}})
    p.disc(at, 0.050f, {shine, softShine});
}
void things::banner(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.20f, 0.06f}, {0.20f, 0.95f}}, 0.055f, wood.shade);
  p.disc({0.20f, 0.08f}, 0.055f, gold);
  p.area({{0.23f, 0.14f}, {0.92f, 0.22f}, {0.74f, 0.42f}, {0.92f, 0.62f}, {0.23f, 0.70f}}, trim);
  p.area({{0.23f, 0.20f}, {0.80f, 0.265f}, {0.66f, 0.42f}, {0.80f, 0.575f}, {0.23f, 0.64f}}, main);
}
void things::talisman(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.28f, 0.05f}, {0.72f, 0.05f}, {0.72f, 0.95f}, {0.28f, 0.95f}}, main);
  p.line({{0.325f, 0.09f}, {0.325f, 0.91f}}, 0.014f, trim.light);
  p.line({{0.675f, 0.09f}, {0.675f, 0.91f}}, 0.014f, trim.light);
  p.disc({0.5f, 0.155f}, 0.050f, trim);
  p.line({{0.39f, 0.25f}, {0.61f, 0.25f}}, 0.050f, trim.light);
  p.line({{0.5f, 0.25f}, {0.41f, 0.37f}, {0.59f, 0.46f}, {0.41f, 0.57f}, {0.59f, 0.67f}, {0.50f, 0.78f}}, 0.062f,
         trim.light, 0.55f);
  p.line({{0.41f, 0.83f}, {0.59f, 0.83f}}, 0.050f, trim.light);
}
void things::book(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.20f, 0.12f}, {0.84f, 0.12f}, {0.84f, 0.93f}, {0.20f, 0.93f}}, white);
  p.area({{0.16f, 0.07f}, {0.80f, 0.07f}, {0.80f, 0.88f}, {0.16f, 0.88f}}, main);
  p.line({{0.25f, 0.07f}, {0.25f, 0.88f}}, 0.018f, white.light);
  for (float y : {0.16f, 0.32f, 0.48f, 0.64f, 0.80f}) p.line({{0.16f, y}, {0.25f, y}}, 0.018f, white.light);
  p.area({{0.56f, 0.14f}, {0.73f, 0.14f}, {0.73f, 0.60f}, {0.56f, 0.60f}}, paper);
  for (float y : {0.23f, 0.35f, 0.47f}) p.line({{0.60f, y}, {0.69f, y + 0.02f}}, 0.050f, trim.light);
}
void things::ticket(Pencil& p, Stuff main, Stuff trim) {
  p.tilt(-14);
  p.area({{0.06f, 0.28f},
          {0.94f, 0.28f},
          {0.94f, 0.43f},
          {0.89f, 0.50f},
          {0.94f, 0.57f},
          {0.94f, 0.72f},
          {0.06f, 0.72f},
          {0.06f, 0.57f},
          {0.11f, 0.50f},
          {0.06f, 0.43f}},
         main);
  for (float y : {0.33f, 0.43f, 0.53f, 0.63f}) p.line({{0.68f, y}, {0.68f, y + 0.04f}}, 0.022f, trim.light);
  p.line({{0.18f, 0.40f}, {0.58f, 0.40f}}, 0.045f, trim.light);
  p.line({{0.18f, 0.52f}, {0.58f, 0.52f}}, 0.030f, trim.light);
  p.line({{0.18f, 0.62f}, {0.46f, 0.62f}}, 0.030f, trim.light);
  p.disc({0.80f, 0.50f}, 0.065f, trim);
  p.tilt(0);
}
void things::scroll(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.22f, 0.14f}, {0.78f, 0.14f}, {0.78f, 0.86f}, {0.22f, 0.86f}}, main);
  for (float y : {0.33f, 0.45f, 0.57f}) p.line({{0.32f, y}, {0.68f, y}}, 0.036f, trim.light);
  p.line({{0.32f, 0.69f}, {0.52f, 0.69f}}, 0.036f, trim.light);
  for (float y : {0.15f, 0.85f}) {
    p.line({{0.15f, y}, {0.85f, y}}, 0.130f, lerp(main.light, main.shade, 0.5f));
    p.line({{0.17f, y - 0.03f}, {0.83f, y - 0.03f}}, 0.035f, white.light);
    p.line({{0.08f, y}, {0.17f, y}}, 0.085f, red.shade);
    p.line({{0.83f, y}, {0.92f, y}}, 0.085f, red.shade);
  }
}
void things::letter(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.06f, 0.22f}, {0.94f, 0.22f}, {0.94f, 0.80f}, {0.06f, 0.80f}}, main);
  p.line({{0.08f, 0.78f}, {0.40f, 0.50f}}, 0.024f, main.shade);
  p.line({{0.92f, 0.78f}, {0.60f, 0.50f}}, 0.024f, main.shade);
  p.area({{0.06f, 0.22f}, {0.94f, 0.22f}, {0.50f, 0.60f}}, {lerp(main.light, white.light, 0.6f), main.light});
  p.line({{0.07f, 0.235f}, {0.50f, 0.60f}}, 0.022f, main.shade);
  p.line({{0.93f, 0.235f}, {0.50f, 0.60f}}, 0.022f, main.shade);
  p.disc({0.5f, 0.56f}, 0.105f, trim);
}
void things::key(Pencil& p, Stuff main, Stuff trim) {
  p.ring({0.30f, 0.32f}, 0.22f, 0.085f, main);
  p.line({{0.44f, 0.46f}, {0.88f, 0.90f}}, 0.090f, main.shade);
  p.line({{0.44f, 0.45f}, {0.87f, 0.88f}}, 0.040f, main.light);
  p.line({{0.74f, 0.76f}, {0.86f, 0.64f}}, 0.080f, main.shade);
  p.line({{0.62f, 0.64f}, {0.72f, 0.54f}}, 0.080f, main.shade);
}
void things::candle(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.50f, 0.86f}, {0.34f, 0.090f}, trim);
  p.area({{0.35f, 0.42f}, {0.65f, 0.42f}, {0.65f, 0.86f}, {0.35f, 0.86f}}, main);
  p.blob({{0.50f, 0.04f}, {0.61f, 0.24f}, {0.50f, 0.38f}, {0.39f, 0.24f}}, orange);
}
void things::bait(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.16f, 0.60f}, {0.32f, 0.30f}, {0.50f, 0.58f}, {0.66f, 0.76f}, {0.84f, 0.36f}}, 0.150f, main.light, 0.5f);
}

void things::stone(Pencil& p, Stuff main, Stuff trim) {  // to strengthen things with: cut, with a seam of light
  p.area(
      {{0.50f, 0.05f}, {0.84f, 0.24f}, {0.90f, 0.62f}, {0.66f, 0.94f}, {0.30f, 0.92f}, {0.09f, 0.60f}, {0.17f, 0.24f}},
      main);
  p.area({{0.50f, 0.05f}, {0.84f, 0.24f}, {0.62f, 0.36f}, {0.36f, 0.34f}, {0.17f, 0.24f}},
         {lerp(main.light, white.light, 0.65f), main.light});
  p.area({{0.62f, 0.36f}, {0.84f, 0.24f}, {0.90f, 0.62f}, {0.66f, 0.94f}, {0.60f, 0.66f}},
         {lerp(main.light, main.shade, 0.6f), main.shade});
  p.area({{0.36f, 0.34f}, {0.62f, 0.36f}, {0.60f, 0.66f}, {0.34f, 0.68f}}, {trim.light, main.light});
  p.line({{0.36f, 0.34f}, {0.62f, 0.36f}, {0.60f, 0.66f}}, 0.012f, softShine);
  p.line({{0.22f, 0.30f}, {0.15f, 0.58f}}, 0.030f, softShine, 0.4f);
}
void things::gem(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.26f, 0.16f}, {0.74f, 0.16f}, {0.94f, 0.40f}, {0.50f, 0.93f}, {0.06f, 0.40f}}, main);
  p.area({{0.26f, 0.16f}, {0.74f, 0.16f}, {0.66f, 0.40f}, {0.34f, 0.40f}},
         {lerp(main.light, white.light, 0.75f), main.light});
  p.area({{0.06f, 0.40f}, {0.34f, 0.40f}, {0.50f, 0.93f}},
         {lerp(main.light, white.light, 0.35f), lerp(main.light, main.shade, 0.5f)});
  p.area({{0.94f, 0.40f}, {0.66f, 0.40f}, {0.50f, 0.93f}}, {lerp(main.light, main.shade, 0.55f), main.shade});
  p.line({{0.30f, 0.21f}, {0.50f, 0.21f}}, 0.030f, shine, 0.5f);
}
void things::orb(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.5f, 0.5f}, 0.40f, main);
  p.disc({0.5f, 0.62f}, {0.29f, 0.22f}, {lerp(main.light, main.shade, 0.4f), lerp(main.light, white.light, 0.25f)});
  p.disc({0.37f, 0.30f}, {0.130f, 0.080f}, {shine, softShine});
}
void things::drop(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.50f, 0.04f},
          {0.64f, 0.30f},
          {0.80f, 0.58f},
          {0.72f, 0.84f},
          {0.50f, 0.94f},
          {0.28f, 0.84f},
          {0.20f, 0.58f},
          {0.36f, 0.30f}},
         main);
  p.line({{0.32f, 0.56f}, {0.31f, 0.70f}, {0.42f, 0.82f}}, 0.060f, shine, 0.3f);
}
void things::ingot(Pencil& p, Stuff main, Stuff trim) {
  const auto bar = [&](Vec2 at) {
    p.area({at + Vec2{0.08f, 0}, at + Vec2{0.44f, 0}, at + Vec2{0.52f, 0.22f}, at + Vec2{0, 0.22f}}, main);
    p.area({at + Vec2{0.08f, 0}, at + Vec2{0.44f, 0}, at + Vec2{0.40f, 0.07f}, at + Vec2{0.12f, 0.07f}},
           {lerp(main.light, white.light, 0.6f), main.light});
  };
  bar({0.24f, 0.22f}), bar({0.02f, 0.54f}), bar({0.46f, 0.54f});
}
void things::cloth(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.16f, 0.20f}, {0.80f, 0.12f}, {0.92f, 0.80f}, {0.28f, 0.90f}}, main);
  p.line({{0.30f, 0.44f}, {0.54f, 0.50f}, {0.82f, 0.38f}}, 0.030f, softShine, 0.3f);
  p.line({{0.32f, 0.62f}, {0.58f, 0.68f}, {0.86f, 0.56f}}, 0.030f, softShine, 0.3f);
  p.disc({0.62f, 0.62f}, 0.075f, trim);
  p.line({{0.10f, 0.24f}, {0.84f, 0.13f}}, 0.190f, main.shade);
  p.line({{0.10f, 0.21f}, {0.84f, 0.10f}}, 0.075f, main.light);
  p.disc({0.11f, 0.24f}, {0.055f, 0.095f}, {trim.light, trim.shade});
}
void things::herb(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.50f, 0.94f}, {0.50f, 0.30f}}, 0.050f, main.shade, 0.6f);
  const auto leaf = [&](Vec2 foot, Vec2 tip, float wide) {
    const Vec2 way = tip - foot, side{-way.y * wide, way.x * wide};
    p.blob({foot, foot + way * 0.5f + side, tip, foot + way * 0.5f - side}, main);
    p.line({foot, foot + way * 0.85f}, 0.014f, main.shade);
  };
  leaf({0.50f, 0.72f}, {0.10f, 0.56f}, 0.24f), leaf({0.50f, 0.72f}, {0.90f, 0.56f}, 0.24f);
  leaf({0.50f, 0.50f}, {0.17f, 0.26f}, 0.24f), leaf({0.50f, 0.50f}, {0.83f, 0.26f}, 0.24f);
  leaf({0.50f, 0.36f}, {0.50f, 0.04f}, 0.28f);
  p.line({{0.38f, 0.86f}, {0.62f, 0.86f}}, 0.070f, trim.light);
}
void things::thread(Pencil& p, Stuff main, Stuff trim) {  // on its spool
  p.line({{0.70f, 0.66f}, {0.90f, 0.74f}, {0.84f, 0.94f}}, 0.035f, main.light, 0.5f);
  for (float y : {0.15f, 0.85f}) p.line({{0.20f, y}, {0.80f, y}}, 0.150f, y < 0.5f ? trim.light : trim.shade);
  p.area({{0.24f, 0.22f}, {0.76f, 0.22f}, {0.76f, 0.78f}, {0.24f, 0.78f}}, main);
  for (float y : {0.33f, 0.44f, 0.55f, 0.66f}) p.line({{0.25f, y + 0.04f}, {0.75f, y - 0.04f}}, 0.024f, main.shade);
}
void things::hide(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.34f, 0.14f},
          {0.50f, 0.06f},
          {0.66f, 0.14f},
          {0.90f, 0.12f},
          {0.84f, 0.32f},
          {0.80f, 0.62f},
          {0.95f, 0.86f},
          {0.70f, 0.82f},
          {0.54f, 0.84f},
          {0.50f, 0.96f},
          {0.46f, 0.84f},
          {0.30f, 0.82f},
          {0.05f, 0.86f},
          {0.20f, 0.62f},
          {0.16f, 0.32f},
          {0.10f, 0.12f}},
         main);
  for (float y : {0.30f, 0.46f, 0.62f}) {
    p.line({{0.21f, y}, {0.32f, y + 0.04f}, {0.40f, y + 0.02f}}, 0.050f, trim.shade, 0.25f);
    p.line({{0.79f, y}, {0.68f, y + 0.04f}, {0.60f, y + 0.02f}}, 0.050f, trim.shade, 0.25f);
  }
}
void things::horn(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.16f, 0.66f},
          {0.40f, 0.86f},
          {0.72f, 0.74f},
          {0.88f, 0.44f},
          {0.86f, 0.08f},
          {0.72f, 0.36f},
          {0.54f, 0.48f},
          {0.32f, 0.46f}},
         main);
  for (float t : {0.0f, 0.13f, 0.26f})
    p.line({{0.34f + t, 0.48f}, {0.42f + t * 1.15f, 0.66f - t * 0.2f}, {0.44f + t * 1.2f, 0.82f - t * 0.3f}}, 0.026f,
           main.shade, 0.4f);
  p.blob({{0.08f, 0.62f}, {0.26f, 0.42f}, {0.38f, 0.50f}, {0.42f, 0.80f}, {0.28f, 0.92f}, {0.10f, 0.82f}}, trim);
}
void things::jadePiece(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.12f, 0.60f}, {0.30f, 0.34f}, {0.52f, 0.46f}, {0.50f, 0.80f}, {0.24f, 0.88f}}, main);
  p.area({{0.46f, 0.10f}, {0.80f, 0.18f}, {0.90f, 0.52f}, {0.60f, 0.60f}, {0.42f, 0.36f}}, main);
  p.area({{0.62f, 0.66f}, {0.84f, 0.62f}, {0.88f, 0.84f}, {0.68f, 0.92f}}, main);
  p.line({{0.50f, 0.17f}, {0.76f, 0.24f}}, 0.040f, shine, 0.3f);
  p.line({{0.20f, 0.58f}, {0.31f, 0.42f}}, 0.040f, shine, 0.3f);
  p.line({{0.67f, 0.71f}, {0.80f, 0.68f}}, 0.030f, shine, 0.3f);
}
void things::charm(Pencil& p, Stuff main, Stuff trim) {  // a lucky pouch
  p.blob(
      {{0.30f, 0.32f}, {0.70f, 0.32f}, {0.88f, 0.58f}, {0.82f, 0.86f}, {0.50f, 0.95f}, {0.18f, 0.86f}, {0.12f, 0.58f}},
      main);
  p.area(
      {{0.24f, 0.10f}, {0.40f, 0.16f}, {0.50f, 0.09f}, {0.60f, 0.16f}, {0.76f, 0.10f}, {0.68f, 0.34f}, {0.32f, 0.34f}},
      main);
  p.line({{0.28f, 0.335f}, {0.72f, 0.335f}}, 0.065f, trim.light);
  p.line({{0.66f, 0.34f}, {0.84f, 0.42f}, {0.86f, 0.58f}}, 0.038f, trim.light, 0.5f);
  for (int i = 0; i < 4; ++i) p.disc(around({0.48f, 0.65f}, 0.090f, 45.0f + float(i) * 90), 0.078f, trim);
}
void things::log(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.16f, 0.70f}, {0.84f, 0.34f}}, 0.34f, main.shade);
  p.line({{0.14f, 0.63f}, {0.80f, 0.28f}}, 0.12f, main.light);
  p.disc({0.18f, 0.69f}, {0.115f, 0.17f}, trim);
  p.ring({0.18f, 0.69f}, 0.075f, 0.022f, main);
}
void things::fish(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.70f, 0.50f}, {0.96f, 0.26f}, {0.92f, 0.50f}, {0.96f, 0.74f}}, main);
  p.blob({{0.05f, 0.52f}, {0.26f, 0.30f}, {0.54f, 0.28f}, {0.80f, 0.50f}, {0.54f, 0.72f}, {0.26f, 0.72f}}, main);
  p.disc({0.22f, 0.46f}, 0.040f, {dark, dark});
  p.line({{0.36f, 0.36f}, {0.42f, 0.50f}, {0.36f, 0.64f}}, 0.028f, main.shade, 0.4f);
}
void things::meat(Pencil& p, Stuff main, Stuff trim) {
  const Pencil::Points slab{{0.08f, 0.58f}, {0.22f, 0.24f}, {0.56f, 0.14f}, {0.88f, 0.30f},
                            {0.92f, 0.62f}, {0.66f, 0.86f}, {0.28f, 0.86f}};
  p.blob(slab, trim);
  p.place(0, 0.78f);
  p.blob(slab, main);
  p.place(0);
  p.line({{0.34f, 0.24f}, {0.46f, 0.42f}, {0.42f, 0.74f}}, 0.075f, trim.light, 0.8f);  // its bone
  p.line({{0.45f, 0.46f}, {0.74f, 0.40f}}, 0.065f, trim.light, 0.4f);
}
void things::bone(Pencil& p, Stuff main, Stuff) {
  for (const Vec2 end : {Vec2{0.14f, 0.68f}, Vec2{0.32f, 0.86f}, Vec2{0.68f, 0.14f}, Vec2{0.86f, 0.32f}})
    p.disc(end, 0.125f, main);
  p.area({{0.18f, 0.70f}, {0.70f, 0.18f}, {0.82f, 0.30f}, {0.30f, 0.82f}}, main);
}
void things::egg(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.50f, 0.05f},
          {0.72f, 0.22f},
          {0.85f, 0.56f},
          {0.74f, 0.86f},
          {0.50f, 0.95f},
          {0.26f, 0.86f},
          {0.15f, 0.56f},
          {0.28f, 0.22f}},
         main);
  for (const Vec2 at : {Vec2{0.40f, 0.36f}, Vec2{0.66f, 0.48f}, Vec2{0.44f, 0.66f}}) p.disc(at, {0.060f, 0.075f}, trim);
}
void things::ore(Pencil& p, Stuff main, Stuff trim) {
  p.area(
      {{0.10f, 0.74f}, {0.20f, 0.36f}, {0.46f, 0.16f}, {0.78f, 0.26f}, {0.92f, 0.62f}, {0.80f, 0.88f}, {0.26f, 0.90f}},
      main);
  p.area({{0.20f, 0.36f}, {0.46f, 0.16f}, {0.56f, 0.46f}, {0.34f, 0.56f}},
         {lerp(main.light, white.light, 0.3f), main.light});
  for (const Vec2 at : {Vec2{0.66f, 0.44f}, Vec2{0.40f, 0.70f}, Vec2{0.72f, 0.72f}}) p.star(at, 0.105f, trim, 4, 0.5f);
}

void things::chest(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.08f, 0.44f}, {0.92f, 0.44f}, {0.88f, 0.90f}, {0.12f, 0.90f}}, main);
  p.blob({{0.08f, 0.44f}, {0.12f, 0.22f}, {0.50f, 0.12f}, {0.88f, 0.22f}, {0.92f, 0.44f}, {0.50f, 0.46f}}, main);
  p.line({{0.07f, 0.455f}, {0.93f, 0.455f}}, 0.070f, trim.light);
  p.line({{0.13f, 0.86f}, {0.87f, 0.86f}}, 0.060f, trim.shade);
  for (float x : {0.22f, 0.78f}) p.line({{x, 0.20f}, {x, 0.88f}}, 0.065f, trim.light);
  p.area({{0.40f, 0.38f}, {0.60f, 0.38f}, {0.60f, 0.60f}, {0.50f, 0.66f}, {0.40f, 0.60f}}, trim);
  p.disc({0.5f, 0.49f}, 0.036f, {dark, dark});
}
void things::bundle(Pencil& p, Stuff main, Stuff trim) {  // things wrapped in a cloth
  p.blob({{0.50f, 0.34f},
          {0.84f, 0.46f},
          {0.93f, 0.72f},
          {0.78f, 0.92f},
          {0.50f, 0.95f},
          {0.22f, 0.92f},
          {0.07f, 0.72f},
          {0.16f, 0.46f}},
         main);
  p.line({{0.50f, 0.36f}, {0.30f, 0.58f}, {0.22f, 0.88f}}, 0.030f, main.shade, 0.3f);
  p.line({{0.50f, 0.36f}, {0.70f, 0.58f}, {0.78f, 0.88f}}, 0.030f, main.shade, 0.3f);
  p.blob({{0.50f, 0.36f}, {0.30f, 0.08f}, {0.14f, 0.20f}, {0.24f, 0.36f}}, trim);
  p.blob({{0.50f, 0.36f}, {0.70f, 0.08f}, {0.86f, 0.20f}, {0.76f, 0.36f}}, trim);
  p.disc({0.5f, 0.37f}, {0.110f, 0.085f}, trim);
}
void things::pouch(Pencil& p, Stuff main, Stuff trim) {
  p.blob(
      {{0.34f, 0.34f}, {0.66f, 0.34f}, {0.90f, 0.64f}, {0.80f, 0.90f}, {0.50f, 0.94f}, {0.20f, 0.90f}, {0.10f, 0.64f}},
      main);
  p.area({{0.26f, 0.08f}, {0.42f, 0.15f}, {0.58f, 0.08f}, {0.74f, 0.13f}, {0.66f, 0.34f}, {0.34f, 0.34f}}, main);
  p.line({{0.31f, 0.345f}, {0.69f, 0.345f}}, 0.065f, trim.light);
  p.disc({0.5f, 0.66f}, 0.175f, gold);
  p.area({{0.44f, 0.60f}, {0.56f, 0.60f}, {0.56f, 0.72f}, {0.44f, 0.72f}}, {main.shade, main.shade});
}
void things::bag(Pencil& p, Stuff main, Stuff trim) {  // a wanderer's pack, with his rolled mat
  p.blob({{0.24f, 0.30f},
          {0.50f, 0.26f},
          {0.76f, 0.30f},
          {0.88f, 0.58f},
          {0.82f, 0.90f},
          {0.50f, 0.95f},
          {0.18f, 0.90f},
          {0.12f, 0.58f}},
         main);
  p.area({{0.28f, 0.66f}, {0.72f, 0.66f}, {0.70f, 0.87f}, {0.30f, 0.87f}},
         {main.light, lerp(main.light, main.shade, 0.7f)});
  p.blob({{0.20f, 0.30f}, {0.50f, 0.25f}, {0.80f, 0.30f}, {0.86f, 0.52f}, {0.50f, 0.63f}, {0.14f, 0.52f}},
         {lerp(main.light, white.light, 0.28f), main.light});
  for (float x : {0.32f, 0.68f}) p.line({{x, 0.26f}, {x, 0.70f}}, 0.060f, trim.shade);
  for (float x : {0.32f, 0.68f}) p.disc({x, 0.62f}, 0.048f, trim);
  p.line({{0.13f, 0.21f}, {0.87f, 0.21f}}, 0.210f, indigo.shade);
  p.line({{0.13f, 0.18f}, {0.87f, 0.18f}}, 0.105f, indigo.light);
  p.disc({0.13f, 0.21f}, {0.055f, 0.105f}, paper);
  for (float x : {0.32f, 0.68f}) p.line({{x, 0.105f}, {x, 0.315f}}, 0.050f, trim.light);
}
void things::gift(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.14f, 0.46f}, {0.86f, 0.46f}, {0.86f, 0.93f}, {0.14f, 0.93f}}, main);
  p.area({{0.08f, 0.30f}, {0.92f, 0.30f}, {0.92f, 0.48f}, {0.08f, 0.48f}},
         {lerp(main.light, white.light, 0.2f), main.light});
  p.area({{0.43f, 0.30f}, {0.57f, 0.30f}, {0.57f, 0.93f}, {0.43f, 0.93f}}, trim);
  p.line({{0.50f, 0.29f}, {0.26f, 0.24f}, {0.28f, 0.08f}, {0.50f, 0.28f}}, 0.075f, trim.light, 0.7f);
  p.line({{0.50f, 0.29f}, {0.74f, 0.24f}, {0.72f, 0.08f}, {0.50f, 0.28f}}, 0.075f, trim.light, 0.7f);
}
void things::riceCake(Pencil& p, Stuff main, Stuff trim) {
  const auto cake = [&](Vec2 at) {
    p.area({at + Vec2{0.06f, 0}, at + Vec2{0.40f, -0.06f}, at + Vec2{0.46f, 0.08f}, at + Vec2{0.10f, 0.16f}},
           {lerp(main.light, white.light, 0.35f), main.light});
    p.area({at + Vec2{0.10f, 0.16f}, at + Vec2{0.46f, 0.08f}, at + Vec2{0.46f, 0.25f}, at + Vec2{0.10f, 0.35f}},
           {main.light, main.shade});
    p.area({at + Vec2{0.06f, 0}, at + Vec2{0.10f, 0.16f}, at + Vec2{0.10f, 0.35f}, at + Vec2{0.04f, 0.18f}},
           {main.shade, main.shade});
  };
  p.disc({0.5f, 0.80f}, {0.46f, 0.135f}, trim);
  p.disc({0.5f, 0.775f}, {0.38f, 0.095f}, {lerp(trim.light, white.light, 0.4f), trim.light});
  cake({0.28f, 0.20f}), cake({0.08f, 0.46f}), cake({0.44f, 0.46f});
}
void things::soup(Pencil& p, Stuff main, Stuff trim) {
  things::bowl(p, main, trim);
  for (const Vec2 at : {Vec2{0.36f, 0.465f}, Vec2{0.50f, 0.49f}, Vec2{0.62f, 0.46f}})
    p.disc(at, {0.070f, 0.032f}, white);
  for (const Vec2 at : {Vec2{0.43f, 0.45f}, Vec2{0.57f, 0.475f}, Vec2{0.70f, 0.485f}})
    p.disc(at, {0.030f, 0.016f}, green);
}
void things::pot(Pencil& p, Stuff main, Stuff trim) {
  p.blob(
      {{0.10f, 0.46f}, {0.50f, 0.42f}, {0.90f, 0.46f}, {0.86f, 0.78f}, {0.66f, 0.92f}, {0.34f, 0.92f}, {0.14f, 0.78f}},
      main);
  p.disc({0.5f, 0.44f}, {0.45f, 0.085f}, trim);
  p.blob({{0.12f, 0.42f}, {0.26f, 0.26f}, {0.50f, 0.22f}, {0.74f, 0.26f}, {0.88f, 0.42f}, {0.50f, 0.45f}},
         mixed(main, grey, 0.3f));
  p.disc({0.5f, 0.20f}, 0.060f, trim);
  for (float x : {0.30f, 0.70f}) p.line({{x, 0.17f}, {x + 0.05f, 0.10f}, {x, 0.03f}}, 0.040f, softShine, 0.2f);
}
void things::goblinJar(Pencil& p, Stuff main, Stuff trim) {  // earthenware with a face
  const Stuff mouth{{0.30f, 0.07f, 0.09f}, {0.12f, 0.03f, 0.05f}};
  for (float side : {-1.0f, 1.0f}) p.disc({0.5f + side * 0.40f, 0.50f}, {0.075f, 0.095f}, main);
  p.blob({{0.28f, 0.28f},
          {0.72f, 0.28f},
          {0.92f, 0.48f},
          {0.88f, 0.74f},
          {0.68f, 0.95f},
          {0.32f, 0.95f},
          {0.12f, 0.74f},
          {0.08f, 0.48f}},
         main);
  p.disc({0.5f, 0.27f}, {0.27f, 0.060f}, {main.shade, dark});
  p.line({{0.15f, 0.42f}, {0.50f, 0.37f}, {0.85f, 0.42f}}, 0.022f, trim.shade, 0.6f);
  for (float side : {-1.0f, 1.0f}) {
    const float x = 0.5f + side * 0.165f;
    p.disc({x, 0.535f}, 0.088f, white);
    p.disc({x - side * 0.022f, 0.548f}, 0.042f, ink);
    p.line({{x - side * 0.11f, 0.455f}, {x + side * 0.02f, 0.432f}, {x + side * 0.12f, 0.455f}}, 0.040f, main.shade,
           0.4f);
  }
  p.blob({{0.27f, 0.70f}, {0.50f, 0.67f}, {0.73f, 0.70f}, {0.65f, 0.82f}, {0.50f, 0.86f}, {0.35f, 0.82f}}, mouth);
  for (float side : {-1.0f, 1.0f})
    p.area({{0.5f + side * 0.17f, 0.695f}, {0.5f + side * 0.09f, 0.690f}, {0.5f + side * 0.135f, 0.775f}}, white);
  p.line({{0.17f, 0.56f}, {0.17f, 0.70f}, {0.25f, 0.83f}}, 0.035f, softShine, 0.2f);
}
void things::goblinJarLid(Pencil& p, Stuff main, Stuff trim) {  // over the same square
  for (float side : {-1.0f, 1.0f})
    p.blob({{0.5f + side * 0.13f, 0.15f}, {0.5f + side * 0.24f, 0.16f}, {0.5f + side * 0.27f, 0.02f}}, trim);
  p.blob({{0.20f, 0.25f}, {0.30f, 0.16f}, {0.50f, 0.13f}, {0.70f, 0.16f}, {0.80f, 0.25f}, {0.50f, 0.31f}}, main);
  p.disc({0.5f, 0.125f}, {0.060f, 0.045f}, main);
  p.line({{0.30f, 0.20f}, {0.42f, 0.165f}}, 0.028f, softShine, 0.3f);
}

void things::coin(Pencil& p, Stuff main, Stuff trim) {  // round with a square hole
  p.disc({0.5f, 0.5f}, 0.43f, {main.shade, main.shade});
  p.disc({0.5f, 0.48f}, 0.42f, main);
  p.ring({0.5f, 0.48f}, 0.345f, 0.028f, {main.shade, main.shade});
  p.area({{0.37f, 0.35f}, {0.63f, 0.35f}, {0.63f, 0.61f}, {0.37f, 0.61f}}, {main.shade, lerp(main.shade, dark, 0.4f)});
  p.area({{0.41f, 0.39f}, {0.59f, 0.39f}, {0.59f, 0.57f}, {0.41f, 0.57f}}, {dark, dark});
  for (const Vec2 at : {Vec2{0.5f, 0.245f}, Vec2{0.5f, 0.715f}})
    p.line({at - Vec2{0.050f, 0}, at + Vec2{0.050f, 0}}, 0.050f, main.shade);
  for (const Vec2 at : {Vec2{0.265f, 0.48f}, Vec2{0.735f, 0.48f}})
    p.line({at - Vec2{0, 0.050f}, at + Vec2{0, 0.050f}}, 0.050f, main.shade);
  p.line({{0.16f, 0.36f}, {0.27f, 0.19f}, {0.44f, 0.105f}}, 0.035f, shine, 0.2f);
}
void things::silver(Pencil& p, Stuff main, Stuff trim) {  // an ingot like a boat
  p.blob({{0.04f, 0.34f},
          {0.20f, 0.36f},
          {0.50f, 0.46f},
          {0.80f, 0.36f},
          {0.96f, 0.34f},
          {0.88f, 0.68f},
          {0.68f, 0.84f},
          {0.32f, 0.84f},
          {0.12f, 0.68f}},
         main);
  p.disc({0.5f, 0.47f}, {0.30f, 0.130f}, {lerp(main.light, white.light, 0.5f), main.shade});
  p.disc({0.5f, 0.415f}, {0.215f, 0.155f}, {lerp(main.light, white.light, 0.6f), main.light});
  p.line({{0.14f, 0.52f}, {0.20f, 0.66f}, {0.34f, 0.76f}}, 0.040f, shine, 0.3f);
}
void things::goldCoins(Pencil& p, Stuff main, Stuff trim) {
  const auto pile = [&](Vec2 at, int high) {
    for (int i = 0; i < high; ++i) {
      const Vec2 c = at - Vec2{0, float(i) * 0.095f};
      p.disc(c + Vec2{0, 0.045f}, {0.225f, 0.095f}, {main.shade, lerp(main.shade, dark, 0.25f)});
      p.disc(c, {0.225f, 0.095f}, main);
    }
    p.disc(at - Vec2{0, float(high - 1) * 0.095f}, {0.145f, 0.055f}, {lerp(main.light, main.shade, 0.4f), main.light});
  };
  pile({0.66f, 0.66f}, 5), pile({0.30f, 0.74f}, 3), pile({0.60f, 0.84f}, 1);
}
void things::won(Pencil& p, Stuff main, Stuff trim) {  // money from outside the game
  p.disc({0.5f, 0.5f}, 0.42f, trim);
  p.ring({0.5f, 0.5f}, 0.36f, 0.030f, main);
  p.line({{0.26f, 0.32f}, {0.38f, 0.68f}, {0.50f, 0.36f}, {0.62f, 0.68f}, {0.74f, 0.32f}}, 0.075f, main.light);
  p.line({{0.24f, 0.50f}, {0.76f, 0.50f}}, 0.050f, main.light);
}
void things::medal(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.28f, 0.04f}, {0.46f, 0.04f}, {0.58f, 0.42f}, {0.42f, 0.46f}}, trim);
  p.area({{0.72f, 0.04f}, {0.54f, 0.04f}, {0.42f, 0.42f}, {0.58f, 0.46f}}, {trim.light, trim.light});
  p.disc({0.5f, 0.65f}, 0.295f, main);
  p.ring({0.5f, 0.65f}, 0.245f, 0.024f, {main.shade, main.shade});
  p.star({0.5f, 0.655f}, 0.175f, {white.light, main.light});
}
void things::horseTablet(Pencil& p, Stuff main, Stuff trim) {  // a courier's medal that grants horses
  p.ring({0.5f, 0.14f}, 0.095f, 0.040f, trim);
  p.disc({0.5f, 0.57f}, 0.385f, main);
  p.ring({0.5f, 0.57f}, 0.345f, 0.024f, trim);
  const Color far = lerp(trim.shade, main.shade, 0.35f);  // a horse at a gallop
  p.line({{0.46f, 0.61f}, {0.44f, 0.71f}, {0.35f, 0.78f}}, 0.060f, far, 0.45f);
  p.line({{0.69f, 0.58f}, {0.77f, 0.65f}, {0.75f, 0.74f}}, 0.060f, far, 0.45f);
  p.line({{0.37f, 0.34f}, {0.45f, 0.42f}, {0.51f, 0.51f}}, 0.075f, far, 0.3f);
  p.line({{0.70f, 0.53f}, {0.78f, 0.50f}, {0.80f, 0.60f}}, 0.060f, far, 0.2f);
  p.line({{0.41f, 0.60f}, {0.32f, 0.65f}, {0.27f, 0.74f}}, 0.062f, trim.shade, 0.45f);
  p.line({{0.67f, 0.60f}, {0.70f, 0.70f}, {0.63f, 0.79f}}, 0.062f, trim.shade, 0.45f);
  p.blob({{0.215f, 0.515f},
          {0.245f, 0.455f},
          {0.345f, 0.345f},
          {0.385f, 0.355f},
          {0.455f, 0.485f},
          {0.600f, 0.500f},
          {0.715f, 0.495f},
          {0.745f, 0.580f},
          {0.700f, 0.650f},
          {0.560f, 0.620f},
          {0.420f, 0.655f},
          {0.360f, 0.560f},
          {0.330f, 0.470f},
          {0.255f, 0.545f}},
         trim);
}
void things::blossom(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 5; ++i) {
    const float turn = float(i) * 72 - 90;
    p.blob({around({0.5f, 0.5f}, 0.06f, turn), around({0.5f, 0.5f}, 0.32f, turn - 33),
            around({0.5f, 0.5f}, 0.45f, turn - 14), around({0.5f, 0.5f}, 0.40f, turn),
            around({0.5f, 0.5f}, 0.45f, turn + 14), around({0.5f, 0.5f}, 0.32f, turn + 33)},
           main);
  }
  for (int i = 0; i < 5; ++i)
    p.line({{0.5f, 0.5f}, around({0.5f, 0.5f}, 0.20f, float(i) * 72 - 54)}, 0.020f, trim.light);
  p.disc({0.5f, 0.5f}, 0.085f, trim);
}
void things::leaf(Pencil& p, Stuff main, Stuff trim) {  // of a maple
  Pencil::Points outline;
  const float tips[] = {0.36f, 0.42f, 0.46f, 0.42f, 0.36f};
  for (int i = 0; i < 5; ++i) {
    const float turn = -90.0f + float(i - 2) * 55;
    outline.push_back(around({0.5f, 0.56f}, 0.18f, turn - 27));
    outline.push_back(around({0.5f, 0.56f}, tips[i] * 0.72f, turn - 13));
    outline.push_back(around({0.5f, 0.56f}, tips[i] + 0.04f, turn));
    outline.push_back(around({0.5f, 0.56f}, tips[i] * 0.72f, turn + 13));
  }
  outline.push_back(around({0.5f, 0.56f}, 0.18f, 47));
  outline.push_back({0.5f, 0.70f});
  p.area(outline, main);
  for (int i = 0; i < 5; ++i)
    p.line({{0.5f, 0.64f}, around({0.5f, 0.56f}, 0.32f, -90.0f + float(i - 2) * 55)}, 0.018f, main.shade, 0.6f);
  p.line({{0.5f, 0.64f}, {0.52f, 0.95f}}, 0.036f, trim.shade);
}
void things::camellia(Pencil& p, Stuff main, Stuff trim) {
  for (float side : {-1.0f, 1.0f})
    p.blob({{0.5f, 0.62f}, {0.5f + side * 0.28f, 0.60f}, {0.5f + side * 0.46f, 0.84f}, {0.5f + side * 0.18f, 0.86f}},
           green);
  for (int i = 0; i < 6; ++i) p.disc(around({0.5f, 0.44f}, 0.20f, float(i) * 60), 0.185f, main);
  for (int i = 0; i < 6; ++i)
    p.line({around({0.5f, 0.44f}, 0.12f, float(i) * 60 + 30), around({0.5f, 0.44f}, 0.30f, float(i) * 60 + 30)}, 0.022f,
           main.shade, 0.4f);
  p.disc({0.5f, 0.44f}, 0.115f, trim);
}
