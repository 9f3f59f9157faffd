#pragma once
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"

namespace sandbox {
// What works by itself, two places in each of three sets, and the set that serves.
struct PassiveSkills {
  std::array<int, 6> placed{};
  int set = 0;
};

const SampleRow* skillRow(int skill, int level);          // above its last level, the last; none: null
bool fits(const Character& who, const SampleRow& skill);  // his job
bool learn(Player& player, int skill);                    // false: he can't, or has it
void workOnSelf(Player& player, const SampleRow& skill);
void addBuff(Player& player, int index, bool ofItem, double seconds);
void endBuff(Player& player, int index);  // before its time; not one of an item
}  // namespace sandbox
