// Forces, places, people and signs.
#include <cmath>

#include "sandbox/art/Things.h"

using namespace stuffs;

namespace {
constexpr Color shine{1, 1, 1, 0.75f}, softShine{1, 1, 1, 0.4f}, dark{0.08f, 0.06f, 0.09f, 1};
Vec2 around(Vec2 middle, float radius, float degrees) {
  return middle + Vec2{std::cos(degrees * degreesToRadians), std::sin(degrees * degreesToRadians)} * radius;
}
}  // namespace

void things::heart(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.50f, 0.26f},
          {0.66f, 0.11f},
          {0.86f, 0.15f},
          {0.94f, 0.36f},
          {0.80f, 0.62f},
          {0.50f, 0.92f},
          {0.20f, 0.62f},
          {0.06f, 0.36f},
          {0.14f, 0.15f},
          {0.34f, 0.11f}},
         main);
  p.line({{0.17f, 0.40f}, {0.20f, 0.25f}, {0.33f, 0.21f}}, 0.060f, shine, 0.3f);
}
void things::flame(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.54f, 0.04f},
          {0.58f, 0.24f},
          {0.80f, 0.40f},
          {0.86f, 0.68f},
          {0.70f, 0.90f},
          {0.50f, 0.95f},
          {0.28f, 0.90f},
          {0.14f, 0.68f},
          {0.20f, 0.44f},
          {0.30f, 0.34f},
          {0.36f, 0.48f},
          {0.44f, 0.28f}},
         main);
  p.blob(
      {{0.52f, 0.46f}, {0.66f, 0.62f}, {0.66f, 0.82f}, {0.50f, 0.90f}, {0.34f, 0.82f}, {0.34f, 0.66f}, {0.44f, 0.62f}},
      trim);
}
void things::bolt(Pencil& p, Stuff main, Stuff trim) {
  p.area(
      {{0.62f, 0.04f}, {0.18f, 0.54f}, {0.44f, 0.54f}, {0.32f, 0.96f}, {0.82f, 0.40f}, {0.54f, 0.40f}, {0.76f, 0.04f}},
      main);
  p.line({{0.60f, 0.11f}, {0.30f, 0.46f}}, 0.030f, shine);
}
void things::snow(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 6; ++i) {
    const float turn = float(i) * 60 - 90;
    p.line({{0.5f, 0.5f}, around({0.5f, 0.5f}, 0.44f, turn)}, 0.085f, main.light);
    const Vec2 fork = around({0.5f, 0.5f}, 0.25f, turn);
    p.line({fork, around(fork, 0.16f, turn + 50)}, 0.065f, main.light);
    p.line({fork, around(fork, 0.16f, turn - 50)}, 0.065f, main.light);
  }
  p.disc({0.5f, 0.5f}, 0.085f, trim);
}
void things::wind(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.06f, 0.36f}, {0.40f, 0.38f}, {0.66f, 0.36f}, {0.76f, 0.22f}, {0.64f, 0.11f}, {0.54f, 0.20f}}, 0.095f,
         main.light, 0.5f);
  p.line({{0.10f, 0.55f}, {0.50f, 0.56f}, {0.82f, 0.54f}, {0.94f, 0.66f}, {0.84f, 0.80f}, {0.72f, 0.72f}}, 0.095f,
         main.light, 0.5f);
  p.line({{0.16f, 0.74f}, {0.40f, 0.74f}, {0.54f, 0.82f}, {0.46f, 0.93f}}, 0.085f, main.shade, 0.5f);
}
void things::star(Pencil& p, Stuff main, Stuff trim) {
  p.star({0.5f, 0.53f}, 0.46f, main, 5, 0.46f);
  p.star({0.5f, 0.53f}, 0.24f, {shine, softShine}, 5, 0.46f);
}
void things::skull(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.50f, 0.07f},
          {0.80f, 0.17f},
          {0.91f, 0.44f},
          {0.78f, 0.66f},
          {0.68f, 0.74f},
          {0.32f, 0.74f},
          {0.22f, 0.66f},
          {0.09f, 0.44f},
          {0.20f, 0.17f}},
         main);
  p.area({{0.31f, 0.68f}, {0.69f, 0.68f}, {0.66f, 0.92f}, {0.34f, 0.92f}}, main);
  p.disc({0.33f, 0.46f}, {0.120f, 0.125f}, {dark, dark});
  p.disc({0.67f, 0.46f}, {0.120f, 0.125f}, {dark, dark});
  p.area({{0.50f, 0.56f}, {0.56f, 0.68f}, {0.44f, 0.68f}}, {dark, dark});
  for (float x : {0.43f, 0.50f, 0.57f}) p.line({{x, 0.78f}, {x, 0.92f}}, 0.022f, dark);
}
void things::eye(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.04f, 0.50f},
          {0.26f, 0.28f},
          {0.50f, 0.21f},
          {0.74f, 0.28f},
          {0.96f, 0.50f},
          {0.74f, 0.71f},
          {0.50f, 0.78f},
          {0.26f, 0.71f}},
         white);
  p.disc({0.5f, 0.49f}, 0.205f, main);
  p.disc({0.5f, 0.49f}, 0.095f, {dark, dark});
  p.disc({0.43f, 0.42f}, 0.045f, {white.light, white.light});
}
void things::spiral(Pencil& p, Stuff main, Stuff trim) {
  Pencil::Points way;
  for (int i = 0; i <= 18; ++i) way.push_back(around({0.5f, 0.5f}, 0.04f + float(i) * 0.021f, float(i) * 45));
  p.line(way, 0.090f, main.light, 0.7f);
  p.star({0.82f, 0.18f}, 0.14f, trim, 4, 0.4f);
  p.star({0.16f, 0.82f}, 0.12f, trim, 4, 0.4f);
}
void things::sleep(Pencil& p, Stuff main, Stuff trim) {
  const auto letter = [&](Vec2 at, float size) {
    p.line({at, at + Vec2{size, 0}}, size * 0.24f, main.light);
    p.line({at + Vec2{size * 0.94f, 0}, at + Vec2{size * 0.06f, size}}, size * 0.24f, main.light);
    p.line({at + Vec2{0, size}, at + Vec2{size, size}}, size * 0.24f, main.light);
  };
  letter({0.10f, 0.46f}, 0.42f), letter({0.58f, 0.12f}, 0.30f);
}
void things::chain(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 3; ++i)
    p.ring({0.24f + float(i) * 0.26f, 0.24f + float(i) * 0.26f}, 0.20f, 0.075f, i == 1 ? trim : main);
}
void things::poison(Pencil& p, Stuff main, Stuff trim) {
  things::drop(p, main, trim);
  p.disc({0.42f, 0.58f}, 0.060f, {dark, dark});
  p.disc({0.60f, 0.58f}, 0.060f, {dark, dark});
  p.line({{0.39f, 0.75f}, {0.63f, 0.75f}}, 0.045f, dark);
}
void things::cross(Pencil& p, Stuff main, Stuff trim) {  // healing
  p.area({{0.36f, 0.08f},
          {0.64f, 0.08f},
          {0.64f, 0.36f},
          {0.92f, 0.36f},
          {0.92f, 0.64f},
          {0.64f, 0.64f},
          {0.64f, 0.92f},
          {0.36f, 0.92f},
          {0.36f, 0.64f},
          {0.08f, 0.64f},
          {0.08f, 0.36f},
          {0.36f, 0.36f}},
         main);
}
void things::up(Pencil& p, Stuff main, Stuff trim) {
  p.area(
      {{0.50f, 0.08f}, {0.92f, 0.54f}, {0.66f, 0.54f}, {0.66f, 0.92f}, {0.34f, 0.92f}, {0.34f, 0.54f}, {0.08f, 0.54f}},
      main);
}
void things::down(Pencil& p, Stuff main, Stuff trim) {
  p.area(
      {{0.50f, 0.92f}, {0.92f, 0.46f}, {0.66f, 0.46f}, {0.66f, 0.08f}, {0.34f, 0.08f}, {0.34f, 0.46f}, {0.08f, 0.46f}},
      main);
}
void things::hourglass(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.24f, 0.14f}, {0.76f, 0.14f}, {0.54f, 0.50f}, {0.76f, 0.86f}, {0.24f, 0.86f}, {0.46f, 0.50f}},
         {{0.86f, 0.93f, 0.96f}, {0.66f, 0.78f, 0.84f}});
  p.area({{0.35f, 0.30f}, {0.65f, 0.30f}, {0.50f, 0.52f}}, main);
  p.area({{0.28f, 0.84f}, {0.50f, 0.62f}, {0.72f, 0.84f}}, main);
  for (float y : {0.12f, 0.88f}) p.line({{0.17f, y}, {0.83f, y}}, 0.105f, trim.shade);
  for (float y : {0.10f, 0.86f}) p.line({{0.17f, y}, {0.83f, y}}, 0.045f, trim.light);
}
void things::slash(Pencil& p, Stuff main, Stuff trim) {  // the trace of a blade
  p.blob({{0.94f, 0.08f}, {0.78f, 0.46f}, {0.44f, 0.78f}, {0.05f, 0.93f}, {0.36f, 0.60f}, {0.60f, 0.34f}}, main);
  p.line({{0.88f, 0.16f}, {0.66f, 0.48f}, {0.36f, 0.74f}, {0.12f, 0.88f}}, 0.060f, white.light, 0.1f);
  p.line({{0.26f, 0.10f}, {0.18f, 0.30f}, {0.06f, 0.44f}}, 0.050f, trim.light, 0.1f);
  p.line({{0.92f, 0.60f}, {0.78f, 0.78f}, {0.60f, 0.92f}}, 0.050f, trim.light, 0.1f);
}
void things::fist(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 4; ++i) {
    const float x = 0.205f + float(i) * 0.172f;
    p.blob({{x - 0.078f, 0.24f}, {x, 0.17f}, {x + 0.078f, 0.24f}, {x + 0.072f, 0.52f}, {x - 0.072f, 0.52f}}, main);
    if (i) p.line({{x - 0.086f, 0.26f}, {x - 0.086f, 0.50f}}, 0.020f, main.shade);
  }
  p.blob({{0.13f, 0.46f}, {0.80f, 0.44f}, {0.88f, 0.58f}, {0.76f, 0.84f}, {0.36f, 0.86f}, {0.16f, 0.70f}}, main);
  p.blob({{0.14f, 0.50f}, {0.42f, 0.48f}, {0.60f, 0.56f}, {0.54f, 0.68f}, {0.30f, 0.64f}, {0.16f, 0.62f}},
         {lerp(main.light, white.light, 0.2f), main.shade});
  p.area({{0.34f, 0.82f}, {0.78f, 0.80f}, {0.80f, 0.95f}, {0.34f, 0.96f}}, trim);
}
void things::boot(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.36f, 0.08f}, {0.68f, 0.08f}, {0.66f, 0.48f}, {0.90f, 0.62f}, {0.94f, 0.80f}, {0.34f, 0.80f}}, main);
  p.area({{0.33f, 0.78f}, {0.95f, 0.78f}, {0.95f, 0.90f}, {0.33f, 0.90f}}, trim);
  p.area({{0.33f, 0.06f}, {0.71f, 0.06f}, {0.70f, 0.20f}, {0.34f, 0.20f}}, trim);
  for (float y : {0.36f, 0.52f, 0.68f})
    p.line({{0.05f + (y - 0.36f) * 0.2f, y}, {0.27f, y}}, 0.055f, white.light, 0.5f);
}
void things::burst(Pencil& p, Stuff main, Stuff trim) {
  p.star({0.5f, 0.5f}, 0.48f, main, 9, 0.54f);
  p.star({0.5f, 0.5f}, 0.30f, trim, 9, 0.54f);
  p.disc({0.5f, 0.5f}, 0.095f, {white.light, white.light});
}
void things::halo(Pencil& p, Stuff main, Stuff trim) {  // strength that spreads
  p.ring({0.5f, 0.5f}, 0.46f, 0.060f, main);
  p.ring({0.5f, 0.5f}, 0.33f, 0.050f, main);
  p.star({0.5f, 0.5f}, 0.23f, trim, 4, 0.45f);
}
void things::target(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.5f, 0.5f}, 0.44f, main);
  p.disc({0.5f, 0.5f}, 0.32f, white);
  p.disc({0.5f, 0.5f}, 0.20f, main);
  p.disc({0.5f, 0.5f}, 0.075f, {white.light, white.light});
}
void things::mask(Pencil& p, Stuff main, Stuff trim) {  // of the mask dance
  p.blob({{0.50f, 0.06f},
          {0.80f, 0.12f},
          {0.89f, 0.40f},
          {0.80f, 0.72f},
          {0.50f, 0.95f},
          {0.20f, 0.72f},
          {0.11f, 0.40f},
          {0.20f, 0.12f}},
         main);
  for (float side : {-1.0f, 1.0f}) {
    p.line({{0.5f + side * 0.30f, 0.30f}, {0.5f + side * 0.20f, 0.23f}, {0.5f + side * 0.07f, 0.31f}}, 0.060f, dark,
           0.4f);
    p.line({{0.5f + side * 0.29f, 0.43f}, {0.5f + side * 0.19f, 0.385f}, {0.5f + side * 0.09f, 0.43f}}, 0.062f, dark,
           0.3f);
    p.disc({0.5f + side * 0.24f, 0.60f}, 0.062f, trim);
  }
  p.disc({0.5f, 0.17f}, 0.045f, trim);
  p.blob({{0.50f, 0.38f}, {0.58f, 0.56f}, {0.50f, 0.61f}, {0.42f, 0.56f}},
         {lerp(main.light, white.light, 0.2f), main.shade});
  p.blob({{0.32f, 0.68f}, {0.50f, 0.73f}, {0.68f, 0.68f}, {0.58f, 0.82f}, {0.42f, 0.82f}}, {dark, trim.shade});
}
void things::paw(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.50f, 0.44f},
          {0.68f, 0.54f},
          {0.82f, 0.76f},
          {0.68f, 0.92f},
          {0.50f, 0.86f},
          {0.32f, 0.92f},
          {0.18f, 0.76f},
          {0.32f, 0.54f}},
         main);
  for (const Vec2 at : {Vec2{0.15f, 0.46f}, Vec2{0.36f, 0.23f}, Vec2{0.64f, 0.23f}, Vec2{0.85f, 0.46f}}) {
    p.disc(at, {0.098f, 0.128f}, main);
    p.line({at - Vec2{0, 0.10f}, at - Vec2{0, 0.19f}}, 0.050f, trim.light, 0.4f);
  }
}
void things::bell(Pencil& p, Stuff main, Stuff trim) {
  p.ring({0.5f, 0.14f}, 0.095f, 0.042f, trim);
  p.blob({{0.50f, 0.17f},
          {0.70f, 0.24f},
          {0.78f, 0.56f},
          {0.84f, 0.82f},
          {0.50f, 0.86f},
          {0.16f, 0.82f},
          {0.22f, 0.56f},
          {0.30f, 0.24f}},
         main);
  p.line({{0.19f, 0.76f}, {0.50f, 0.80f}, {0.81f, 0.76f}}, 0.055f, trim.light);
  p.line({{0.28f, 0.40f}, {0.50f, 0.43f}, {0.72f, 0.40f}}, 0.040f, trim.light);
  p.disc({0.5f, 0.60f}, 0.075f, trim);
}
void things::drum(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.5f, 0.52f}, 0.42f, main);
  p.disc({0.5f, 0.52f}, 0.32f, paper);
  for (int i = 0; i < 14; ++i) p.disc(around({0.5f, 0.52f}, 0.37f, float(i) * 25.7f), 0.026f, gold);
  p.disc({0.5f, 0.52f}, 0.155f, red);
  p.blob({{0.345f, 0.520f},
          {0.421f, 0.575f},
          {0.500f, 0.520f},
          {0.579f, 0.465f},
          {0.655f, 0.520f},
          {0.611f, 0.631f},
          {0.500f, 0.675f},
          {0.389f, 0.631f}},
         blue);
}
void things::club(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.08f, 0.86f},
          {0.14f, 0.93f},
          {0.40f, 0.72f},
          {0.74f, 0.54f},
          {0.93f, 0.34f},
          {0.90f, 0.12f},
          {0.68f, 0.09f},
          {0.48f, 0.28f},
          {0.30f, 0.62f}},
         main);
  for (const Vec2 at : {Vec2{0.80f, 0.21f}, Vec2{0.62f, 0.26f}, Vec2{0.77f, 0.40f}, Vec2{0.58f, 0.46f}})
    p.disc(at, 0.042f, trim);
}
void things::pulse(Pencil& p, Stuff main, Stuff trim) {  // the ways of the inner force
  p.disc({0.5f, 0.17f}, 0.125f, main);
  p.blob({{0.36f, 0.32f},
          {0.64f, 0.32f},
          {0.72f, 0.56f},
          {0.94f, 0.82f},
          {0.76f, 0.93f},
          {0.24f, 0.93f},
          {0.06f, 0.82f},
          {0.28f, 0.56f}},
         main);
  p.line({{0.5f, 0.20f}, {0.5f, 0.80f}}, 0.035f, trim.light);
  p.line({{0.24f, 0.82f}, {0.5f, 0.58f}, {0.76f, 0.82f}}, 0.035f, trim.light);
  for (const Vec2 at :
       {Vec2{0.5f, 0.18f}, Vec2{0.5f, 0.40f}, Vec2{0.5f, 0.60f}, Vec2{0.24f, 0.82f}, Vec2{0.76f, 0.82f}})
    p.disc(at, 0.055f, {white.light, trim.light});
}

void things::gate(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.12f, 0.50f}, {0.88f, 0.50f}, {0.93f, 0.93f}, {0.07f, 0.93f}}, main);
  p.blob({{0.36f, 0.94f}, {0.37f, 0.72f}, {0.50f, 0.62f}, {0.63f, 0.72f}, {0.64f, 0.94f}}, {dark, dark});
  p.area({{0.24f, 0.36f}, {0.76f, 0.36f}, {0.76f, 0.52f}, {0.24f, 0.52f}}, red);
  p.area({{0.28f, 0.10f},
          {0.72f, 0.10f},
          {0.80f, 0.24f},
          {0.97f, 0.36f},
          {0.92f, 0.42f},
          {0.08f, 0.42f},
          {0.03f, 0.36f},
          {0.20f, 0.24f}},
         trim);
  p.line({{0.27f, 0.115f}, {0.73f, 0.115f}}, 0.060f, white.light);
}
void things::house(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.18f, 0.44f}, {0.82f, 0.44f}, {0.82f, 0.90f}, {0.18f, 0.90f}}, main);
  p.area({{0.41f, 0.58f}, {0.59f, 0.58f}, {0.59f, 0.90f}, {0.41f, 0.90f}}, wood);
  p.area({{0.30f, 0.10f}, {0.70f, 0.10f}, {0.84f, 0.34f}, {0.97f, 0.46f}, {0.03f, 0.46f}, {0.16f, 0.34f}}, trim);
}
void things::mountain(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.04f, 0.88f}, {0.34f, 0.30f}, {0.50f, 0.56f}, {0.60f, 0.88f}}, main);
  p.area({{0.30f, 0.88f}, {0.64f, 0.12f}, {0.96f, 0.88f}}, main);
  p.area({{0.64f, 0.12f}, {0.76f, 0.40f}, {0.66f, 0.34f}, {0.60f, 0.42f}, {0.52f, 0.39f}}, white);
}
void things::cave(Pencil& p, Stuff main, Stuff trim) {
  p.blob(
      {{0.05f, 0.90f}, {0.12f, 0.44f}, {0.36f, 0.12f}, {0.64f, 0.10f}, {0.88f, 0.42f}, {0.95f, 0.90f}, {0.50f, 0.93f}},
      main);
  p.blob({{0.26f, 0.92f}, {0.30f, 0.58f}, {0.50f, 0.40f}, {0.70f, 0.58f}, {0.74f, 0.92f}, {0.50f, 0.93f}},
         {dark, dark});
  p.disc({0.42f, 0.66f}, 0.036f, trim);
  p.disc({0.58f, 0.66f}, 0.036f, trim);
}
void things::person(Pencil& p, Stuff main, Stuff trim) {
  p.blob(
      {{0.10f, 0.94f}, {0.18f, 0.68f}, {0.38f, 0.54f}, {0.62f, 0.54f}, {0.82f, 0.68f}, {0.90f, 0.94f}, {0.50f, 0.95f}},
      main);
  p.disc({0.5f, 0.34f}, 0.185f, skin);
  p.disc({0.5f, 0.215f}, {0.35f, 0.060f}, ink);
  p.area({{0.37f, 0.04f}, {0.63f, 0.04f}, {0.66f, 0.21f}, {0.34f, 0.21f}}, ink);
  p.line({{0.42f, 0.55f}, {0.50f, 0.72f}, {0.58f, 0.55f}}, 0.050f, trim.light);
}
void things::people(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 2; ++i) {
    const float x = i ? 0.35f : 0.67f, y = i ? 0.10f : 0.0f;
    const Stuff robe = i ? main : trim;
    p.blob({{x - 0.31f, 0.88f + y * 0.5f},
            {x - 0.22f, 0.60f + y},
            {x, 0.51f + y},
            {x + 0.22f, 0.60f + y},
            {x + 0.31f, 0.88f + y * 0.5f},
            {x, 0.90f + y * 0.5f}},
           robe);
    p.disc({x, 0.35f + y}, 0.155f, skin);
    p.disc({x, 0.26f + y}, {0.165f, 0.095f}, ink);
    p.disc({x, 0.145f + y}, 0.060f, ink);
  }
}
void things::speech(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.50f, 0.12f},
          {0.84f, 0.20f},
          {0.95f, 0.45f},
          {0.82f, 0.70f},
          {0.50f, 0.77f},
          {0.16f, 0.70f},
          {0.05f, 0.45f},
          {0.16f, 0.20f}},
         main);
  p.area({{0.24f, 0.66f}, {0.46f, 0.72f}, {0.18f, 0.94f}}, {lerp(main.light, main.shade, 0.9f), main.shade});
  for (float x : {0.30f, 0.50f, 0.70f}) p.disc({x, 0.45f}, 0.062f, trim);
}
void things::calendar(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.10f, 0.18f}, {0.90f, 0.18f}, {0.90f, 0.92f}, {0.10f, 0.92f}}, main);
  p.area({{0.10f, 0.14f}, {0.90f, 0.14f}, {0.90f, 0.36f}, {0.10f, 0.36f}}, trim);
  for (float x : {0.30f, 0.70f}) p.line({{x, 0.06f}, {x, 0.24f}}, 0.070f, ink.light);
  p.line({{0.28f, 0.64f}, {0.44f, 0.78f}}, 0.100f, green.shade);
  p.line({{0.43f, 0.78f}, {0.74f, 0.48f}}, 0.100f, green.shade);
}
void things::trophy(Pencil& p, Stuff main, Stuff trim) {
  p.ring({0.27f, 0.30f}, 0.175f, 0.060f, main);
  p.ring({0.73f, 0.30f}, 0.175f, 0.060f, main);
  p.blob({{0.24f, 0.10f}, {0.50f, 0.08f}, {0.76f, 0.10f}, {0.74f, 0.42f}, {0.50f, 0.64f}, {0.26f, 0.42f}}, main);
  p.area({{0.45f, 0.60f}, {0.55f, 0.60f}, {0.58f, 0.80f}, {0.42f, 0.80f}}, {main.shade, main.shade});
  p.area({{0.28f, 0.78f}, {0.72f, 0.78f}, {0.78f, 0.93f}, {0.22f, 0.93f}}, trim);
  p.star({0.5f, 0.30f}, 0.135f, white, 5, 0.45f);
}
void things::scales(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.5f, 0.10f}, {0.5f, 0.88f}}, 0.065f, main.shade);
  p.line({{0.10f, 0.24f}, {0.50f, 0.19f}, {0.90f, 0.24f}}, 0.070f, main.light);
  p.area({{0.28f, 0.86f}, {0.72f, 0.86f}, {0.76f, 0.95f}, {0.24f, 0.95f}}, main);
  for (float x : {0.19f, 0.81f}) {
    p.line({{x, 0.24f}, {x - 0.13f, 0.56f}}, 0.024f, white.light);
    p.line({{x, 0.24f}, {x + 0.13f, 0.56f}}, 0.024f, white.light);
    p.blob({{x - 0.18f, 0.56f}, {x, 0.58f}, {x + 0.18f, 0.56f}, {x + 0.09f, 0.72f}, {x - 0.09f, 0.72f}}, trim);
  }
}
void things::hammer(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.06f, 0.62f},
          {0.26f, 0.60f},
          {0.86f, 0.60f},
          {0.84f, 0.70f},
          {0.66f, 0.76f},
          {0.64f, 0.92f},
          {0.28f, 0.92f},
          {0.30f, 0.76f}},
         main);
  p.line({{0.50f, 0.48f}, {0.90f, 0.14f}}, 0.075f, wood.light);
  p.area({{0.30f, 0.28f}, {0.46f, 0.12f}, {0.66f, 0.36f}, {0.50f, 0.52f}}, steel);
  p.star({0.20f, 0.46f}, 0.115f, trim, 4, 0.35f);
}
void things::wheel(Pencil& p, Stuff main, Stuff trim) {  // eight stones
  p.ring({0.5f, 0.5f}, 0.34f, 0.055f, trim);
  for (int i = 0; i < 8; ++i) p.disc(around({0.5f, 0.5f}, 0.35f, float(i) * 45 + 22.5f), 0.108f, i % 2 ? white : ink);
  p.disc({0.5f, 0.5f}, 0.13f, main);
}
void things::stones(Pencil& p, Stuff main, Stuff trim) {  // eight of one colour
  for (int i = 0; i < 8; ++i) {
    const Vec2 at = around({0.5f, 0.5f}, 0.35f, float(i) * 45 + 22.5f);
    p.disc(at, 0.13f, trim);
    p.disc(at, 0.095f, main);
  }
}
void things::check(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.06f, 0.52f}, {0.20f, 0.38f}, {0.40f, 0.58f}, {0.82f, 0.14f}, {0.95f, 0.28f}, {0.40f, 0.86f}}, main);
}
void things::question(Pencil& p, Stuff main, Stuff trim) {
  p.line(
      {{0.27f, 0.32f}, {0.36f, 0.14f}, {0.60f, 0.12f}, {0.74f, 0.28f}, {0.64f, 0.46f}, {0.50f, 0.56f}, {0.50f, 0.68f}},
      0.165f, main.light, 0.85f);
  p.disc({0.5f, 0.86f}, 0.095f, main);
}
void things::exclamation(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.36f, 0.06f}, {0.64f, 0.06f}, {0.58f, 0.66f}, {0.42f, 0.66f}}, main);
  p.disc({0.5f, 0.84f}, 0.110f, main);
}
void things::lock(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.28f, 0.50f}, {0.28f, 0.26f}, {0.50f, 0.10f}, {0.72f, 0.26f}, {0.72f, 0.50f}}, 0.100f, trim.light);
  p.area({{0.14f, 0.44f}, {0.86f, 0.44f}, {0.86f, 0.93f}, {0.14f, 0.93f}}, main);
  p.disc({0.5f, 0.64f}, 0.080f, {dark, dark});
  p.line({{0.5f, 0.66f}, {0.5f, 0.80f}}, 0.060f, dark);
}
void things::unlock(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.28f, 0.50f}, {0.28f, 0.24f}, {0.46f, 0.08f}, {0.68f, 0.16f}, {0.72f, 0.28f}}, 0.100f, trim.light);
  p.area({{0.14f, 0.44f}, {0.86f, 0.44f}, {0.86f, 0.93f}, {0.14f, 0.93f}}, main);
  p.disc({0.5f, 0.68f}, 0.080f, {dark, dark});
}
void things::crossed(Pencil& p, Stuff main, Stuff trim) {
  things::sword(p, main, trim);
  // the other one, mirrored point by point
  p.area({{0.07f, 0.07f}, {0.10f, 0.22f}, {0.58f, 0.69f}, {0.69f, 0.58f}, {0.22f, 0.10f}}, main);
  p.line({{0.20f, 0.15f}, {0.63f, 0.58f}}, 0.022f, shine);
  p.line({{0.71f, 0.72f}, {0.90f, 0.91f}}, 0.095f, ink.light);
  p.blob({{0.78f, 0.55f}, {0.71f, 0.54f}, {0.54f, 0.71f}, {0.55f, 0.78f}, {0.62f, 0.77f}, {0.77f, 0.62f}}, trim);
  p.disc({0.90f, 0.90f}, 0.058f, trim);
}
void things::list(Pencil& p, Stuff main, Stuff trim) {
  for (float y : {0.22f, 0.50f, 0.78f}) p.line({{0.12f, y}, {0.88f, y}}, 0.140f, main.light);
}
void things::gear(Pencil& p, Stuff main, Stuff trim) {
  for (int i = 0; i < 8; ++i)
    p.line({around({0.5f, 0.5f}, 0.28f, float(i) * 45), around({0.5f, 0.5f}, 0.47f, float(i) * 45)}, 0.155f,
           i < 4 ? main.shade : main.light);
  p.ring({0.5f, 0.5f}, 0.365f, 0.215f, main);
}
void things::arrow(Pencil& p, Stuff main, Stuff trim) {  // onwards
  p.area({{0.26f, 0.08f}, {0.44f, 0.08f}, {0.84f, 0.50f}, {0.44f, 0.92f}, {0.26f, 0.92f}, {0.56f, 0.50f}}, main);
}
void things::back(Pencil& p, Stuff main, Stuff trim) {
  p.area({{0.74f, 0.08f}, {0.56f, 0.08f}, {0.16f, 0.50f}, {0.56f, 0.92f}, {0.74f, 0.92f}, {0.44f, 0.50f}}, main);
}
void things::compass(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.5f, 0.5f}, 0.44f, trim);
  p.disc({0.5f, 0.5f}, 0.35f, white);
  p.area({{0.74f, 0.26f}, {0.57f, 0.57f}, {0.43f, 0.43f}}, red);
  p.area({{0.26f, 0.74f}, {0.57f, 0.57f}, {0.43f, 0.43f}}, main);
}
void things::moon(Pencil& p, Stuff main, Stuff trim) {
  p.blob({{0.62f, 0.08f},
          {0.30f, 0.12f},
          {0.10f, 0.42f},
          {0.18f, 0.78f},
          {0.50f, 0.94f},
          {0.84f, 0.80f},
          {0.58f, 0.72f},
          {0.42f, 0.46f}},
         main);
}
void things::web(Pencil& p, Stuff main, Stuff trim) { things::chain(p, main, trim); }
void things::plus(Pencil& p, Stuff main, Stuff trim) { things::cross(p, main, trim); }
void things::minus(Pencil& p, Stuff main, Stuff trim) { p.line({{0.10f, 0.5f}, {0.90f, 0.5f}}, 0.20f, main.light); }
void things::cycle(Pencil& p, Stuff main, Stuff trim) {
  const Vec2 middle{0.5f, 0.5f};
  for (float turn : {0.0f, 180.0f}) {
    Pencil::Points way;
    for (int i = 0; i <= 6; ++i) way.push_back(around(middle, 0.34f, turn - 170 + float(i) * 20));
    p.line(way, 0.130f, main.light);
    p.area({around(middle, 0.52f, turn - 52), around(middle, 0.16f, turn - 52), around(middle, 0.36f, turn - 4)},
           {main.light, main.light});
  }
}
void things::magnifier(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.62f, 0.62f}, {0.90f, 0.90f}}, 0.130f, wood.shade);
  p.disc({0.42f, 0.42f}, 0.33f, main);
  p.disc({0.42f, 0.42f}, 0.235f, {{0.85f, 0.95f, 1}, {0.58f, 0.76f, 0.88f}});
}
void things::yinYang(Pencil& p, Stuff main, Stuff trim) {
  p.disc({0.5f, 0.5f}, 0.43f, trim);
  Pencil::Points half;
  for (int i = 0; i <= 16; ++i) half.push_back(around({0.5f, 0.5f}, 0.43f, 180 + float(i) * 11.25f));
  for (int i = 0; i <= 10; ++i) half.push_back(around({0.715f, 0.5f}, 0.215f, 0 - float(i) * 18));
  for (int i = 0; i <= 10; ++i) half.push_back(around({0.285f, 0.5f}, 0.215f, float(i) * 18));
  p.area(half, main);
}
// A man of straw on a pole.
void things::trainingPost(Pencil& p, Stuff main, Stuff trim) {
  p.line({{0.50f, 0.40f}, {0.50f, 0.97f}}, 0.075f, trim.shade);
  p.line({{0.14f, 0.42f}, {0.86f, 0.42f}}, 0.070f, trim.light);
  p.blob({{0.36f, 0.36f}, {0.64f, 0.36f}, {0.68f, 0.60f}, {0.62f, 0.80f}, {0.38f, 0.80f}, {0.32f, 0.60f}}, main);
  p.disc({0.50f, 0.20f}, 0.140f, main);
  p.line({{0.37f, 0.29f}, {0.63f, 0.29f}}, 0.045f, trim.shade);
  for (const float y : {0.48f, 0.66f}) p.line({{0.35f, y}, {0.65f, y}}, 0.035f, trim.shade);
  for (const float x : {0.16f, 0.84f}) p.disc({x, 0.42f}, 0.070f, main);
}
