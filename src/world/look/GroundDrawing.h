#pragma once
#include "engine/draw/Painter.h"
#include "world/look/MapPlan.h"

// The ground of a map comes in square pictures. Edges between surfaces wander by themselves.
constexpr int pieceTiles = 8, tilePixels = 64;
std::shared_ptr<Picture> drawGround(const MapPlan& plan, int pieceX, int pieceY, bool grass);
