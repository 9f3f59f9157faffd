#pragma once
#include "sandbox/game/Player.h"

// What may be bought so often: for ever, or in a month, a week or a day.
namespace sandbox {

// What is over between two days since 1970: the day, the week, the month. Without a first one nothing is.
std::array<bool, 3> over(uint32_t day, uint32_t today);

struct Shop {
  const char* table;
  const char* whose;   // this column says whose purchases count: 1 the account's, else the character's
  const char* period;  // and that one what begins anew with the month, the week or the day (1, 2 and 3)
};
int& timesBought(Player& player, const Shop& shop, int product);  // as it counts today

void tellLimits(Player& player);  // of what traders sell
}  // namespace sandbox
