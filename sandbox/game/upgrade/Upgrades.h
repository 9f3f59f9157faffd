#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {

struct Enchanted {  // as the answers say it
  int result = 0, level = 0;
};
constexpr int refusedEnchant = 111;
// Tries one item with one stone, by the chances of the table. It takes the money, one stone, and a charm where it is
// protected; of these the client is told but for the stone, which it takes off itself. So it does with a lost item.
Enchanted enchant(Player& player, uint64_t item, uint64_t stone, bool isProtected);
void useUp(Character& who, uint64_t item, int count = 1);               // without a word
int mayProtect(const Character& who, std::span<const uint64_t> items);  // 0, or why not

std::vector<std::pair<int, int>> workedInto(const Item& item);  // options and their amounts, beside the table's
std::vector<std::pair<int, int>> ofSet(int set, int pieces);    // what so many of a set give together

}  // namespace sandbox
