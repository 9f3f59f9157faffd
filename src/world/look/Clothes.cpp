#include "world/look/Clothes.h"

const Clothes& clothesOf(int job) {
  static constexpr Clothes all[] = {
      {{0.39f, 0.35f, 0.30f}, {0.22f, 0.18f, 0.16f}, {0.88f, 0.85f, 0.76f}, {0.52f, 0.35f, 0.20f}},
      {{0.20f, 0.29f, 0.46f}, {0.09f, 0.13f, 0.24f}, {0.93f, 0.92f, 0.88f}, {0.80f, 0.62f, 0.30f}},  // sword: indigo
      {{0.27f, 0.40f, 0.31f}, {0.11f, 0.19f, 0.15f}, {0.90f, 0.87f, 0.76f}, {0.72f, 0.42f, 0.22f}},  // bow: pine
      {{0.40f, 0.26f, 0.47f}, {0.18f, 0.11f, 0.25f}, {0.94f, 0.90f, 0.93f}, {0.86f, 0.68f, 0.36f}},  // talisman: violet
      {{0.62f, 0.36f, 0.20f}, {0.30f, 0.15f, 0.09f}, {0.88f, 0.82f, 0.70f}, {0.85f, 0.72f, 0.45f}},  // staff: persimmon
      {{0.82f, 0.86f, 0.84f},  // needle: white jade
       {0.42f, 0.54f, 0.54f},
       {0.97f, 0.97f, 0.95f},
       {0.24f, 0.50f, 0.48f}}};
  return all[job >= 0 && job <= 5 ? job : 0];
}

Clothes inDaylight(const Clothes& dusky) {
  const auto lit = [](Color color, float most) {  // light colours stay what they are
    const float by = std::min(most, std::max(1.0f, 0.95f / std::max({color.r, color.g, color.b})));
    return Color{color.r * by, color.g * by, color.b * by, color.a};
  };
  return {lit(dusky.robe, 1.38f), lit(dusky.shade, 1.15f), lit(dusky.inner, 1.38f), lit(dusky.trim, 1.38f)};
}
