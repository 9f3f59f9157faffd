#include "ui/badges/QuestBadges.h"

#include "core/Quests.h"
#include "core/ScreenHooks.h"
#include "data/quests/TextData_Mission.h"
#include "data/quests/TextData_Request.h"
#include "engine/base/Lists.h"
#include "ui/badges/BadgeManager_New.h"
#include "ui/badges/Hooks.h"
#include "ui/framework/UIManager.h"

namespace BadgeManager_New {
State<QuestsByTab> Dic_QuestTap_QuestIndex = fresh, Dic_QuestTap_QuestIndex_NeedCheck = fresh;
State<int> i32MissionTest = freshPerRun;
State<OrderedMap<int, bool>> Dic_MissionList = fresh;
}  // namespace BadgeManager_New

namespace {
using BadgeManager_New::QuestsByTab, BadgeManager_New::Dic_QuestTap_QuestIndex,
    BadgeManager_New::Dic_QuestTap_QuestIndex_NeedCheck;
using Icon = enum_MenuIcon_New;
constexpr int acceptable = 1, goalReached = 3;  // answers of GetQuestState

std::vector<int> candidates(QuestType_New type) {
  std::vector<int> quests;
  if (type == QuestType_New::Main) quests = {GameMain::mainQuest.iQuestIndex};
  if (type == QuestType_New::Special) quests = {GameMain::specialQuest.iQuestIndex};
  if (type == QuestType_New::Sub)
    for (const auto& [index, quest] : GameMain::dic_RegistSubQuestData) quests.push_back(quest.iQuestIndex);
  return quests;
}

// Those of a tab that stand so are added to the list.
void collect(QuestsByTab& quests, QuestType_New type, int state) {
  const auto& rows = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
  for (int index : candidates(type)) {
    const _TextData_QuestInfo_New* row = rows.find(index);
    if (!row || badges::GetQuestState(index) != state) continue;
    if (state == acceptable && row->iQuest_Type != int(QuestType_New::Special)) continue;
    addOnce(quests[type], index);
  }
}

void settle() {
  using BadgeManager_New::waits;
  BadgeManager_New::OnOffMeNuIcon(Icon::Mission, !Dic_QuestTap_QuestIndex.empty() ||
                                                     !Dic_QuestTap_QuestIndex_NeedCheck.empty() ||
                                                     waits(QuestType_New::Region) || waits(QuestType_New::Mission));
  if (!UIManager::CheckUIActive(enum_UICon::UICon_Quest)) return;
  BadgeManager_New::redraw(enum_UICon::UICon_Quest);
  screen::updateQuests();
}

void remove(QuestsByTab& quests, const std::vector<int>& gone) {
  for (auto& [type, list] : quests) removeAll(list, gone);
  dropEmpty(quests);
  settle();
}
}  // namespace

bool BadgeManager_New::waits(QuestType_New type) {
  const auto& requests = GameMain::dic_RegistRequestData;
  if (type == QuestType_New::Mission) return !TextDataHolder::GetTextData_Mission().Get_Ready_RewardMission().empty();
  if (type != QuestType_New::Region)
    return Dic_QuestTap_QuestIndex.contains(type) || Dic_QuestTap_QuestIndex_NeedCheck.contains(type);
  return std::any_of(requests.begin(), requests.end(), [](const auto& request) {
    return TextData_Request::GetQuestState(request.second) == TextData_Request::State::NeedReward;
  });
}
void BadgeManager_New::CheckQuest(QuestType_New questType_New, bool IsCheckType) {
  if (IsCheckType) Dic_QuestTap_QuestIndex_NeedCheck.erase(questType_New);
  IsCheckType ? collect(Dic_QuestTap_QuestIndex_NeedCheck, questType_New, acceptable)
              : collect(Dic_QuestTap_QuestIndex, questType_New, goalReached);
  settle();
}
void BadgeManager_New::CheckQuest(QuestType_New type) {
  collect(Dic_QuestTap_QuestIndex_NeedCheck, type, acceptable);
  collect(Dic_QuestTap_QuestIndex, type, goalReached);
  settle();
}

void BadgeManager_New::Update_Remove_Quest(int index) { Update_Remove_Quest(std::vector{index}); }
void BadgeManager_New::Update_Remove_Quest(const std::vector<int>& List_index) {
  if (!List_index.empty()) remove(Dic_QuestTap_QuestIndex, List_index);
}
void BadgeManager_New::Update_Remove_Quest_NeedCheck(const std::vector<int>& List_index) {
  if (!List_index.empty()) remove(Dic_QuestTap_QuestIndex_NeedCheck, List_index);
}

void BadgeManager_New::On_Mission_Value_Change() { checkLater("On_Mission_Value_Change", 1, settle); }
void BadgeManager_New::Update_RequestBadge() { checkLater("Update_RequestBadge", 0.2, settle); }

void BadgeManager_New::MissionTest() {
  Dic_MissionList.add(i32MissionTest, false);
  redraw(enum_UICon::UICon_Quest);
}
