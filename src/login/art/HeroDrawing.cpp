#include "login/art/HeroDrawing.h"

#include "world/look/Clothes.h"

namespace {
constexpr float middle = 0.38f;

struct Promotion {
  Clothes dress;
  int carries;  // as this job
  Color aura;
};
constexpr Promotion promoted[promotions] = {
    {{{0.16f, 0.34f, 0.42f}, {0.06f, 0.15f, 0.21f}, {0.90f, 0.94f, 0.92f}, {0.62f, 0.80f, 0.78f}},
     4,
     {0.36f, 0.78f, 0.82f, 0.55f}},
    {{{0.50f, 0.13f, 0.13f}, {0.22f, 0.05f, 0.07f}, {0.94f, 0.88f, 0.78f}, {0.92f, 0.70f, 0.30f}},
     1,
     {0.95f, 0.36f, 0.20f, 0.55f}},
    {{{0.34f, 0.33f, 0.30f}, {0.13f, 0.13f, 0.13f}, {0.88f, 0.84f, 0.74f}, {0.78f, 0.60f, 0.26f}},
     2,
     {0.90f, 0.74f, 0.36f, 0.50f}},
    {{{0.34f, 0.22f, 0.52f}, {0.13f, 0.07f, 0.25f}, {0.93f, 0.90f, 0.97f}, {0.78f, 0.66f, 0.94f}},
     3,
     {0.66f, 0.46f, 0.98f, 0.55f}},
    {{{0.88f, 0.90f, 0.95f}, {0.46f, 0.55f, 0.74f}, {1.00f, 0.98f, 0.92f}, {0.88f, 0.72f, 0.34f}},
     1,
     {1.00f, 0.92f, 0.62f, 0.65f}},
    {{{0.15f, 0.13f, 0.19f}, {0.04f, 0.03f, 0.07f}, {0.62f, 0.16f, 0.20f}, {0.72f, 0.24f, 0.26f}},
     3,
     {0.78f, 0.16f, 0.26f, 0.60f}}};

constexpr Color ink{0.07f, 0.06f, 0.08f, 1}, skin{0.95f, 0.83f, 0.73f, 1}, skinShade{0.84f, 0.66f, 0.56f, 1},
    hairLight{0.20f, 0.17f, 0.20f, 1};
Color soft(Color c, float alpha) { return c.withAlpha(alpha); }

struct Hero {
  InkSheet& sheet;
  const Clothes& dress;
  int job;
  bool woman;
  float shoulder = woman ? 0.072f : 0.092f;

  // Mirrored about the body's middle.
  static Vec2 at(float side, float y) { return {middle + side, y}; }

  void ground() {
    sheet.oval({middle, 0.955f}, {0.20f, 0.018f}, soft(ink, 0.35f));
    sheet.oval({middle, 0.955f}, {0.13f, 0.011f}, soft(ink, 0.35f));
  }

  void skirt() {
    const float hem = woman ? 0.185f : 0.150f, waist = woman ? 0.050f : 0.068f;
    for (const float side : {-1.0f, 1.0f}) sheet.oval(at(side * 0.045f, 0.938f), {0.036f, 0.015f}, ink);
    // What flies behind him.
    sheet.shape({at(-waist, 0.44f), at(-0.13f, 0.66f), at(-hem - 0.05f, 0.88f), at(-0.10f, 0.90f), at(0, 0.80f)},
                dress.shade, soft(dress.shade, 0.85f));
    sheet.shape({at(waist, 0.44f), at(0.15f, 0.64f), at(hem + 0.07f, 0.84f), at(0.12f, 0.90f), at(0, 0.80f)},
                dress.shade, soft(dress.shade, 0.85f));
    sheet.shape({at(-waist, 0.43f), at(-0.095f, 0.62f), at(-hem, 0.915f), at(-0.05f, 0.935f), at(0.05f, 0.935f),
                 at(hem, 0.915f), at(0.095f, 0.62f), at(waist, 0.43f)},
                dress.robe, lerp(dress.robe, dress.shade, 0.55f));
    sheet.shape({at(-0.012f, 0.47f), at(-0.036f, 0.70f), at(-0.045f, 0.93f), at(0.026f, 0.935f), at(0.018f, 0.70f),
                 at(0.010f, 0.47f)},
                dress.inner, lerp(dress.inner, dress.shade, 0.25f));
    for (const float fold : {-0.115f, -0.078f, 0.062f, 0.100f, 0.132f})
      sheet.stroke({at(fold * 0.45f, 0.50f), at(fold * 0.85f, 0.70f), at(fold, 0.905f)}, 0.007f,
                   soft(dress.shade, 0.75f), 0.1f);
    sheet.stroke({at(-hem, 0.914f), at(-0.07f, 0.938f), at(0.07f, 0.938f), at(hem, 0.914f)}, 0.008f, dress.trim, 0.6f);
  }

  void sleeve(float side, Vec2 hand) {
    const Vec2 top = at(side * shoulder, 0.262f), elbow = at(side * (shoulder + 0.050f), 0.385f);
    const Vec2 hang{hand.x + side * 0.020f, hand.y + 0.105f};
    sheet.shape({top + Vec2{-side * 0.030f, 0},
                 top + Vec2{side * 0.012f, 0.012f},
                 elbow,
                 hand + Vec2{side * 0.012f, -0.012f},
                 hang,
                 {(hang.x + elbow.x) / 2 - side * 0.035f, hang.y - 0.015f},
                 elbow + Vec2{-side * 0.058f, 0.012f},
                 top + Vec2{-side * 0.040f, 0.090f}},
                dress.robe, lerp(dress.robe, dress.shade, 0.7f));
    sheet.stroke({top + Vec2{-side * 0.012f, 0.050f}, elbow + Vec2{-side * 0.026f, 0.010f},
                  hang + Vec2{-side * 0.022f, -0.020f}},
                 0.007f, soft(dress.shade, 0.8f));
    sheet.stroke({hand + Vec2{side * 0.012f, -0.012f}, {hand.x + side * 0.022f, hand.y + 0.045f}, hang}, 0.010f,
                 dress.trim, 0.6f);
    sheet.oval(hand, {0.015f, 0.017f}, skin, skinShade);
  }

  void torso() {
    const float waist = woman ? 0.050f : 0.068f;
    sheet.shape({at(-shoulder, 0.262f), at(-0.03f, 0.232f), at(0.03f, 0.232f), at(shoulder, 0.262f),
                 at(shoulder - 0.008f, 0.35f), at(waist, 0.455f), at(-waist, 0.455f), at(-shoulder + 0.008f, 0.35f)},
                dress.robe, lerp(dress.robe, dress.shade, 0.35f));
    sheet.shape({at(-0.030f, 0.228f), at(0.030f, 0.228f), at(0.006f, 0.33f)}, dress.inner,
                lerp(dress.inner, dress.shade, 0.2f), false);
    sheet.stroke({at(-0.036f, 0.226f), at(-0.010f, 0.30f), at(0.038f, 0.42f)}, 0.015f, dress.trim, 0.7f);
    sheet.stroke({at(0.036f, 0.226f), at(0.016f, 0.28f), at(0.004f, 0.325f)}, 0.013f, dress.trim, 0.7f);
    sheet.shape({at(-waist - 0.004f, 0.432f), at(waist + 0.004f, 0.432f), at(waist + 0.006f, 0.470f),
                 at(-waist - 0.006f, 0.470f)},
                ink, lerp(ink, dress.shade, 0.6f), false);
    sheet.stroke({at(-waist, 0.451f), at(waist, 0.451f)}, 0.006f, dress.trim, 0.9f);
    sheet.stroke({at(0.020f, 0.468f), at(0.030f, 0.55f), at(0.022f, 0.64f)}, 0.012f, dress.trim, 0.45f);
    sheet.stroke({at(0.014f, 0.468f), at(0.008f, 0.54f), at(0.014f, 0.60f)}, 0.010f, lerp(dress.trim, ink, 0.25f),
                 0.45f);
  }

  void backHair() {
    if (woman) {
      sheet.shape({at(-0.052f, 0.13f), at(0.052f, 0.13f), at(0.070f, 0.24f), at(0.078f, 0.36f), at(0.050f, 0.47f),
                   at(-0.02f, 0.40f), at(-0.066f, 0.44f), at(-0.070f, 0.25f)},
                  ink, hairLight);
    } else if (job != 4) {
      sheet.shape({at(0.010f, 0.13f), at(0.048f, 0.17f), at(0.080f, 0.28f), at(0.120f, 0.37f), at(0.070f, 0.33f),
                   at(0.030f, 0.25f)},
                  ink, hairLight);
    }
  }

  void head() {
    sheet.shape({at(-0.017f, 0.190f), at(0.017f, 0.190f), at(0.020f, 0.238f), at(-0.020f, 0.238f)}, skinShade, skin,
                false);
    // Broad brow, narrow chin.
    sheet.shape({at(-0.041f, 0.135f), at(0, 0.100f), at(0.041f, 0.135f), at(0.037f, 0.172f),
                 at(0.017f, woman ? 0.203f : 0.206f), at(0, woman ? 0.211f : 0.214f),
                 at(-0.017f, woman ? 0.203f : 0.206f), at(-0.037f, 0.172f)},
                skin, lerp(skin, skinShade, 0.35f));
    for (const float side : {-1.0f, 1.0f}) {
      sheet.stroke({at(side * 0.010f, 0.1535f), at(side * 0.020f, 0.1490f), at(side * 0.031f, 0.1520f)},
                   woman ? 0.0035f : 0.0055f, ink, 0.3f);
      sheet.shape({at(side * 0.011f, 0.1665f), at(side * 0.020f, 0.1610f), at(side * 0.030f, 0.1640f),
                   at(side * 0.021f, 0.1695f)},
                  ink);
      sheet.oval(at(side * 0.019f, 0.1638f), {0.0016f, 0.0016f}, colors::white);
    }
    sheet.stroke({at(0.001f, 0.172f), at(0.004f, 0.183f), at(-0.001f, 0.185f)}, 0.0025f, soft(skinShade, 0.9f), 0.4f);
    sheet.stroke({at(-0.009f, 0.1955f), at(0, 0.1970f), at(0.009f, 0.1955f)}, woman ? 0.0050f : 0.0035f,
                 woman ? Color{0.74f, 0.24f, 0.24f, 1} : Color{0.58f, 0.34f, 0.30f, 1}, 0.2f);
    if (woman)
      for (const float side : {-1.0f, 1.0f})
        sheet.glow(at(side * 0.026f, 0.181f), 0.013f, {0.92f, 0.45f, 0.42f, 0.35f});
  }

  void hair() {
    if (job == 4 && !woman) {  // shaven, with the marks of his vows
      sheet.shape({at(-0.042f, 0.137f), at(-0.034f, 0.103f), at(0, 0.088f), at(0.034f, 0.103f), at(0.042f, 0.137f),
                   at(0, 0.122f)},
                  lerp(skin, colors::white, 0.25f), skin);
      for (const float x : {-0.012f, 0.0f, 0.012f}) sheet.oval(at(x, 0.106f), {0.0028f, 0.0028f}, soft(ink, 0.6f));
      return;
    }
    sheet.shape({at(-0.045f, 0.172f), at(-0.050f, 0.128f), at(-0.028f, 0.088f), at(0.006f, 0.080f), at(0.038f, 0.094f),
                 at(0.050f, 0.132f), at(0.044f, 0.172f), at(0.036f, 0.142f), at(0.010f, 0.118f), at(-0.020f, 0.130f),
                 at(-0.036f, 0.148f)},
                hairLight, ink);
    sheet.stroke({at(-0.020f, 0.098f), at(0.006f, 0.090f), at(0.030f, 0.104f)}, 0.004f, {0.42f, 0.40f, 0.46f, 0.7f});
    if (woman) {
      for (const float side : {-1.0f, 1.0f})
        sheet.stroke(
            {at(side * 0.042f, 0.140f), at(side * 0.050f, 0.20f), at(side * 0.044f, 0.27f), at(side * 0.054f, 0.34f)},
            0.014f, ink, 0.2f);
      sheet.oval(at(0.004f, 0.070f), {0.028f, 0.021f}, hairLight, ink);
      sheet.stroke({at(-0.046f, 0.064f), at(0.004f, 0.074f), at(0.056f, 0.060f)}, 0.006f, dress.trim, 0.6f);
      for (const float drop : {0.0f, 0.012f, 0.024f})
        sheet.oval(at(0.057f, 0.068f + drop), {0.0042f, 0.0042f}, lerp(dress.trim, colors::white, 0.3f));
    } else {
      sheet.oval(at(0.002f, 0.068f), {0.017f, 0.021f}, hairLight, ink);
      sheet.stroke({at(-0.014f, 0.079f), at(0.018f, 0.079f)}, 0.008f, dress.trim, 0.8f);
    }
  }

  void wideHat() {  // horsehair, one can see through it
    sheet.shape({at(-0.036f, 0.112f), at(-0.030f, 0.030f), at(0.030f, 0.030f), at(0.036f, 0.112f)}, soft(ink, 0.93f),
                soft(ink, 0.88f), false);
    sheet.oval(at(0, 0.030f), {0.030f, 0.006f}, lerp(ink, colors::white, 0.14f));
    sheet.oval(at(0, 0.113f), {0.112f, 0.017f}, soft(ink, 0.90f), soft(ink, 0.72f));
    sheet.stroke({at(-0.108f, 0.116f), at(0, 0.131f), at(0.108f, 0.116f)}, 0.003f, {0.45f, 0.43f, 0.48f, 0.9f}, 0.5f);
    for (const float side : {-1.0f, 1.0f})
      sheet.stroke({at(side * 0.040f, 0.125f), at(side * 0.034f, 0.19f), at(side * 0.010f, 0.245f)}, 0.003f, dress.trim,
                   0.8f);
  }

  // --- what they carry

  void sword(Vec2 hand) {
    const Vec2 tip{hand.x - 0.105f, hand.y + 0.44f}, end{hand.x + 0.028f, hand.y - 0.115f};
    sheet.stroke({hand, (hand + tip) * 0.5f + Vec2{-0.008f, 0}, tip}, 0.024f, ink, 0.62f);
    sheet.stroke({hand, (hand + tip) * 0.5f + Vec2{-0.010f, 0}, tip}, 0.004f, dress.trim, 0.9f);
    sheet.oval(hand, {0.015f, 0.014f}, skin, skinShade);
    sheet.stroke({hand + Vec2{0.002f, -0.012f}, end}, 0.015f, lerp(ink, dress.trim, 0.35f), 0.8f);
    sheet.oval(hand + Vec2{0.002f, -0.014f}, {0.021f, 0.008f}, dress.trim);
    sheet.stroke({end, end + Vec2{0.020f, 0.050f}, end + Vec2{0.012f, 0.105f}}, 0.008f, {0.72f, 0.18f, 0.16f, 1}, 0.4f);
  }
  void bow(Vec2 hand) {
    sheet.stroke({{hand.x + 0.090f, hand.y - 0.265f},
                  {hand.x + 0.030f, hand.y - 0.225f},
                  {hand.x - 0.022f, hand.y - 0.08f},
                  hand,
                  {hand.x - 0.022f, hand.y + 0.10f},
                  {hand.x + 0.030f, hand.y + 0.265f},
                  {hand.x + 0.090f, hand.y + 0.305f}},
                 0.020f, {0.42f, 0.22f, 0.12f, 1}, 0.35f);
    sheet.stroke({{hand.x + 0.088f, hand.y - 0.263f}, {hand.x + 0.088f, hand.y + 0.303f}}, 0.0028f,
                 {0.92f, 0.90f, 0.84f, 1}, 0.9f);
    sheet.stroke({hand + Vec2{-0.003f, -0.03f}, hand + Vec2{-0.003f, 0.04f}}, 0.023f, dress.trim, 0.8f);
  }
  void quiver() {
    for (int i = 0; i < 4; ++i) {
      const Vec2 top = at(0.098f + float(i) * 0.014f, 0.135f + float(i) * 0.010f);
      sheet.stroke({top, at(0.070f, 0.32f)}, 0.004f, {0.62f, 0.48f, 0.30f, 1}, 0.9f);
      sheet.shape({top + Vec2{-0.008f, -0.012f}, top + Vec2{0.010f, -0.016f}, top + Vec2{0.006f, 0.032f},
                   top + Vec2{-0.008f, 0.030f}},
                  colors::white, dress.inner, false);
    }
    sheet.shape({at(0.080f, 0.21f), at(0.142f, 0.235f), at(0.088f, 0.47f), at(0.030f, 0.45f)}, {0.46f, 0.27f, 0.15f, 1},
                {0.24f, 0.13f, 0.08f, 1}, false);
    sheet.stroke({at(0.080f, 0.212f), at(0.142f, 0.237f)}, 0.010f, dress.trim, 0.9f);
  }
  void talismans() {
    for (int i = 0; i < 5; ++i) {
      const float turn = -0.9f + float(i) * 0.42f;
      const Vec2 at{middle - 0.255f + std::cos(turn) * 0.075f - float(i) * 0.005f, 0.315f + std::sin(turn) * 0.185f};
      const Vec2 up{std::sin(turn * 0.5f) * 0.036f, -std::cos(turn * 0.5f) * 0.036f}, side{-up.y * 0.42f, up.x * 0.42f};
      sheet.glow(at, 0.060f, {1, 0.78f, 0.40f, 0.35f});
      sheet.shape({at + up + side, at + up - side, at - up - side, at - up + side}, {0.98f, 0.88f, 0.58f, 1},
                  {0.92f, 0.76f, 0.42f, 1}, false);
      sheet.stroke({at + up * 0.7f, at + side * 0.4f, at - side * 0.4f, at - up * 0.7f}, 0.005f,
                   {0.75f, 0.16f, 0.12f, 1}, 0.5f);
    }
  }
  void staff(Vec2 hand) {
    sheet.stroke({{hand.x + 0.016f, 0.075f}, hand, {hand.x - 0.020f, 0.945f}}, 0.016f, {0.36f, 0.20f, 0.11f, 1}, 0.85f);
    const Vec2 top{hand.x + 0.018f, 0.060f};
    for (const float side : {-1.0f, 1.0f}) {
      sheet.stroke({top + Vec2{0, 0.045f}, top + Vec2{side * 0.036f, 0.012f}, top + Vec2{side * 0.022f, -0.028f},
                    top + Vec2{0, -0.048f}},
                   0.009f, dress.trim, 0.6f);
      sheet.oval(top + Vec2{side * 0.034f, 0.034f}, {0.011f, 0.013f}, dress.trim);
      sheet.oval(top + Vec2{side * 0.034f, 0.034f}, {0.005f, 0.007f}, lerp(dress.shade, ink, 0.5f));
    }
  }
  void beads() {
    for (int i = 0; i <= 16; ++i) {
      const float t = float(i) / 16 * 2 - 1;
      sheet.oval(at(t * 0.058f, 0.258f + (1 - t * t) * 0.120f), {0.0085f, 0.0085f}, {0.50f, 0.25f, 0.13f, 1},
                 {0.22f, 0.09f, 0.05f, 1});
    }
  }
  void gourd(Vec2 hand) {
    sheet.stroke({hand, hand + Vec2{0.004f, 0.060f}}, 0.004f, {0.72f, 0.18f, 0.16f, 1}, 0.9f);
    sheet.oval(hand + Vec2{0.005f, 0.082f}, {0.021f, 0.023f}, {0.86f, 0.66f, 0.34f, 1}, {0.66f, 0.42f, 0.18f, 1});
    sheet.oval(hand + Vec2{0.005f, 0.127f}, {0.033f, 0.036f}, {0.88f, 0.68f, 0.36f, 1}, {0.58f, 0.36f, 0.15f, 1});
    sheet.stroke({hand + Vec2{-0.012f, 0.103f}, hand + Vec2{0.022f, 0.103f}}, 0.007f, {0.72f, 0.18f, 0.16f, 1}, 0.8f);
  }
  void needles(Vec2 hand) {
    for (int i = -1; i <= 1; ++i) {
      const Vec2 tip = hand + Vec2{-0.036f + float(i) * 0.022f, -0.090f + std::abs(float(i)) * 0.012f};
      sheet.stroke({hand, tip}, 0.0035f, {0.93f, 0.95f, 0.97f, 1}, 0.8f);
      sheet.glow(tip, 0.016f, {0.60f, 1, 0.90f, 0.8f});
    }
  }

  void draw() {
    ground();
    const Vec2 left = at(-shoulder - 0.078f, job == 5   ? 0.395f
                                             : job == 3 ? 0.385f
                                                        : 0.478f),
               right = at(shoulder + 0.062f, job == 2 ? 0.455f : 0.490f);
    if (job == 2) quiver();
    backHair();
    if (job == 4) staff(right);
    skirt();
    torso();
    sleeve(-1, left);
    sleeve(1, right);
    if (job == 4) beads();
    if (job == 1) sword(left);
    head();
    hair();
    if (job == 1 && !woman) wideHat();
    if (job == 2) bow(left);
    if (job == 3) talismans();
    if (job == 5) {
      needles(left);
      gourd(right);
    }
  }
};
}  // namespace

InkSheet drawHero(int job, bool woman, int width, int height) {
  InkSheet sheet(width, height);
  const int known = job >= 1 && job <= 5 ? job : 1;
  Hero{sheet, clothesOf(known), known, woman}.draw();
  return sheet;
}

InkSheet drawPromoted(int way, bool woman, int width, int height) {
  InkSheet sheet(width, height);
  const Promotion& its = promoted[way >= 0 && way < promotions ? way : 0];
  sheet.glow({middle, 0.30f}, 0.36f, its.aura);
  sheet.glow({middle, 0.62f}, 0.34f, its.aura.withAlpha(its.aura.a * 0.6f));
  Hero{sheet, its.dress, its.carries, woman}.draw();
  return sheet;
}
