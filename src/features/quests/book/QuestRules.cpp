#include "features/quests/QuestRules.h"

#include "core/WordParticles.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "ui/badges/Hooks.h"

namespace {
using Row = _TextData_QuestInfo_New;
using enum QuestState;
constexpr size_t mostAccepted = 3;

const TextData_QuestInfo& table() { return TextDataHolder::GetTextData_QuestInfo(); }
QuestState progress(const QuestData_Main& quest) { return table().IsClear(quest) ? GoalReached : Running; }

bool isOffered(const Row& quest) {
  return std::all_of(quest.List_QuestOffer.begin(), quest.List_QuestOffer.end(), [&](const Row::QuestOffer& offer) {
    return quests::CheckQuestOffer(offer.iQuest_Offer_Type, offer.iQuest_Offer_Value);
  });
}

QuestState ofStory(int first, int last) {
  const QuestData_Main& story = GameMain::mainQuest;
  if (last < story.iQuestIndex) return Done;
  if (story.iQuestIndex < first) return NotYet;
  if (!story.bProgress) return Acceptable;
  return story.iQuestIndex == last ? progress(story) : Running;
}
QuestState ofPeople(const Row& quest, bool& full) {
  if (holds(GameMain::listCompleteSubQIDX, quest.iQuest_Index)) return Done;
  const auto& accepted = GameMain::dic_RegistSubQuestData;
  if (const QuestData_Main* mine = accepted.find(quest.iQuest_Index)) return progress(*mine);
  full = accepted.size() >= mostAccepted;
  return !full && isOffered(quest) ? Acceptable : NotYet;
}
QuestState special(int quest) {
  const QuestData_Main& mine = GameMain::specialQuest;
  if (holds(GameMain::listCompleteSpecialQIDX, quest)) return Done;
  if (quest == mine.iQuestIndex) return mine.bProgress ? progress(mine) : Acceptable;
  const size_t taken = GameMain::dic_RegistSubQuestData.size() + (mine.iQuestIndex != 0);
  return taken <= mostAccepted && table().CheckQuestCondition_New(quest, false) ? Acceptable : NotYet;
}
}  // namespace

int badges::GetQuestState(int quest) { return int(quests::GetQuestState(quest)); }

QuestState quests::GetQuestState(int quest) {
  bool full = false;
  return GetQuestState(quest, full);
}
QuestState quests::GetQuestState(int index, bool& full) {
  full = false;
  const Row* quest = row(index);
  switch (quest ? QuestType_New(quest->iQuest_Type) : QuestType_New::Null) {
    case QuestType_New::Main: return ofStory(index, index);
    case QuestType_New::Sub: return ofPeople(*quest, full);
    case QuestType_New::Special: return special(index);
    default: return Invalid;
  }
}

// Some quests begin by using an item: never from the book.
bool quests::CheckQuestOffer(int type, int value) {
  return type != int(QuestOfferConditionType::UseItem) && table()._CheckQuestCondition_New(type, value, false, false);
}

std::vector<std::string> quests::goalsOf(int quest) {
  std::vector<std::string> goals = table().FindString_Of_Goal(quest);
  for (std::string& goal : goals) goal = replaced(withParticles(goal), "  ", " ");
  return goals;
}

QuestState quests::GetQuestState_LinkedNew(int index) {
  const Row* quest = row(index);
  const int start = quest ? quest->iQuest_Link_StartIndex : -1;
  if (start == -1) return GetQuestState(index);
  const auto* relay = table().m_dicTextData_LinkedQuestInfo.find(start);
  const Row* first = row(start);
  if (!relay || !first) return Invalid;
  const int last = relay->Int32_EndQuestIndex;
  if (quest->iQuest_Type == int(QuestType_New::Main)) return ofStory(start, last);
  if (quest->iQuest_Type != int(QuestType_New::Sub)) return GetQuestState(index);
  const auto left = std::count_if(relay->List_QuestIndex.begin(), relay->List_QuestIndex.end(),
                                  [](int one) { return !holds(GameMain::listCompleteSubQIDX, one); });
  if (left == 0) return Done;
  if (const QuestData_Main* mine = GameMain::dic_RegistSubQuestData.find(index))
    return left == 1 ? progress(*mine) : Running;
  return isOffered(*first) ? Acceptable : NotYet;
}
