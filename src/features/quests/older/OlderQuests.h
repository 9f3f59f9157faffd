#pragma once
#include <string>
#include <vector>

#include "ui/items/Reward.h"

// What the older quest book lists, whichever store it is from: quests, missions and achievements read alike.
namespace older {
enum QuestType { Main = 0, Area = 1, Mission = 2, Achieve = 3, Munpa = 4, Sub = 7 };

struct QuestGoal {
  std::string text;
  int count = 0, wanted = 1;
  bool reached() const { return count >= wanted; }
  float part() const { return float(count) / float(wanted < 1 ? 1 : wanted); }
  std::string line() const;  // with how much of it is done
};
struct QuestFacts {
  std::string name, title, explanation;
  std::vector<QuestGoal> goals;  // three at most
  int coins = 0, experience = 0;
  std::vector<Reward> items;  // for the player's own job
};
QuestFacts factsOf(QuestType type, int quest);

// What the player can do about one now.
enum class Act { None, Accept, Wait, Claim, Finished, GiveUp, Hear };
Act actOf(QuestType type, int quest);
const char* wordOf(Act act);

std::vector<int> questsOf(QuestType type, int innerTab);  // in the order in which the book lists them
std::vector<std::string> innerTabsOf(QuestType type);     // an empty one is closed
bool waits(QuestType type, int innerTab);                 // one of these has a reward
bool waits(QuestType type);

// What somebody does for people beside his story, two at a time.
constexpr int areaSlots = 2;
int areaQuest(int slot);  // 0: none
}  // namespace older
