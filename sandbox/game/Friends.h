#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
bool hasBlocked(Character& who, const Character& speaker);
bool together(World& world, uint32_t one, uint32_t other);  // in one party
}  // namespace sandbox
