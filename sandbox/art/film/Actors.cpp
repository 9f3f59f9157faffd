#include "sandbox/art/film/Actors.h"

#include "sandbox/art/film/Scenery.h"

namespace {
constexpr float room = 2.2f, ground = 0.84f;  // blades and cloth reach far

InkSheet draw(const Actor& actor, const Pose& pose, int size) {
  InkSheet sheet(size, size);
  Puppet puppet(sheet, {0.5f, ground}, 1 / room, actor.moment.turn, actor.moment.tilt);
  if (pose.fall != 0) puppet.lean(-pose.fall, {0, 0.05f, -0.05f});
  drawPerson(puppet, actor.look, pose);
  puppet.paint();
  return sheet;
}
}  // namespace

void paint(InkSheet& picture, const Actor& actor, const Backlight& light) {
  const int size = std::max(16, int(actor.tall * room * film::height));
  Pose pose = poseOf(actor.look.job, actor.moment.act, actor.moment.at);
  pose.trails += actor.wind;
  for (Vec3& sleeve : pose.sleeves) sleeve += actor.wind * 0.6f;
  const float slash = std::exchange(pose.slash, 0);
  const InkSheet body = draw(actor, pose, size);

  const int left = int(std::lround(actor.feet.x * film::height - float(size) / 2)),
            top = int(std::lround((actor.feet.y - actor.tall * room * ground) * film::height));
  const auto at = [size](const InkSheet& sheet, int x, int y) {
    return x < 0 || y < 0 || x >= size || y >= size ? colors::clear
                                                    : sheet.pixels()[size_t(y) * size_t(size) + size_t(x)];
  };
  const auto each = [&](const auto& put) {
    for (int y = std::max(0, -top); y < std::min(size, film::height - top); ++y)
      for (int x = std::max(0, -left); x < std::min(size, film::width - left); ++x)
        put(x, y, picture.pixels()[size_t(y + top) * film::width + size_t(x + left)]);
  };
  const Vec2 way = light.sun - Vec2{actor.feet.x, actor.feet.y - actor.tall * 0.55f};
  const float far = std::max(way.length(), 0.01f), edge = std::max(1.5f, actor.tall * 6);
  const int dx = int(std::lround(way.x / far * edge)), dy = int(std::lround(way.y / far * edge));
  each([&](int x, int y, Color& under) {
    const Color own = at(body, x, y);
    if (own.a <= 0) return;
    const Color shown = lerp(own, light.ink, light.dark),
                rimmed = lerp(shown, light.rim, light.rim.a * clamp01(own.a - at(body, x + dx, y + dy).a));
    under = lerp(under, rimmed.withAlpha(1), own.a);
  });
  if (slash <= 0) return;
  pose.slash = slash;  // what it adds is light itself
  const InkSheet striking = draw(actor, pose, size);
  each([&](int x, int y, Color& under) {
    const Color own = at(striking, x, y);
    if (own != at(body, x, y)) under = lerp(under, own.withAlpha(1), own.a);
  });
}
