#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
bool hasBlocked(Character& who, const Character& speaker);
void tellOfArrival(World& world, const Character& who, bool comes);  // or that he leaves: friends hear it
bool together(World& world, uint32_t one, uint32_t other);           // in one party
bool follows(World& world, uint32_t who);                            // in a party that somebody else leads
}  // namespace sandbox
