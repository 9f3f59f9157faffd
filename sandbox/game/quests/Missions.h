#pragma once
#include "net/packets/Quests.h"
#include "sandbox/game/Goods.h"

namespace sandbox {

struct Gains {  // of several rewards together
  int64_t coins = 0, rubies = 0, silver = 0, exp = 0;
  std::vector<Pile> items;
  int next = 0;  // how far the follower is already
  // What such a row promises his job; false: no room beside the others, which aren't in his bag yet.
  bool takeItem(const Character& who, const SampleRow& row);
};
void handOut(Player& player, const Gains& gains);
int claimRequest(Player& player, int index, Gains& gains);
int acceptRequest(Player& player, int index);  // of a scroll; gives a Refusal
std::vector<int> offeredRequests(Character& who);
void redrawRequests(Character& who);  // for another day
void tellRequests(Player& player);

void addMissions(Player& player, SP_MyQuestInfo& info);
bool rewardMission(Player& player, const CP_Quest_Process& asked);  // false: it's about something else
}  // namespace sandbox
