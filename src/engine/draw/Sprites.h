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
//
// A package's pictures are large, and most are never shown. So each stays closed until somebody asks for one of its
// sprites; then every sprite of it becomes a picture of its own, which rests until it is shown (see Picture.h).
namespace Sprites {
// --- what there is

// False, with a line in the log, when the package lacks the atlas or it can't be read. Sprites that are there already
// are replaced.
bool addAtlas(std::string_view atlas, const Package& package);
void add(std::string_view atlas, Sprite sprite);  // drawn by the program, in place of one of that name
// One that stands alone in its package. Nothing happens when the atlas has it already.
void add(std::string_view atlas, const std::string& name, const Package& package);
void removeAtlas(std::string_view atlas);
bool hasAtlas(std::string_view atlas);

// --- who asks for it. No atlas means any, and the one loaded first wins. None when there is no such sprite; others
// stay valid until their atlas is removed.

// For what is drawn in each frame. No frame waits: the picture is opened beside them, and clear until then.
const Sprite* toDraw(std::string_view name, std::string_view atlas = {});
// For whoever needs its pixels or its size in this call, which waits while the picture is opened.
const Sprite* find(std::string_view name, std::string_view atlas = {});
void openAhead(std::string_view atlas);  // beside the frames, so that nobody has to wait later

Vec2 sizeOf(const Sprite& sprite);  // of one with a picture: in pixels, as it was painted
}  // namespace Sprites
