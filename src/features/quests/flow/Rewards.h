#pragma once

namespace quests {
void claim(int quest);  // its goal is reached: the talk about it, then its reward
void restInVillage();   // and on the first map: what he does by himself ends there
}  // namespace quests
