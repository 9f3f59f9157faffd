#pragma once
#include "sandbox/game/Goods.h"

namespace sandbox {
// An item by mail, for a week. He hears of it when he is there.
void sendGift(World& world, Character& to, const char* from, const char* words, int item, int count,
              bool bound = false);
void sendGifts(World& world, Character& to, const char* from, const char* words,
               const std::vector<Pile>& gifts);  // four
// What he has earned already: by mail, when his bag is full.
void giveOrSend(Player& player, int item, int count = 1, bool bound = false);
size_t waitingMail(Player& player);  // with gifts that he hasn't taken
}  // namespace sandbox
