#pragma once
#include "engine/draw/InkSheet.h"
#include "world/look/FigureDrawing.h"

// Somebody of the game before the light of a film.
struct Actor {
  FigureLook look;
  Vec2 feet;  // in the picture
  float tall;
  FigureMoment moment;
  Vec3 wind;  // where cloth and hair are blown to
};
struct Backlight {
  Vec2 sun;
  Color rim, ink;
  float dark;  // 1: a silhouette
};
void paint(InkSheet& picture, const Actor& actor, const Backlight& light);
