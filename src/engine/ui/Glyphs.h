#pragma once
#include <string_view>

#include "engine/draw/Painter.h"

// The small signs on buttons, drawn with one pen and in any colour: a sprite "glyph.close", "glyph.back", "glyph.lock",
// …
// `turn`: degrees against the clock. False: there is no such sign.
bool drawGlyph(Painter& painter, std::string_view sprite, Rect area, Color color, float turn = 0);
