#pragma once
#include "sandbox/game/Player.h"

// What may be bought so often: for ever, or in a month, a week or a day.
namespace sandbox {

// What is over between two days since 1970: the day, the week, the month. Without a first one nothing is.
std::array<bool, 3> over(uint32_t day, uint32_t today);

// How often he has bought each of a shop's products.
struct Bought {
  std::map<int, int> times;
  uint32_t day = 0;  // of which they tell
  // As they are today: that column says what begins anew with the month, the week or the day (1, 2 and 3).
  std::map<int, int>& today(const Player& player, const char* table, const char* period);
};

void tellLimits(Player& player);  // of what traders sell
}  // namespace sandbox
