#pragma once
#include "engine/Precompiled.h"

// What a trainer asks for before he teaches a skill.
struct SkillNeeds {
  int skill = 0, level = 0;  // one that the player has learnt; his own level
  int64_t coins = 0;
  OrderedMap<int, int> items;  // how many of each
};
namespace GameMain {
extern State<OrderedMap<int, SkillNeeds>> skillNeeds;  // by skill, where it isn't just its book
}
namespace older {
SkillNeeds needsOf(int skill);
}
