#pragma once
#include <memory>

#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"

struct SDL_Surface;

// The fonts of this device, found by name.
namespace Fonts {
struct Look {
  Typeface face = Typeface::Plain;
  bool bold = false, italic = false;
  bool foreign = false;  // letters that the face lacks, such as Chinese ones
  bool operator==(const Look&) const = default;
};

// Of letters of size 1: how far a line's letters reach above and below the line they stand on.
float ascent(const Look& look);
float descent(const Look& look);
float advance(char32_t letter, const Look& look);   // how far the next letter stands to the right
bool isForeign(char32_t letter, const Look& look);  // the face lacks it, and another font has it

// White letters of so many pixels, in a line; none when the device has no font at all, or no memory. `above`: how many
// rows of the picture lie above the line they stand on.
SDL_Surface* draw(const std::string& text, const Look& look, float pixels, int* above = nullptr);
// What stands out by so many pixels on each side of letters that a font has drawn; the picture is larger by as much.
SDL_Surface* outlineOf(const SDL_Surface& letters, int width, Color color);

// White letters with their outline as one picture: what is drawn by the hundred, at ever new sizes, costs less so.
std::shared_ptr<Picture> picture(const std::string& letters, const Look& look, float pixels, Color outline);
}  // namespace Fonts
