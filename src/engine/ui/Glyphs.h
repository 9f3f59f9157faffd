#pragma once
#include <string_view>

#include "engine/draw/Painter.h"

// The small signs on buttons, drawn with one pen and in any colour: a sprite "glyph.close", "glyph.back", "glyph.lock",
// …
bool drawGlyph(Painter& painter, std::string_view sprite, Rect area, Color color);  // false: there is no such sign
