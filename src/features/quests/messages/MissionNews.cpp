// Missions of the day, week and month, achievements, and rewards that are all taken at once.
#include "features/quests/messages/MissionNews.h"

#include "core/Quests.h"
#include "data/quests/TextData_Mission.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/tutorial/Tutorials.h"
#include "net/Handler.h"
#include "net/packets/Quests.h"
#include "net/packets/Settings.h"
#include "ui/Helpers.h"
#include "ui/badges/QuestBadges.h"

namespace {
// Gives way to the next of its chain. Without one it stays, and can't be claimed again.
void rewarded(int index, int count) {
  auto& missions = GameMain::dicQuest_Achieve;
  missions.at(index).bReward = true;
  const _TextData_Mission* next = TextDataHolder::GetTextData_Mission().GetTextData_NextQuest(index);
  if (!next) return;
  if (missions.contains(next->_iIndex))
    return Log::error("다음 퀘스트 인덱스 겹치는 상황 발생 ! , 다음퀘스트 인덱스 : {} / {}", index, next->_iIndex);
  QuestData begun;
  begun.QuestStart(next->_iIndex, count);
  begun.IsClear = count >= next->_iTargetValue;
  missions.erase(index);
  missions.add(next->_iIndex, begun);
}

void receiveAll(const SP_ALL_PROCESS_REWARD& all) {
  if (failed(all._i32Result)) return;
  OrderedMap<enum_CostType, uint32_t> money;
  constexpr enum_CostType types[] = {enum_CostType::Coin, enum_CostType::Gold, enum_CostType::Silver};
  for (size_t i = 0; i < std::size(types); ++i)
    money.add(types[i], uint32_t(std::clamp<int64_t>(all._i64RewardValue[i], 0, UINT32_MAX)));
  quests::allRewarded(all._stRewardItemInfo, all._i32RewardProcessType, money, all._i64RewardValue[3]);
}
void receiveMissions(const SP_ACHIEVE_REWARD& rewards) {
  quests::missionsRewarded(rewards);
  BadgeManager_New::On_Mission_Value_Change();
  if (!rewards.bNext) UIManager::UILock_Off();  // else more follow
}
void receiveSkip(const SP_TUTORIAL_SKIP& skipped) {
  if (skipped._i32Result != 0) return;
  if (GameMain::mainQuest.iQuestIndex != skipped._iQuestIndex)
    GameMain::mainQuest.QuestStart(skipped._iQuestIndex, false, 0, 0, 0, 0, 0);
  UIManager::TutorialEnd();
  QuestTapCon::Update_QuestCon();
  QuestTapCon::ClickMainQuest(false);
}
const net::Reply onAll(receiveAll), onSkip(receiveSkip);
const net::Handler onMissions(receiveMissions);
}  // namespace

void quests::missionNews(int type, int index, int value) {
  QuestData* const mission = GameMain::dicQuest_Achieve.find(index);
  constexpr const char* kinds[] = {"Mission_Start", "Mission_ValueChange", "Miision_Clear", "Mission_Reward"};
  if (!mission)
    return Log::error("Sp_QuestProcess _ Error : type : {} {} {}{}", kinds[type - Mission_Start], index, value,
                      type == Mission_Reward ? " / 현제 등록되있지 않은 업적 인덱스 받음" : "");
  if (type == Mission_Reward) {
    rewarded(index, value);
  } else {
    mission->iGoalCnt = value;
    if (type == Miision_Clear) mission->IsClear = true, mission->bReward = false;
    missionsChanged(false);  // no row jumps from under the finger
  }
  if (type != Mission_Start && type != Mission_ValueChange) BadgeManager_New::On_Mission_Value_Change();
}
