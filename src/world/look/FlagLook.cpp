#include "world/look/FlagLook.h"

#include "engine/base/Clock.h"
#include "engine/draw/InkSheet.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Sprites.h"
#include "world/look/FigureSheets.h"

namespace {
constexpr float wide = 0.42f;  // of its height
constexpr Color pole{0.42f, 0.25f, 0.14f}, outline{0.06f, 0.05f, 0.08f, 0.85f};

}  // namespace

const Sprite& FlagLook::banner() {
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
  const bool runs = seen.state.ends_with("Run");
  const float turn = float(std::fmod(Clock::gameTime() * (runs ? 12 : 4), double(fullTurn)));
  const auto waves = [&](float part) {  // of its width, from the pole on
    return (runs ? 0.045f : 0.018f) * tall * part * std::sin(turn - 4 * part + seen.foot.x);
  };
  const Picture& cloth = *banner().picture;
  constexpr int folds = 8;
  std::vector<Painter::Corner> corners;
  std::vector<int> triangles;
  for (int i = 0; i <= folds; ++i) {
    const float part = float(i) / folds, x = left + tall * wide * seenWide * part, y = top + waves(part);
    corners.push_back({{x, y}, {part * float(cloth.width), 0}, seen.tint});
    corners.push_back({{x, y + tall}, {part * float(cloth.width), float(cloth.height)}, seen.tint});
    if (const int first = 2 * i; i < folds)
      triangles.insert(triangles.end(), {first, first + 1, first + 2, first + 1, first + 3, first + 2});
  }
  view.painter.mesh(banner().picture, corners, triangles);
  const auto lay = [&](const std::string& name, Color tint, float size) {
    const Sprite* sprite = name.empty() ? nullptr : Sprites::toDraw(name);
    if (!sprite || !sprite->picture) return;
    const float part = size * tall;
    const float across = part * std::abs(seenWide);
    view.painter.sprite(
        *sprite,
        {left + 0.225f * tall * seenWide - across / 2, top + 0.215f * tall - part / 2 + waves(0.5f), across, part},
        tint * seen.tint);
  };
  if (!seen.mark) return;
  lay(seen.mark->border, seen.mark->borderTint, 0.30f);
  lay(seen.mark->inner, seen.mark->innerTint, 0.24f);
}
