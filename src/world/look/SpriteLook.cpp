#include "world/look/SpriteLook.h"

#include "engine/base/Clock.h"
#include "world/look/FlatSprites.h"
#include "world/look/Ruin.h"

void SpriteLook::drawFlat(const WorldView& view, const Seen& seen) {
  if (stands_) flat::shade(view, seen.foot, height() * seen.scale, colors::white.withAlpha(seen.tint.a * flat::dark));
  if (seen.ring.a > 0) flat::lay(view, flat::ring(), seen.foot, 0.42f * seen.scale, seen.ring);
}

void SpriteLook::draw(const WorldView& view, const Seen& seen) {
  const Sprite* sprite = Sprites::toDraw(sprite_);
  if (!sprite || !sprite->picture) return;
  const float hop = stands_ ? 0 : 0.05f * (1 + std::sin(float(Clock::gameTime()) * 3 + seen.foot.x));
  const Vec3 at = view.on(seen.foot + Vec3{0, hop, 0});
  const float half = view.pixels(at.z) * 0.34f * seen.scale;
  const Ruin ruin(seen);
  const float high = half * ruin.high;
  view.painter.sprite(*sprite, {at.x - half, at.y - 1.9f * high, 2 * half, 2 * high}, ruin.tint);
}
