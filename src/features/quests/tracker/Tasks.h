#pragma once
#include <string>
#include <vector>

// All that the player is doing, as the tracker lists it.
struct TrackedTask {
  enum Kind { Quest, Request, Instance } kind = Quest;
  int index = 0;
  std::string title, color;
  std::string mark = "Icon_Mark2";  // "Icon_Mark1": somebody waits for him
  bool done = false;                // its reward waits
  bool runs = false;                // he is at it
  std::vector<std::string> lines;
};

namespace quests {
std::vector<TrackedTask> tracked();
}
