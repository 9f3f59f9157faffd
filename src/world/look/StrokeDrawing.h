#pragma once
#include "engine/draw/Painter.h"

// What effects are made of: white, to be tinted, some with black ink around it, which stays black.
enum class StrokeShape {
  Ring,     // one turn of a wet brush
  Seal,     // two circles with the eight trigrams between them
  Whirl,    // many strokes around a middle
  Burst,    // strokes from a middle outwards
  Slash,    // a blade's way
  Glow,     // soft light
  Beam,     // light that stands upright
  Smoke,    // a cloud with frayed edges
  Bolt,     // lightning
  Dart,     // something thin that flies to the right
  Petal,    // one leaf
  Chevron,  // points down
  Cut,      // one straight stroke, thin at both ends
  Charm,    // a strip of paper with a sign on it
  Crack,    // what a heavy blow leaves in the ground
  Splash    // drops of ink that fly apart
};
StrokeShape strokeShape(std::string_view name);
const Sprite& drawnStroke(StrokeShape shape);
void drawStrokesAhead();  // beside the frames: a blow comes without notice
