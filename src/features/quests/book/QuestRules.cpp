#include "features/quests/QuestRules.h"

#include "core/Hook.h"

QuestState quests::GetQuestState(int quest) {
  bool full = false;
  return GetQuestState(quest, full);
}
QuestState quests::GetQuestState(int, bool& full) {
  noteMissing("UICon_Quest.GetQuestState");
  full = false;
  return QuestState::Invalid;
}
QuestState quests::GetQuestState_LinkedNew(int quest) { return GetQuestState(quest); }
bool quests::CheckQuestOffer(int, int, int) {
  noteMissing("UICon_Quest.CheckQuestOffer");
  return false;
}
