#include "features/quests/older/OlderQuests.h"

#include "core/Player.h"
#include "core/Quests.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/settings/TextData_Define.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/missions/Missions.h"
#include "ui/Helpers.h"

namespace {
using namespace older;
using Row = _TextData_QuestInfo_New;
using MissionType = missions::Type;
constexpr MissionType periods[] = {MissionType::Day, MissionType::Week, MissionType::Month};

const TextData_QuestInfo& table() { return TextDataHolder::GetTextData_QuestInfo(); }
bool isMission(QuestType type) { return type == Mission || type == Achieve; }
bool isFinished(int quest) { return holds(GameMain::listCompleteSubQIDX, quest); }

// --- how far he is

std::array<int, 5> countsOf(QuestType type, int quest) {
  if (type == Munpa) return {GameMain::dicQuest_Munpa_New.get(quest)._i32CurValue};
  if (type == Main && quest != GameMain::mainQuest.iQuestIndex) return {};
  const QuestData_Main* const mine = quests::running(quest);
  return mine ? mine->counts() : std::array<int, 5>{};
}
bool isPast(QuestType type, int quest) {
  return type == Main ? quest < GameMain::mainQuest.iQuestIndex : type != Munpa && isFinished(quest);
}
std::vector<QuestGoal> goalsOf(QuestType type, const Row& quest) {
  constexpr size_t most = 3;
  std::vector<QuestGoal> goals;
  const auto counts = countsOf(type, quest.iQuest_Index);
  for (size_t i = 0; i < std::min(quest.List_QuestTarget.size(), type == Munpa || type == Area ? 1 : most); ++i) {
    const auto& goal = quest.List_QuestTarget[i];
    const int wanted = std::max(goal.iQuest_Goal_Var, 1);
    if (i > 0 && (goal.iQuest_Goal_Type == 0 || goal.iQuest_Goal_Var < 1)) continue;
    goals.push_back(
        {table().GetQuestGoal(quest.iQuest_Index, goal.iQuest_Goal_Type, goal.targetFor(player::jobColumn()), 0),
         isPast(type, quest.iQuest_Index) ? wanted : counts[i], wanted});
  }
  return goals;
}
QuestFacts missionFacts(int mission) {
  const auto* const its = missions::row(mission);
  if (!its) return {};
  QuestFacts facts{.name = its->_Str_Name, .title = its->_Str_Name};
  const std::string text = TextDataHolder::GetTextData_Mission().GetProcessString(mission);
  facts.goals = {{text, GameMain::dicQuest_Achieve.get(mission).iGoalCnt, its->_iTargetValue}};
  for (const Reward& reward : missions::rewardsOf(*its))
    if (reward.kind == Reward::Money && enum_CostType(reward.index) == enum_CostType::Coin)
      facts.coins += int(reward.count);
    else
      facts.items.push_back(reward);
  return facts;
}

Act missionAct(int mission) {
  const QuestData state = GameMain::dicQuest_Achieve.get(mission);
  return state.bReward ? Act::None : missions::canClaim(mission) ? Act::Claim : Act::Wait;
}
}  // namespace

std::string older::QuestGoal::line() const { return fmt::format("{} ({}/{})", text, count, wanted); }

older::QuestFacts older::factsOf(QuestType type, int quest) {
  if (isMission(type)) return missionFacts(quest);
  const Row* const row = quests::row(quest);
  if (!row) return {};
  QuestFacts facts{.name = row->strQuest_Name,
                   .title = row->strQuest_Title.empty() ? row->strQuest_Name : row->strQuest_Title,
                   .explanation = brokenLines(row->strQuest_Explain),
                   .goals = goalsOf(type, *row),
                   .coins = row->iQuest_RewardCoin,
                   .experience = row->iQuest_RewardExp};
  for (const QuestReward& item : table().GetRewardItem(player::job(), quest))
    if (TextDataHolder::GetTextData_ItemInfo().find(item.ItemIndex))
      facts.items.push_back(Reward::item(item.ItemIndex, item.ItemValue, item.BoundType));
  return facts;
}

older::Act older::actOf(QuestType type, int quest) {
  const auto reached = [&] {  // also what the book has no line for
    const QuestData_Main* const mine = type == Main || type == Sub ? quests::running(quest) : nullptr;
    if (mine) return table().IsClear(*mine);
    const auto goals = factsOf(type, quest).goals;
    return std::all_of(goals.begin(), goals.end(), [](const QuestGoal& goal) { return goal.reached(); });
  };
  switch (type) {
    case Main:
      if (quest != GameMain::mainQuest.iQuestIndex) return Act::Hear;
      return !GameMain::mainQuest.bProgress ? Act::Accept : reached() ? Act::Claim : Act::Wait;
    case Sub: return isFinished(quest) ? Act::Hear : reached() ? Act::Finished : Act::GiveUp;
    case Area: return isFinished(quest) || quests::running(quest) ? Act::None : Act::Accept;
    case Munpa:
      return GameMain::dicQuest_Munpa_New.get(quest)._bReward ? Act::None : reached() ? Act::Claim : Act::Wait;
    case Mission: return missionAct(quest);
    case Achieve: return missionAct(quest) == Act::Claim ? Act::Claim : Act::None;
  }
  return Act::None;
}
const char* older::wordOf(Act act) {
  switch (act) {
    case Act::Accept: return "수락";
    case Act::Wait: return "진행 중";
    case Act::Claim: return "보상 받기";
    case Act::Finished: return "목표 달성";
    case Act::GiveUp: return "포기";
    case Act::Hear: return "다시 듣기";
    case Act::None: break;
  }
  return "";
}

// --- the lists

namespace {
std::vector<int> found(QuestType type, int tab) {
  constexpr int lastOfStory = 10'000;
  std::vector<int> list;
  if (type == Munpa) return GameMain::dicQuest_Munpa_New.keys();
  if (isMission(type)) {
    for (const auto& [mission, state] : GameMain::dicQuest_Achieve)
      if (const auto* const its = missions::row(mission);
          its && (type == Achieve ? its->_e_Type == MissionType::Character && int(its->_e_InnerType) == tab
                                  : size_t(tab) < std::size(periods) && its->_e_Type == periods[tab]))
        list.push_back(mission);
    if (type == Achieve) std::sort(list.begin(), list.end());
    return list;
  }
  const QuestType_New wanted = type == Main ? QuestType_New::Main : QuestType_New::Sub;
  for (const auto& [index, quest] : table().m_dicTextData_QuestInfo_New)
    if (quest.iQuest_Type == int(wanted) && quest.iQuest_Tab == tab &&
        (type == Area || (type == Main ? index <= std::min(GameMain::mainQuest.iQuestIndex, lastOfStory)
                                       : isFinished(index) || quests::running(index))))
      list.push_back(index);
  return list;
}
enum class Place { Top, Stays, Bottom };
Place placeOf(QuestType type, int quest) {
  if (type == Area || type == Munpa) return Place::Stays;
  if (type == Main || type == Sub) return Place::Top;
  const Act act = actOf(type, quest);
  return act == Act::Claim ? Place::Top : type == Mission && act == Act::None ? Place::Bottom : Place::Stays;
}
}  // namespace

// One after the other goes to the top, so the last one of them ends there: the story reads newest first.
std::vector<int> older::questsOf(QuestType type, int innerTab) {
  const std::vector<int> all = found(type, innerTab);
  std::vector<int> list;
  for (const Place place : {Place::Top, Place::Stays, Place::Bottom})
    for (const int quest : all)
      if (placeOf(type, quest) == place) list.insert(place == Place::Top ? list.begin() : list.end(), quest);
  return list;
}
// Regions that open later stand at the end. Until then their names are empty.
static std::vector<std::string> regions(int tabsOf, size_t alwaysOpen) {
  constexpr const char* maps[] = {"bJinAgSanMapOpen", "bKoreaStraitMapOpen", "bIzuharaMapOpen", "hukuokaMapOpen"};
  std::vector<std::string> names = table().TapInfo.get(tabsOf);
  for (size_t i = 0; i < std::size(maps) && alwaysOpen + i < names.size(); ++i)
    if (!TextDataHolder::GetTextData_Define().has(maps[i])) names[alwaysOpen + i].clear();
  return names;
}
std::vector<std::string> older::innerTabsOf(QuestType type) {
  switch (type) {
    case Main: return regions(0, 5);
    case Sub:
    case Area: return regions(1, 4);
    case Mission: return {"일일", "주간", "월간"};
    case Achieve: return {"성장", "전투", "기타", "문파"};
    case Munpa: break;
  }
  return {};
}
bool older::waits(QuestType type, int innerTab) {
  const std::vector<int> all = found(type, innerTab);
  return std::any_of(all.begin(), all.end(), [type](int quest) {
    return type == Area ? actOf(Sub, quest) == Act::Finished : actOf(type, quest) == Act::Claim;
  });
}
bool older::waits(QuestType type) {
  for (int tab = 0; tab < int(std::max(innerTabsOf(type).size(), size_t(1))); ++tab)
    if (waits(type, tab)) return true;
  return false;
}
int older::areaQuest(int slot) {
  const std::vector<int> mine = GameMain::dic_RegistSubQuestData.keys();
  return size_t(slot) < mine.size() ? mine[size_t(slot)] : 0;
}
