#pragma once
#include <string>
#include <string_view>

#include "engine/content/ContentPackage.h"
#include "engine/draw/Painter.h"

// Sprites by name, out of the atlases that are loaded. In a package
// - an asset of kind "sprite" is a PNG or JPG;
// - an asset of kind "atlas" is JSON: the name of its picture, a "sprite" of the same package, and the sprites in it as
//   pixels from the top left with the border that keeps its size (0 when left out):
//   {"picture": "ui", "sprites": {"UI_Btn1": [0, 0, 96, 48, 12], "Coin": [96, 0, 32, 32]}}
namespace Sprites {
// False, with a line in the log, when the package lacks the atlas or it can't be read. Sprites that are there already
// are replaced.
bool addAtlas(std::string_view atlas, const Package& package);
void add(std::string_view atlas, Sprite sprite);
// Opens an atlas's picture beside the frames, before the first of its sprites is asked for.
void openAhead(std::string_view atlas);
void removeAtlas(std::string_view atlas);
bool hasAtlas(std::string_view atlas);

// Stay valid until their atlas is removed.
const Sprite* find(std::string_view name);                          // in any atlas, the one loaded first wins
const Sprite* find(std::string_view name, std::string_view atlas);  // none when the atlas lacks it; empty: any atlas

// A picture that stands alone in its package; without pixels when it is missing or damaged.
Sprite fromPackage(std::string_view name, const Package& package);
}  // namespace Sprites
