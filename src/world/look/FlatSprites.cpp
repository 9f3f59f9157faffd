#include "world/look/FlatSprites.h"

#include "engine/draw/InkSheet.h"
#include "world/look/Light.h"

State<float> flat::dark = starts(1.0f, Life::Run);

const Sprite& flat::shadow() {
  static const Sprite one = [] {
    InkSheet sheet(64, 64);
    for (int i = 0; i < 2; ++i) sheet.glow({0.5f, 0.5f}, 0.5f, {0.03f, 0.05f, 0.10f, 0.62f});
    return Sprite{.name = "", .picture = sheet.picture()};
  }();
  return one;
}

namespace {
// It lies to the right of his feet and a little away from the viewer, as the field's camera sees it; darkest below them
// and soft towards his head.
constexpr int long_ = 96, wide = 48;
constexpr float feet = 0.25f;  // of its length
const Sprite& fallen() {
  static const Sprite one = [] {
    std::vector<uint32_t> pixels;
    for (int y = 0; y < wide; ++y)
      for (int x = 0; x < long_; ++x) {
        const float along = (float(x) + 0.5f) / long_ - feet,
                    aside = ((float(y) + 0.5f) / wide - 0.5f) * 2 + 0.45f * std::max(along, 0.0f);
        const float near = clamp01(1 - std::hypot(along / 0.24f, aside / 0.92f));
        const float far = clamp01(along / (1 - feet)), half = 0.62f - 0.22f * far;
        const float body = along < 0 ? 0 : clamp01((1 - std::abs(aside) / half) * 2.2f) * clamp01((1 - far) * 3.5f);
        const float dark = std::max(0.66f * near * (2 - near), body * clamp01(along * 12) * (0.40f - 0.16f * far));
        pixels.push_back(Color{0.04f, 0.07f, 0.13f, dark}.rgba());
      }
    return Sprite{.name = "", .picture = makePicture(long_, wide, pixels)};
  }();
  return one;
}
}  // namespace

void flat::shade(const WorldView& view, Vec3 foot, float size, Color tint) {
  const Vec3 at = view.on(foot), end = view.on(foot + Vec3{light::shadowWay.x, 0, light::shadowWay.y} * (size * 0.62f));
  const Vec2 way = end.xy() - at.xy();
  const float length = way.length() / (1 - feet),
              deep = view.pixels(at.z) * size * 0.46f * std::sin(view.sight.tilt * degreesToRadians);
  const Vec2 middle = at.xy() + way * ((0.5f - feet) / (1 - feet));
  const float turned = -std::atan2(way.y, way.x) / degreesToRadians;
  view.painter.sprite(fallen(), {middle.x - length / 2, middle.y - deep / 2, length, deep}, tint,
                      std::abs(turned) < 15 ? 0 : turned);  // turning costs the most where there is no graphics card
}

const Sprite& flat::ring() {
  static const Sprite one = [] {
    InkSheet sheet(96, 96);
    for (const float start : {0.0f, 3.14f}) {  // two strokes of a brush
      std::vector<Vec2> arc;
      for (int i = 0; i <= 12; ++i) {
        const float angle = start + float(i) * 0.245f;
        arc.push_back(Vec2{0.5f, 0.5f} + Vec2{std::cos(angle), std::sin(angle)} * 0.44f);
      }
      sheet.stroke(arc, 0.055f, colors::white, 0.4f);
    }
    return Sprite{.name = "", .picture = sheet.picture()};
  }();
  return one;
}

void flat::lay(const WorldView& view, const Sprite& sprite, Vec3 place, float radius, Color tint) {
  const Vec3 at = view.on(place);
  const float wide = view.pixels(at.z) * radius, deep = wide * std::sin(view.sight.tilt * degreesToRadians);
  view.painter.sprite(sprite, {at.x - wide, at.y - deep, 2 * wide, 2 * deep}, tint);
}
