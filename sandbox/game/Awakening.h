#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
void showAwakened(Player& player);  // to all who see him, himself too
}
