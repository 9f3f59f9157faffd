#pragma once
#include <set>

#include "sandbox/game/Player.h"

namespace sandbox {

struct Quest {
  int index = 0;
  bool running = false;
  std::array<int, 5> counts{};
  bool done = false;
};

struct Quests {
  Quest main, special;
  std::vector<Quest> others;  // accepted, three at most
  std::set<int> finished;     // for good
};
Quests& questsOf(Character& who);
void tellQuests(Player& player);  // all of them
bool fulfil(Player& player);  // the running part of the story: only the reward is left; false: none runs

// What somebody's quests let a monster drop beside its own.
std::vector<int> wantedDrops(Player& player, int beast);

}  // namespace sandbox
