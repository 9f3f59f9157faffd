#pragma once
#include "engine/draw/Painter.h"

// What effects are made of: white, to be tinted.
enum class StrokeShape {
  Ring,    // one turn of a wet brush
  Seal,    // two circles with the eight trigrams between them
  Whirl,   // many strokes around a middle
  Burst,   // strokes from a middle outwards
  Slash,   // a blade's way
  Glow,    // soft light
  Beam,    // light that stands upright
  Smoke,   // a cloud with frayed edges
  Bolt,    // lightning
  Dart,    // something thin that flies to the right
  Petal,   // one leaf
  Chevron  // points down
};
const Sprite& drawnStroke(StrokeShape shape);
