#pragma once
#include "sandbox/game/World.h"

namespace sandbox {
bool huntsAlone(const World& world, Character& who);  // his player has left him to it
}
