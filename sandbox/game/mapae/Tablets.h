#pragma once
#include "net/packets/Field.h"
#include "sandbox/game/Player.h"

// Tablets, and the horses that they call. How many copies somebody has stands among his cards.
namespace sandbox {
void tellTablet(Player& player, int tablet);  // its copies have changed
SP_Ride rides(const Character& who);          // for those who see him
}  // namespace sandbox
