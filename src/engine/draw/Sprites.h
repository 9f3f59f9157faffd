#pragma once
#include <string>
#include <string_view>

#include "engine/content/ContentPackage.h"
#include "engine/draw/Painter.h"

// Sprites by name, out of the atlases that are loaded.
namespace Sprites {
void addAtlas(std::string_view atlas, const Package& package);  // all sprites of the package's asset of kind "atlas"
void add(std::string_view atlas, Sprite sprite);
void removeAtlas(std::string_view atlas);
bool hasAtlas(std::string_view atlas);

const Sprite* find(std::string_view name);                          // in any atlas, the one loaded first wins
const Sprite* find(std::string_view name, std::string_view atlas);  // none when the atlas is missing or lacks it
}  // namespace Sprites
