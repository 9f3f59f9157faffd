#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
void changeFortune(Player& player);  // to the pages that he wants with the equipment that he wears now
}
