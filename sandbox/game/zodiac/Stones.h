#pragma once
#include "sandbox/game/Player.h"

// Zodiac stones: one for each sign, in each set of equipment. The last one is the one that blesses.
namespace sandbox {

constexpr size_t signs = 12;
using Stones = std::array<int32_t, signs + 1>;
Stones& stonesOf(Player& player);  // those in force now
template <class Packet>
void fillStones(Player& player, Packet& packet) {
  const Stones& stones = stonesOf(player);
  std::copy_n(stones.begin(), signs, packet.EquipZodiacStone.begin());
  packet.BonusZodiacStone = stones[signs];
}
void countStones(Player& player);  // what they give, after a change

}  // namespace sandbox
