#pragma once
#include "engine/draw/Painter.h"

// Prepares all that a graphics card needs to draw, and leaves out what the card does by itself: for measuring.
std::unique_ptr<Painter> unseenPainter(int width, int height);
