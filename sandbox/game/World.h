#pragma once
#include <cstdint>
#include <map>
#include <string>
#include <vector>

// What the game server remembers, as long as it runs.
struct Character {
  uint32_t unique = 0;
  std::string name;
  int job = 1, gender = 0, model = 1;  // the model is a row of the players' table
  int level = 1;
  int map = 1001;
  int x = 64, y = 60;
  int mainQuest = 1;
  uint32_t made = 0, saved = 0, deletedAt = 0;
  int64_t money = 1000;
};

struct Account {
  uint32_t id = 0;
  std::map<int, std::vector<Character>> characters;  // by channel
  uint32_t inWorld = 0;                              // the character that plays, also while its line is down
};

struct Channel {
  int number = 0;
  std::string world, name;
  int state = 0;  // as the list says it: 0 free, 1 busy, 2 full, 3 closed, and its marks from the fifth bit on
};
