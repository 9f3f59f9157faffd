#pragma once
#include "sandbox/game/World.h"

namespace sandbox {
void equip(World& world, Character& who);  // a newcomer, with what he starts with; nobody gets it twice
}
