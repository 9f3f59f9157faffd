#include "world/look/FlagLook.h"

#include "engine/draw/InkSheet.h"
#include "engine/draw/Sprites.h"
#include "world/look/FigureSheets.h"

namespace {
constexpr float wide = 0.42f;  // of its height
constexpr Color pole{0.42f, 0.25f, 0.14f}, outline{0.06f, 0.05f, 0.08f, 0.85f};

const Sprite& banner() {
  static const Sprite one = [] {
    InkSheet sheet(int(224 * wide), 224);
    const auto cloth = [&](float in, Color top, Color bottom) {
      const float left = 0.045f + in, right = 0.405f - in, low = 0.40f - in;
      sheet.shape({{left, 0.03f + in}, {right, 0.03f + in}, {right, low}, {0.225f, low + 0.07f}, {left, low}}, top,
                  bottom, false);
    };
    cloth(0, {0.95f, 0.80f, 0.42f}, {0.78f, 0.55f, 0.22f});
    cloth(0.018f, {0.76f, 0.22f, 0.18f}, {0.50f, 0.10f, 0.12f});
    sheet.outline(0.008f, outline, 0.2f);
    return Sprite{.name = "", .picture = sheet.picture()};
  }();
  return one;
}
}  // namespace

void FlagLook::draw(const WorldView& view, const Seen& seen) {
  // It stands on the horse's back as that is drawn: from one of its eight sides.
  const auto ahead = [](float yaw) {
    return Vec3{std::sin(yaw * degreesToRadians), 0, std::cos(yaw * degreesToRadians)} * behindSaddle;
  };
  constexpr float side = 360.0f / figureSides;
  const float drawn = view.sight.yaw - std::round((view.sight.yaw - seen.yaw) / side) * side;
  const Vec3 at = view.on(seen.foot + ahead(seen.yaw) - ahead(drawn) + Vec3{0, 1.66f, 0});
  const float unit = view.pixels(at.z), tall = unit * 2.3f * size_;
  // It flies behind the rider: to the left or to the right, and narrow when he comes or goes.
  const float behind = std::sin((view.sight.yaw - seen.yaw) * degreesToRadians);
  const float seenWide = std::copysign(std::max(std::abs(behind), 0.4f), behind);
  const float left = at.x - 0.035f * tall * seenWide, top = at.y - tall - 1.3f * unit;  // his name has room below
  view.painter.line({at.x, top}, {at.x, at.y}, 0.030f * tall, outline * seen.tint);
  view.painter.line({at.x, top + 0.006f * tall}, {at.x, at.y}, 0.018f * tall, pole * seen.tint);
  view.painter.sprite(banner(), {left, top, tall * wide * seenWide, tall}, seen.tint);
  const auto lay = [&](const std::string& name, Color tint, float size) {
    const Sprite* sprite = name.empty() ? nullptr : Sprites::toDraw(name);
    if (!sprite || !sprite->picture) return;
    const float part = size * tall;
    const float across = part * std::abs(seenWide);
    view.painter.sprite(*sprite,
                        {left + 0.225f * tall * seenWide - across / 2, top + 0.215f * tall - part / 2, across, part},
                        tint * seen.tint);
  };
  if (!seen.mark) return;
  lay(seen.mark->border, seen.mark->borderTint, 0.30f);
  lay(seen.mark->inner, seen.mark->innerTint, 0.24f);
}
