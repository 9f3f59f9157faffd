#pragma once
#include "engine/media/Particles.h"
#include "engine/ui/Widget.h"
#include "world/effects/Strokes.h"

// The light of a piece that is uncovered, with its sparks: the rarer it is, the more. Set it before the light shows.
inline void shine(Widget& light, Color color, int grade) {
  light.color(color);
  if (const auto strokes = light.object().get<Strokes>()) strokes->tint = color;
  Particles& sparks = light.object().need<Particles>();
  sparks.color = color;
  sparks.burst = 8 * grade;
}
