#include "core/Items.h"
#include "core/Names.h"
#include "core/Quests.h"
#include "core/TableHooks.h"
#include "core/Texts.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "ui/Toasts.h"

namespace {
constexpr int exileQuest = 20001;

// The more often somebody was exiled, the more there is to pick up.
int exileCount() {
  const auto me = field::MyCharacterNow();
  return (me ? me->exConvictCnt : 0) * 2 + 10;
}

bool isOwned(int item) {
  return std::any_of(GameMain::inventoryItems_New.begin(), GameMain::inventoryItems_New.end(),
                     [&](const auto& owned) { return owned.second.index == item; });
}

// Main quests are done in the order of their numbers.
bool isDone(const _TextData_QuestInfo_New& quest) {
  switch (QuestType_New(quest.iQuest_Type)) {
    case QuestType_New::Main: return quest.iQuest_Index < GameMain::mainQuest.iQuestIndex;
    case QuestType_New::Sub: return holds(GameMain::listCompleteSubQIDX, quest.iQuest_Index);
    case QuestType_New::Special: return holds(GameMain::listCompleteSpecialQIDX, quest.iQuest_Index);
    default: return false;
  }
}

// How far the player is with a quest; none, and a line in the log, when its state makes no sense.
std::optional<std::array<int, 5>> countsOf(const _TextData_QuestInfo_New& quest) {
  const int index = quest.iQuest_Index;
  switch (QuestType_New(quest.iQuest_Type)) {
    case QuestType_New::Main:
      if (index == GameMain::mainQuest.iQuestIndex) return GameMain::mainQuest.counts();
      Log::error("메인퀘스트 오류{}", index);
      return {};
    case QuestType_New::Sub: return GameMain::dic_RegistSubQuestData.get(index).counts();
    case QuestType_New::Special:
      return index == GameMain::specialQuest.iQuestIndex ? GameMain::specialQuest.counts() : std::array<int, 5>{};
    default: Log::error("작성 안된 퀘스트 타입{}", index); return {};
  }
}

bool isRunning(const _TextData_QuestInfo_New& quest) {
  const int index = quest.iQuest_Index;
  switch (QuestType_New(quest.iQuest_Type)) {
    case QuestType_New::Sub: return GameMain::dic_RegistSubQuestData.contains(index);
    case QuestType_New::Special: return GameMain::specialQuest.iQuestIndex == index;
    default: return false;
  }
}

// What a condition of an offer lacks, as the player reads it; none: it is met.
std::optional<std::string> missing(int type, int var) {
  using enum QuestOfferConditionType;
  const auto say = [](const char* message, const char* placeholder, const std::string& what) {
    return GameMain::GetTranslationFile(std::string("UI.QUSETINFO.MSG.") + message, placeholder, what);
  };
  const auto me = field::MyCharacterNow();
  switch (const QuestOfferConditionType condition{type}) {
    case None: return {};
    case PrecedingQuest: {
      const auto* before = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(var);
      if (before && isDone(*before)) return {};
      return before ? say("1", "<QUEST_NAME>", before->strQuest_Name) : "";
    }
    case ContainItem:
    case UseItem: {
      if (isOwned(var)) return {};
      const auto* item = TextDataHolder::GetTextData_ItemInfo().find(var);
      if (!item) return "";
      return condition == UseItem ? say("4", "<ITEMNAME>", item->strItem_Name) : say("2", "<ITEM>", item->strItem_Name);
    }
    case LimitLevel:
      if (me && me->level >= var) return {};
      return say("3", "<LEVEL>", std::to_string(var));
    case PCGrade:
      if (me && int(me->grade) >= var) return {};
      return say("5", "<PCGRADE>", UIManager::GetGrade(PCGrade_4725K(var)));
  }
  return "";
}
}  // namespace

std::vector<const QuestData_Main*> TextData_QuestInfo::GetCurruntQuestList() const {
  std::vector<const QuestData_Main*> quests{&GameMain::specialQuest, &GameMain::mainQuest};
  for (const auto& [index, quest] : GameMain::dic_RegistSubQuestData) quests.push_back(&quest);
  return quests;
}

std::string TextData_QuestInfo::GetQuestTypeName(QuestType_New eQuestType) const {
  std::string name;
  if (eQuestType == QuestType_New::Special) return tr("UI.Skill.Tap.Special");
  if (eQuestType == QuestType_New::Main) name = tr("UI.QUEST.MAINQUEST");
  if (eQuestType == QuestType_New::Sub) name = tr("UI.QUEST.SUBQUEST");
  return name.empty() ? tr("UI.QUESTINFO.TYPE.MISSION") : name;
}

bool TextData_QuestInfo::CheckQuestCondition_New(int qid, bool ararm) const {
  const Row* quest = m_dicTextData_QuestInfo_New.find(qid);
  return quest && std::all_of(quest->List_QuestOffer.begin(), quest->List_QuestOffer.end(), [&](const auto& offer) {
           return _CheckQuestCondition_New(offer.iQuest_Offer_Type, offer.iQuest_Offer_Value, false, ararm);
         });
}
bool TextData_QuestInfo::_CheckQuestCondition_New(int type, int var, bool, bool ararm) const {
  const std::optional<std::string> lacks = missing(type, var);
  if (lacks && ararm && !lacks->empty()) toast(*lacks);
  return !lacks;
}

std::optional<std::array<TextData_QuestInfo::Progress, 5>> TextData_QuestInfo::IsQuestNowUsed(int QuestId) const {
  const Row* quest = m_dicTextData_QuestInfo_New.find(QuestId);
  if (!quest) return {};
  const bool done = !isRunning(*quest) && isDone(*quest);
  const auto counts = done ? std::array<int, 5>{} : countsOf(*quest);
  if (!counts) return {};
  std::array<Progress, 5> progress;
  for (size_t i = 0; i < progress.size() && i < quest->List_QuestTarget.size(); ++i) {
    const int needed = QuestId == exileQuest ? exileCount() : quest->List_QuestTarget[i].iQuest_Goal_Var;
    if (needed > 0) progress[i] = {done ? needed : (*counts)[i], needed};
  }
  return progress;
}

bool TextData_QuestInfo::IsClear_New(int QuestIndex, int GoalCnt1, int GoalCnt2, int GoalCnt3, int GoalCnt4,
                                     int GoalCnt5) const {
  constexpr int doneWithFirstProgress = 3;
  const Row* quest = m_dicTextData_QuestInfo_New.find(QuestIndex);
  if (!quest) return false;
  const std::array counts{GoalCnt1, GoalCnt2, GoalCnt3, GoalCnt4, GoalCnt5};
  if (quest->iQuest_Tutorial == doneWithFirstProgress)
    return std::any_of(counts.begin(), counts.end(), [](int count) { return count > 0; });
  for (size_t i = 0; i < counts.size() && i < quest->List_QuestTarget.size(); ++i) {
    const auto& goal = quest->List_QuestTarget[i];
    int needed = goal.iQuest_Goal_Var;
    if (goal.iQuest_Goal_Type == int(GoalType::Nothing)) needed = 0;
    if (goal.iQuest_Goal_Type == int(GoalType::Move)) needed = 1;
    if (goal.iQuest_Goal_Type == int(GoalType::Exile)) needed = exileCount();
    if (counts[i] < needed) return false;
  }
  return true;
}

bool TextData_QuestInfo::IsClear(const QuestData_Main& questData_Main) const {
  const auto [a, b, c, d, e] = questData_Main.counts();
  return IsClear_New(questData_Main.iQuestIndex, a, b, c, d, e);
}

std::string TextData_QuestInfo::GetOfferTypeKey(int i32OfferType) const {
  bool found = false;
  const std::string label = GameMain::GetTranslationFile("UI.QUEST.OFFER.TYPE." + std::to_string(i32OfferType), found);
  return found ? label : std::string();
}

std::string TextData_QuestInfo::GetOfferTypeValue(int i32OfferType, int i32OfferValue, bool bBoundType) const {
  using enum QuestOfferConditionType;
  switch (QuestOfferConditionType(i32OfferType)) {
    case PrecedingQuest: {
      const Row* quest = m_dicTextData_QuestInfo_New.find(i32OfferValue);
      return quest ? quest->strQuest_Name : std::string();
    }
    case ContainItem:
    case UseItem: {
      const auto* item = TextDataHolder::GetTextData_ItemInfo().find(i32OfferValue);
      return item ? item->GetName(bBoundType) : std::string();
    }
    case LimitLevel: return std::to_string(i32OfferValue);
    case PCGrade: return UIManager::GetGrade(PCGrade_4725K(i32OfferValue));
    default: return {};
  }
}

std::optional<std::vector<std::string>> TextData_QuestInfo::GetQuestOfferString(int i32QuestIndex, bool) const {
  const Row* quest = m_dicTextData_QuestInfo_New.find(i32QuestIndex);
  // A relay is offered as a whole, by its first quest.
  if (quest && quest->iQuest_Link > 0) quest = m_dicTextData_QuestInfo_New.find(quest->iQuest_Link_StartIndex);
  if (!quest) return {};
  std::vector<std::string> lines;
  for (const auto& offer : quest->List_QuestOffer) {
    const std::string label = GetOfferTypeKey(offer.iQuest_Offer_Type);
    if (!label.empty())
      lines.push_back(
          label + " : " +
          GetOfferTypeValue(offer.iQuest_Offer_Type, offer.iQuest_Offer_Value, offer.bQuest_Offer_BoundType));
  }
  return lines;
}

const std::vector<QuestReward>& TextData_QuestInfo::GetRewardItem(JOB_TYPE Job, int Questindex) const {
  static const std::vector<QuestReward> none;
  const Row* quest = m_dicTextData_QuestInfo_New.find(Questindex);
  if (const auto* rewards = quest ? quest->dicQuest_RewardItem.find(Job) : nullptr) return *rewards;
  Log::error("잘못된 퀘스트 보상 요청 {} / {}", nameOrNumber(Job), Questindex);
  return none;
}
