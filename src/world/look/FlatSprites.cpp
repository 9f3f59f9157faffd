#include "world/look/FlatSprites.h"

#include "engine/draw/InkSheet.h"

State<float> flat::dark = starts(1.0f, Life::Run);

const Sprite& flat::shadow() {
  static const Sprite one = [] {
    InkSheet sheet(64, 64);
    for (int i = 0; i < 2; ++i) sheet.glow({0.5f, 0.5f}, 0.5f, {0.03f, 0.05f, 0.10f, 0.62f});
    return Sprite{.name = "", .picture = sheet.picture()};
  }();
  return one;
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
