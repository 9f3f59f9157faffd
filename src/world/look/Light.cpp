#include "world/look/Light.h"

#include "world/look/FlatSprites.h"

void light::Lamp::drawFlat(const WorldView& view, const Seen& seen) {
  static const Sprite glow = [] {
    constexpr int size = 64;
    std::vector<uint32_t> pixels;
    for (int i = 0; i < size * size; ++i) {
      const float x = (float(i % size) + 0.5f) / size * 2 - 1, y = (float(i / size) + 0.5f) / size * 2 - 1;
      const float near = clamp01(1 - std::hypot(x, y));
      pixels.push_back(Color{1, 1, 1, near * near * (3 - 2 * near)}.rgba());
    }
    return Sprite{.name = "", .picture = makePicture(size, size, pixels)};
  }();
  flat::lay(view, glow, seen.foot, seen.scale, {1, 0.78f, 0.42f, 0.4f});  // however dark the map is
}
