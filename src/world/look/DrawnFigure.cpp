#include "world/look/DrawnFigure.h"

#include "world/look/FlatSprites.h"

namespace {
Drawings<FigureStrip>& strips() {
  static auto* one = new Drawings<FigureStrip>(128 << 20);
  return *one;
}

int sideSeen(const WorldView& view, float yaw) {
  const int turns = int(std::lround((180 + view.sight.yaw - yaw) / 360 * figureSides)) % figureSides;
  return turns < 0 ? turns + figureSides : turns;
}
}  // namespace

DrawnFigure::DrawnFigure(FigureLook look, ModelLook* onFoot) : look_(std::move(look)), onFoot_(onFoot) {
  static uint64_t count = 0;
  number_ = ++count;
}

float DrawnFigure::height() const {
  return look_.rides ? look_.height + look_.beast->height * 0.5f : look_.height * (look_.beast ? 1.02f : 1.1f);
}

// From wherever it is seen, it shows one of the same eight sides.
uint64_t DrawnFigure::keyOf(uint64_t drawings, Act act, int side) const {
  constexpr int yaw = 10;  // bits
  return number_ << 38 | drawings >> yaw << 8 | uint64_t(act) << 3 | uint64_t(side);
}

// Until it is drawn the nearest that there is stands in.
const FigureStrip* DrawnFigure::stripFor(const WorldView& view, Act act, int side) {
  const float tilt = view.sight.tilt * 0.675f;  // flatter than all else, so that faces are seen
  const FigureStrip* strip = strips().find(
      keyOf(view.drawings(), act, side), keyOf(formerDrawings(view), act, side),
      [look = look_, act, side, unit = view.drawnUnit, tilt] { return drawFigureStrip(look, act, side, unit, tilt); });
  if (strip) return strip;
  std::vector<Act> others{runs(act) || act == Act::Walk ? Act::Run : Act::Stand};
  for (int other = 0; other < acts; ++other)
    if (Act(other) != Act::Die) others.push_back(Act(other));
  for (const uint64_t drawings : {view.drawings(), formerDrawings(view)})
    for (const int turn : {0, 1, 7, 2, 6, 3, 5, 4})
      for (const Act other : others)
        if ((strip = strips().ready(keyOf(drawings, other, (side + turn) % figureSides)))) return strip;
  return nullptr;
}

void DrawnFigure::drawFlat(const WorldView& view, const Seen& seen) {
  const Color tint = colors::white.withAlpha(seen.tint.a * flat::dark);
  const Vec3 foot = seen.foot - Vec3{0, seen.flies, 0};
  const float size = look_.height * seen.scale;
  const float turn = seen.yaw * degreesToRadians;
  const Vec3 along = Vec3{std::sin(turn), 0, std::cos(turn)} * (size * 0.22f);
  if (actOf(seen.state) == Act::Die && seen.progress > 0.6f) {
    flat::lay(view, flat::shadow(), look_.beast ? foot : foot - along * 2, size * 0.36f, tint);
  } else if (look_.beast && look_.beast->form != Beast::Flame) {  // one for each pair of legs
    flat::shade(view, foot - along, size * 0.78f, tint);
    flat::shade(view, foot + along, size * 0.78f, tint);
  } else {
    flat::shade(view, foot, size, tint);
  }
  if (seen.ring.a > 0) flat::lay(view, flat::ring(), foot, size * 0.32f, seen.ring);
}

void DrawnFigure::draw(const WorldView& view, const Seen& seen) {
  Act act = actOf(seen.state, seen.way);
  if (act == Act::Run && seen.neck != 0) act = seen.neck > 0 ? Act::VeerLeft : Act::VeerRight;
  const FigureStrip* strip = stripFor(view, act, sideSeen(view, seen.yaw));
  if (!strip) return onFoot_ ? onFoot_->draw(view, seen) : void();
  const FigureStrip::Frame& frame =
      strip->frames[std::min(drawingsOf(act).at(seen.progress), strip->frames.size() - 1)];
  const Vec3 at = view.on(seen.foot);
  const float scale = view.pixels(at.z) * seen.scale / strip->unit;
  view.painter.sprite(
      {.name = "", .picture = strip->picture, .part = frame.part},
      {at.x - frame.foot.x * scale, at.y - frame.foot.y * scale, frame.part.width * scale, frame.part.height * scale},
      seen.tint);
}
