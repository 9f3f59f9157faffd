#pragma once
#include "engine/base/State.h"
#include "engine/draw/Sprites.h"
#include "world/look/WorldView.h"

// What lies on the ground beneath all that stands.
namespace flat {
void shade(const WorldView& view, Vec3 foot, float size, Color tint);  // of somebody who stands
const Sprite& shadow();                                                // of whatever lies
extern State<float> dark;  // the figures' shadows, 0 to 1: a camera that comes close to somebody makes them fainter
const Sprite& ring();      // white, to be tinted
void lay(const WorldView& view, const Sprite& sprite, Vec3 place, float radius, Color tint = colors::white);
}  // namespace flat
