#pragma once
#include <optional>
#include <string>
#include <string_view>

#include "engine/draw/Painter.h"

// Drawn backgrounds by name, for everything that has no picture: "window", "card", "button", "input", "row", "bar", …
struct Look {
  static constexpr float round = 100;  // from this radius on it is a disc

  Color inside, edge;
  float radius = 10, thickness = 2;
  Color letters = colors::white;
  Color bottom = colors::clear;  // unless clear, the inside runs from top to bottom to this
  float shadow = 0;              // how far it reaches
};

namespace Looks {
void define(std::string name, Look look);
const Look* find(std::string_view name);
// What a missing picture is drawn as: the look of its name where one is defined, else a tile in a colour of its own.
void drawMissing(Painter& painter, std::string_view spriteName, Rect area, Color tint, float scale, float turn = 0);
void draw(Painter& painter, const Look& look, Rect area, Color tint, float scale);
// Pictures that only say whether a button can be used. The button keeps the look of its layout and is dimmed or not.
void defineState(std::string spriteName, bool usable);
std::optional<bool> stateOf(std::string_view spriteName);
Color shade(bool usable, bool pressed);  // what a button's colours are multiplied with
}  // namespace Looks
