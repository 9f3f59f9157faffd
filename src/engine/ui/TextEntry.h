#pragma once
#include "engine/ui/Control.h"

// Writing: what a keyboard sends goes in, the text of the field that has the focus comes out. Whatever a control knows
// of its caret and its letters is defined here too.
namespace TextEntry {
// Keyboards take back and write anew what grows or is corrected, and press the breaks of a pasted text: such a key is
// part of the text behind it, and none of the player's.
bool takes(const std::vector<InputEvent>& events, size_t key);
void write(const InputEvent& text);

void draw(Painter& painter, const Control& field, Rect area, TextStyle style, float alpha, float scale);
}  // namespace TextEntry
