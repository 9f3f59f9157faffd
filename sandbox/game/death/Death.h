#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
void takeToll(Player& player, const Thing& killer);  // he has died: what it costs him, before his client sees him fall
void riseAway(Player& player);                       // where it costs nothing
}
