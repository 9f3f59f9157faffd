#pragma once
#include <string>
#include <vector>

// How a quest stands for the player: always derived from what he has, nowhere kept.
enum class QuestState { NotYet = 0, Acceptable = 1, Running = 2, GoalReached = 3, Done = 4, Invalid = 5 };

namespace quests {
QuestState GetQuestState(int quest);
QuestState GetQuestState(int quest, bool& full);  // full: only three accepted ones keep him from this one
QuestState GetQuestState_LinkedNew(int quest);    // a relay counts as one quest
bool CheckQuestOffer(int type, int value);        // one condition of its offer
std::vector<std::string> goalsOf(int quest);      // as players read them, each with what is done of it
}  // namespace quests
