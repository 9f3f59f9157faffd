#include "login/art/SceneryDrawing.h"

namespace {
constexpr Color ink{0.07f, 0.07f, 0.10f, 1}, gold{0.90f, 0.74f, 0.42f, 1}, vermilion{0.70f, 0.15f, 0.12f, 1};

void roof(InkSheet& sheet, Vec2 top, float half, float height) {
  sheet.shape({{top.x - half * 0.34f, top.y},
               {top.x + half * 0.34f, top.y},
               {top.x + half * 0.62f, top.y + height * 0.55f},
               {top.x + half, top.y + height * 0.72f},
               {top.x + half * 0.96f, top.y + height * 0.90f},
               {top.x, top.y + height},
               {top.x - half * 0.96f, top.y + height * 0.90f},
               {top.x - half, top.y + height * 0.72f},
               {top.x - half * 0.62f, top.y + height * 0.55f}},
              ink, {0.13f, 0.13f, 0.17f, 1});
  sheet.stroke({{top.x - half * 0.36f, top.y}, {top.x + half * 0.36f, top.y}}, height * 0.11f, ink, 0.9f);
}

void foliage(InkSheet& sheet, Vec2 at, float size) {
  for (int i = 0; i < 7; ++i) {
    const float t = float(i) / 6 * 2 - 1;
    sheet.oval({at.x + t * size, at.y - (1 - t * t) * size * 0.16f}, {size * 0.30f, size * 0.13f},
               {0.12f, 0.17f, 0.17f, 0.94f}, {0.05f, 0.08f, 0.10f, 0.97f});
  }
}
}  // namespace

InkSheet drawPavilion(int width, int height) {
  InkSheet sheet(width, height);
  const float w = sheet.width();
  sheet.shape({{w * 0.16f, 1.05f},
               {w * 0.26f, 0.86f},
               {w * 0.36f, 0.80f},
               {w * 0.42f, 0.70f},
               {w * 0.66f, 0.665f},
               {w * 0.84f, 0.68f},
               {w * 0.95f, 0.74f},
               {w * 1.05f, 0.72f},
               {w * 1.05f, 1.05f}},
              {0.11f, 0.12f, 0.16f, 1}, {0.04f, 0.04f, 0.07f, 1});
  for (int i = 0; i < 6; ++i) {
    const float x = w * (0.42f + float(i) * 0.09f);
    sheet.stroke({{x, 0.72f}, {x - 0.025f, 0.82f}, {x + 0.012f, 0.95f}}, 0.010f, {0.20f, 0.21f, 0.27f, 0.55f}, 0.2f);
  }
  // The pavilion, lit from within.
  const float middle = w * 0.60f;
  sheet.glow({middle, 0.55f}, 0.25f, {1, 0.72f, 0.34f, 0.55f});
  sheet.shape(
      {{middle - 0.115f, 0.47f}, {middle + 0.115f, 0.47f}, {middle + 0.115f, 0.655f}, {middle - 0.115f, 0.655f}},
      {1, 0.82f, 0.50f, 0.95f}, {0.90f, 0.52f, 0.22f, 0.95f}, false);
  for (int i = 0; i <= 4; ++i) {
    const float x = middle - 0.115f + float(i) * 0.0575f;
    sheet.stroke({{x, 0.46f}, {x, 0.67f}}, i % 4 == 0 ? 0.016f : 0.009f, ink, 0.95f);
  }
  sheet.stroke({{middle - 0.155f, 0.620f}, {middle + 0.155f, 0.620f}}, 0.009f, ink, 0.95f);
  sheet.shape(
      {{middle - 0.165f, 0.652f}, {middle + 0.165f, 0.652f}, {middle + 0.180f, 0.690f}, {middle - 0.180f, 0.690f}}, ink,
      ink, false);
  roof(sheet, {middle, 0.365f}, 0.215f, 0.125f);
  sheet.shape(
      {{middle - 0.060f, 0.300f}, {middle + 0.060f, 0.300f}, {middle + 0.060f, 0.375f}, {middle - 0.060f, 0.375f}},
      {1, 0.80f, 0.48f, 0.9f}, {0.92f, 0.56f, 0.26f, 0.9f}, false);
  for (const float x : {-0.060f, 0.0f, 0.060f})
    sheet.stroke({{middle + x, 0.30f}, {middle + x, 0.38f}}, 0.009f, ink, 0.95f);
  roof(sheet, {middle, 0.215f}, 0.140f, 0.100f);
  sheet.stroke({{middle, 0.17f}, {middle, 0.225f}}, 0.010f, ink, 0.6f);
  // The pine leans over it.
  const float trunk = w * 0.88f;
  sheet.stroke({{trunk + 0.02f, 0.74f}, {trunk - 0.010f, 0.56f}, {trunk + 0.030f, 0.38f}, {trunk - 0.040f, 0.20f}},
               0.040f, ink, 0.4f);
  sheet.stroke({{trunk + 0.005f, 0.46f}, {trunk - 0.08f, 0.39f}, {trunk - 0.16f, 0.37f}}, 0.018f, ink, 0.3f);
  sheet.stroke({{trunk + 0.020f, 0.40f}, {trunk + 0.08f, 0.34f}, {trunk + 0.12f, 0.33f}}, 0.016f, ink, 0.3f);
  foliage(sheet, {trunk - 0.05f, 0.185f}, 0.150f);
  foliage(sheet, {trunk - 0.13f, 0.355f}, 0.095f);
  foliage(sheet, {trunk + 0.09f, 0.305f}, 0.105f);
  foliage(sheet, {trunk + 0.05f, 0.250f}, 0.090f);
  // Cranes.
  for (const Vec2 bird : {Vec2{w * 0.20f, 0.22f}, Vec2{w * 0.28f, 0.15f}, Vec2{w * 0.13f, 0.13f}}) {
    sheet.stroke({bird + Vec2{-0.040f, -0.012f}, bird + Vec2{-0.016f, -0.016f}, bird, bird + Vec2{0.018f, -0.020f},
                  bird + Vec2{0.042f, -0.012f}},
                 0.008f, {0.98f, 0.96f, 0.92f, 0.92f}, 0.15f);
  }
  return sheet;
}

InkSheet drawMist(int width, int height) {
  InkSheet sheet(width, height);
  const float w = sheet.width(), step = 0.11f;
  for (float x = 0.3f; x < w - 0.3f; x += step) {
    const float middle = std::sin((x - 0.3f) / (w - 0.6f) * 3.14159f),
                wave = std::sin(x * 2.9f) * 0.5f + std::sin(x * 7.1f) * 0.5f;
    sheet.glow({x, 0.5f + wave * 0.10f}, 0.18f + 0.20f * middle, {1, 0.96f, 0.90f, 0.10f + 0.22f * middle});
  }
  return sheet;
}

InkSheet drawJobIcon(int job, int size) {
  InkSheet sheet(size, size);
  constexpr Color grounds[] = {{0.20f, 0.30f, 0.48f, 1},
                               {0.24f, 0.40f, 0.30f, 1},
                               {0.42f, 0.27f, 0.50f, 1},
                               {0.60f, 0.34f, 0.18f, 1},
                               {0.30f, 0.52f, 0.50f, 1}};
  const Color ground = grounds[job >= 1 && job <= 5 ? job - 1 : 0];
  constexpr Color light{0.98f, 0.94f, 0.84f, 1};
  sheet.oval({0.5f, 0.5f}, {0.49f, 0.49f}, gold, lerp(gold, ink, 0.4f));
  sheet.oval({0.5f, 0.5f}, {0.435f, 0.435f}, ground, lerp(ground, ink, 0.55f));
  switch (job) {
    case 1:
      sheet.shape({{0.72f, 0.17f}, {0.79f, 0.21f}, {0.42f, 0.69f}, {0.33f, 0.63f}}, light, lerp(light, ground, 0.35f),
                  false);
      sheet.stroke({{0.27f, 0.56f}, {0.50f, 0.75f}}, 0.060f, gold, 0.8f);
      sheet.stroke({{0.37f, 0.67f}, {0.24f, 0.84f}}, 0.070f, gold, 0.8f);
      break;
    case 2:
      sheet.stroke({{0.60f, 0.14f}, {0.74f, 0.30f}, {0.70f, 0.50f}, {0.74f, 0.70f}, {0.60f, 0.86f}}, 0.075f, gold,
                   0.4f);
      sheet.stroke({{0.60f, 0.15f}, {0.40f, 0.50f}, {0.60f, 0.85f}}, 0.018f, light, 0.9f);
      sheet.stroke({{0.40f, 0.50f}, {0.86f, 0.50f}}, 0.035f, light, 0.9f);
      sheet.shape({{0.82f, 0.42f}, {0.94f, 0.50f}, {0.82f, 0.58f}}, light, light, false);
      sheet.shape({{0.20f, 0.42f}, {0.42f, 0.48f}, {0.42f, 0.52f}, {0.20f, 0.58f}, {0.26f, 0.50f}}, light, light,
                  false);
      break;
    case 3:
      sheet.shape({{0.34f, 0.17f}, {0.66f, 0.17f}, {0.66f, 0.83f}, {0.34f, 0.83f}}, {0.99f, 0.88f, 0.56f, 1},
                  {0.90f, 0.72f, 0.38f, 1}, false);
      sheet.stroke({{0.50f, 0.24f}, {0.42f, 0.36f}, {0.58f, 0.46f}, {0.42f, 0.58f}, {0.56f, 0.68f}, {0.50f, 0.77f}},
                   0.060f, vermilion, 0.4f);
      sheet.oval({0.50f, 0.25f}, {0.045f, 0.045f}, vermilion);
      break;
    case 4:
      for (int i = 0; i < 12; ++i) {
        const float a = float(i) / 12 * 6.28318f;
        sheet.oval({0.5f + std::cos(a) * 0.255f, 0.46f + std::sin(a) * 0.255f}, {0.062f, 0.062f}, light,
                   lerp(gold, ground, 0.3f));
      }
      sheet.oval({0.5f, 0.74f}, {0.085f, 0.085f}, gold);
      sheet.stroke({{0.5f, 0.78f}, {0.49f, 0.92f}}, 0.050f, vermilion, 0.5f);
      break;
    default:
      sheet.oval({0.5f, 0.36f}, {0.135f, 0.135f}, light, lerp(gold, ground, 0.1f));
      sheet.oval({0.5f, 0.63f}, {0.210f, 0.205f}, light, lerp(gold, ground, 0.2f));
      sheet.stroke({{0.5f, 0.24f}, {0.53f, 0.14f}}, 0.050f, gold, 0.7f);
      sheet.stroke({{0.37f, 0.48f}, {0.63f, 0.48f}}, 0.055f, vermilion, 0.8f);
  }
  return sheet;
}

InkSheet drawSeal(int size) {
  InkSheet sheet(size, size);
  sheet.shape({{0.06f, 0.08f},
               {0.5f, 0.05f},
               {0.94f, 0.07f},
               {0.95f, 0.5f},
               {0.93f, 0.94f},
               {0.5f, 0.95f},
               {0.07f, 0.93f},
               {0.05f, 0.5f}},
              {0.76f, 0.18f, 0.14f, 0.96f}, {0.60f, 0.11f, 0.09f, 0.96f}, false);
  sheet.stroke({{0.14f, 0.14f}, {0.86f, 0.14f}}, 0.022f, {1, 0.90f, 0.80f, 0.9f}, 0.9f);
  sheet.stroke({{0.14f, 0.86f}, {0.86f, 0.86f}}, 0.022f, {1, 0.90f, 0.80f, 0.9f}, 0.9f);
  sheet.stroke({{0.14f, 0.14f}, {0.14f, 0.86f}}, 0.022f, {1, 0.90f, 0.80f, 0.9f}, 0.9f);
  sheet.stroke({{0.86f, 0.14f}, {0.86f, 0.86f}}, 0.022f, {1, 0.90f, 0.80f, 0.9f}, 0.9f);
  return sheet;
}

InkSheet drawSex(bool woman, int size) {
  InkSheet sheet(size, size);
  const Color color = woman ? Color{0.96f, 0.66f, 0.66f, 1} : Color{0.62f, 0.78f, 0.96f, 1};
  sheet.oval({0.5f, 0.33f}, {0.17f, 0.18f}, color);
  if (woman) {
    sheet.oval({0.5f, 0.13f}, {0.085f, 0.07f}, color);
    sheet.shape({{0.5f, 0.50f}, {0.66f, 0.60f}, {0.84f, 0.92f}, {0.5f, 0.96f}, {0.16f, 0.92f}, {0.34f, 0.60f}}, color,
                lerp(color, ink, 0.25f));
  } else {
    sheet.oval({0.5f, 0.17f}, {0.32f, 0.045f}, color);
    sheet.shape({{0.40f, 0.03f}, {0.60f, 0.03f}, {0.62f, 0.17f}, {0.38f, 0.17f}}, color, color, false);
    sheet.shape({{0.26f, 0.58f}, {0.5f, 0.52f}, {0.74f, 0.58f}, {0.80f, 0.92f}, {0.5f, 0.95f}, {0.20f, 0.92f}}, color,
                lerp(color, ink, 0.25f));
  }
  return sheet;
}

InkSheet drawBrushStroke(int width, int height) {
  InkSheet sheet(width, height);
  const float w = sheet.width();
  sheet.stroke({{0.05f, 0.56f}, {w * 0.3f, 0.46f}, {w * 0.7f, 0.54f}, {w - 0.05f, 0.44f}}, 0.74f,
               {0.04f, 0.04f, 0.06f, 0.72f}, 0.55f);
  for (int i = 0; i < 5; ++i) {
    const float y = 0.22f + float(i) * 0.14f;
    sheet.stroke({{w * 0.02f, y + 0.05f}, {w * 0.4f, y}, {w * 0.985f, y - 0.03f}}, 0.035f, {0.04f, 0.04f, 0.06f, 0.45f},
                 0.3f);
  }
  return sheet;
}

InkSheet drawCheck(int size) {
  InkSheet sheet(size, size);
  sheet.stroke({{0.16f, 0.52f}, {0.40f, 0.80f}}, 0.20f, gold, 0.55f);
  sheet.stroke({{0.36f, 0.80f}, {0.58f, 0.42f}, {0.90f, 0.14f}}, 0.20f, gold, 0.45f);
  return sheet;
}

InkSheet drawLock(int size) {
  InkSheet sheet(size, size);
  constexpr Color iron{0.72f, 0.73f, 0.78f, 1};
  sheet.stroke({{0.30f, 0.52f}, {0.30f, 0.24f}, {0.50f, 0.12f}, {0.70f, 0.24f}, {0.70f, 0.52f}}, 0.10f, iron, 0.9f);
  sheet.shape({{0.18f, 0.46f}, {0.82f, 0.46f}, {0.82f, 0.92f}, {0.18f, 0.92f}}, iron, lerp(iron, ink, 0.35f), false);
  sheet.oval({0.5f, 0.64f}, {0.07f, 0.07f}, ink);
  sheet.stroke({{0.5f, 0.64f}, {0.5f, 0.80f}}, 0.06f, ink, 0.8f);
  return sheet;
}
