#pragma once
#include "engine/ui/Control.h"

// Writing, from what a keyboard sends to what a field shows. One field at a time is written in: `current()`, which
// Control.h declares. Whatever a control knows of its focus, its caret and its letters is defined here too.
namespace TextEntry {
// Whether this press of a key is the keyboard's own doing, and none of the player's: keyboards on a screen take back
// and write anew what grows or is corrected, and press Return for each break of a pasted text. It belongs to the text
// behind it then, and nobody else hears of it.
bool takesKey(const std::vector<InputEvent>& events, size_t key);
void write(const InputEvent& text);  // whole letters, or some that are still being put together

void draw(Painter& painter, const Control& field, Rect area, TextStyle style, float alpha, float scale);
}  // namespace TextEntry
