// Stands in until the drawing is there; its definitions give way to the real ones.
#include "engine/draw/Sprites.h"
__attribute__((weak)) TextSize measureText(std::string_view t, const TextStyle& s, float) { return {float(t.size()) * s.size / 2, s.size, 1}; }
__attribute__((weak)) const Sprite* Sprites::find(std::string_view) { return nullptr; }
__attribute__((weak)) const Sprite* Sprites::find(std::string_view, std::string_view) { return nullptr; }
