#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
void noteDuel(World& world, const Character& winner, const Character& loser);  // in the books of both
std::string victorsMessage(World& world, Number killer);                       // to whomever he strikes down
}  // namespace sandbox
