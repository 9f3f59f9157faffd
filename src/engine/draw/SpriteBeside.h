#pragma once
#include "engine/draw/Sprites.h"

// Large pictures are opened beside the frames that show them; until then they are empty ones.
namespace Sprites {
const Sprite* findBeside(std::string_view name, std::string_view atlas);  // for whoever asks again in each frame
// One that stands alone in its package, unless the atlas has it already.
void addBeside(std::string_view atlas, const std::string& name, const Package& package);
}  // namespace Sprites
