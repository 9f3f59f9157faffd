// From the goal that is reached to the next quest.
#include "features/quests/flow/Rewards.h"

#include <set>

#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Talks.h"
#include "features/tutorial/Tutorials.h"
#include "startup/definitions/MapManage.h"
#include "ui/Toasts.h"
#include "ui/badges/QuestBadges.h"
#include "ui/hud/Toggles.h"
#include "world/RoomHooks.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using enum QuestType_New;
State<std::set<int>> soonComplete = fresh;

bool refused(int result) {
  if (result == 2 || result == 3) toast(tr("UI.QUEST.TAP.ERROR.MSG.1"));
  return result != 0;
}

void moveOn(QuestData_Main& quest, int next) { quest.QuestStart(next, false, 0, 0, 0, 0, 0); }
void show() {
  QuestTapCon::Update_QuestCon();
  FieldObjectManage::SetNpcQuestIcon();
  quests::restInVillage();
}
}  // namespace

void quests::restInVillage() {
  constexpr int firstMap = 1;
  const InnerMapInfo* part = GameMain::myMapPart();
  if ((part && part->bVillage) || GameMain::MyMapIndex == firstMap) BaseScreenUI::ReleaseAllToggle();
}

void quests::claim(int quest) {
  soonComplete.erase(quest);
  const _TextData_QuestInfo_New* its = row(quest);
  if (!its) throw Failure(fmt::format("there is no quest {}", quest));
  if (its->iCameraAction_Index == 0) world::stopCameraAct();
  talkThen(its->List_Quest_RewardNpcTalkIdx, [quest] {
    if (running(quest))
      NetworkMain::QuestProcess(requestsFor(QuestTapCon::FindRegistQuestType(quest)).reward, quest, 0, 0, true);
  });
}

void GameMain::DeleySpecialQuestComplete_New(int QuestIndex, float waitTime) {
  soonComplete.insert(QuestIndex);
  instance->callLater("DeleySpecialQuestComplete_New", waitTime, [QuestIndex] {
    if (soonComplete.erase(QuestIndex)) QuestTapCon::QuestComplete(QuestIndex);
  });
}
void QuestTapCon::QuestComplete(int index) {
  QuestData_Main* const quest = quests::running(index);
  const _TextData_QuestInfo_New* its = quests::row(index);
  if (!quest || !its) return Log::log("퀘스트 목록에 없는 퀘스트완료");
  quest->IsClear = true;
  for (int goal = 1; goal <= 5; ++goal)
    quest->setCount(
        goal, std::max(quest->counts()[size_t(goal - 1)], its->List_QuestTarget.at(size_t(goal - 1)).iQuest_Goal_Var));
  BadgeManager_New::CheckQuest(FindRegistQuestType(index));
  bMapLoadWait = false;
  if (quest == &GameMain::mainQuest) UIManager::TutorialEnd();
  quests::claim(index);
}
void QuestTapCon::MainQuestComplete() { QuestComplete(GameMain::mainQuest.iQuestIndex); }
void QuestTapCon::MainQuestCompleteNextAct() { quests::claim(GameMain::mainQuest.iQuestIndex); }

void QuestTapCon::MainQuestReward(int result, int next) {
  if (refused(result)) return;
  GameMain::tutorialData.iTutorialIndex = GameMain::mainQuest.iQuestIndex;
  moveOn(GameMain::mainQuest, next);
  BadgeManager_New::CheckQuest(Main, false);
  show();
}
void QuestTapCon::QuestReward(int result, int index, int next) {
  if (refused(result)) return;
  const QuestType_New type = FindRegistQuestType(index);
  if (type == Null) return Log::log("퀘스트 목록에 없는 퀘스트완료");
  if (type != Sub) {
    moveOn(*quests::running(index), next);
  } else {
    const _TextData_QuestInfo_New* its = quests::row(index);
    auto& done = GameMain::listCompleteSubQIDX;
    GameMain::dic_RegistSubQuestData.erase(index);
    if (its && !its->IsCanReAcceptAble() && !holds(done, index)) done.push_back(index);
  }
  BadgeManager_New::CheckQuest(type, true);
  BadgeManager_New::CheckQuest(type, false);
  show();
}
void QuestTapCon::SpecialQuestReward(int result, int next) {
  if (refused(result)) return;
  moveOn(GameMain::specialQuest, next);
  BadgeManager_New::CheckQuest(Special, true);
  BadgeManager_New::CheckQuest(Special, false);
  show();
}
