#pragma once
#include "sandbox/game/Player.h"
#include "sandbox/game/Rows.h"

namespace sandbox {
const SampleRow* skillRow(int skill, int level);          // above its last level, the last; none: null
bool fits(const Character& who, const SampleRow& skill);  // his job
bool learn(Player& player, int skill);                    // false: he can't, or has it
bool placePassive(Character& who, int place, int skill);  // 0: nothing; false: it doesn't go there
void workOnSelf(Player& player, const SampleRow& skill);
void addBuff(Player& player, int index, bool ofItem, double seconds);
void endBuff(Player& player, int index);  // before its time; not one of an item
}  // namespace sandbox
