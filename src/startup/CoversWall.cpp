#include "startup/CoversWall.h"

#include "engine/draw/Sprites.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"

namespace {
float shapeOf(const Control& control) {
  const Sprite* const sprite = Sprites::toDraw(control.spriteName, control.spriteAtlas);
  if (!sprite || !sprite->picture) return 1;  // nothing to be seen yet
  const Vec2 size = Sprites::sizeOf(*sprite);
  return size.y > 0 ? size.x / size.y : 1;
}
}  // namespace

void CoversWall::fit() {
  Vec2 wall = object().parent()->size();
  if (beyondSafeArea) wall = Canvas::above(object())->object().size() * 2 - wall;  // one side alone may be cut
  const float its = shape > 0 ? shape : shapeOf(object().need<Control>());
  object().placement = {.size = {std::max(wall.x, wall.y * its), std::max(wall.y, wall.x / its)}};
}
