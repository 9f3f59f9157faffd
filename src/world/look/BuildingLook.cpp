#include "world/look/BuildingLook.h"

#include "world/look/Drawings.h"
#include "world/look/FlatSprites.h"
#include "world/look/Ruin.h"
#include "world/look/SceneryDrawing.h"

namespace {
constexpr float tile = 0.75f;
Drawings<SceneryDrawing>& drawings() {
  static auto* one = new Drawings<SceneryDrawing>(16 << 20);
  return *one;
}
}  // namespace

void BuildingLook::drawFlat(const WorldView& view, const Seen& seen) {
  if (seen.ring.a > 0)
    flat::lay(view, flat::ring(), seen.foot, 0.5f * tile * size_ * float(thing_.width + 1), seen.ring);
}
void BuildingLook::draw(const WorldView& view, const Seen& seen) {
  const uint64_t form = uint64_t(thing_.width) | uint64_t(thing_.height) << 8 | uint64_t(thing_.variant) << 16;
  const SceneryDrawing* const its = drawings().find(
      form << 30 | view.drawings(), form << 30 | formerDrawings(view),
      [thing = thing_, sight = view.sight, unit = view.drawnUnit] { return drawThing(thing, tile, sight, unit); });
  const Vec3 at = view.on(seen.foot);
  if (!its || at.z < 1) return;
  const float scale = view.pixels(at.z) / its->unit * size_ * seen.scale;
  const Ruin ruin(seen);
  const float high = scale * ruin.high;
  const Rect& inked = its->inked;
  view.painter.sprite({.name = "", .picture = its->picture},
                      {at.x + (inked.x - its->foot.x) * scale, at.y + (inked.y - its->foot.y) * high,
                       inked.width * scale, inked.height * high},
                      ruin.tint);
}
