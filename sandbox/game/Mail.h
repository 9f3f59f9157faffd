#pragma once
#include "sandbox/game/World.h"

namespace sandbox {
// An item by mail, for a week. He hears of it when he is there.
void sendGift(World& world, Character& to, const char* from, const char* words, int item, int count);
size_t waitingMail(Player& player);  // with gifts that he hasn't taken
}  // namespace sandbox
