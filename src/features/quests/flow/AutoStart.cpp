// Quests that begin by themselves, and the title with which a new part of the story opens.
#include <set>

#include "core/Hub.h"
#include "core/HudHooks.h"
#include "core/PlayData.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "data/quests/TextData_NPCTalkInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/flow/EpisodeTitle.h"
#include "features/quests/flow/Rewards.h"
#include "features/tutorial/Tutorials.h"
#include "net/session/LoginScene.h"
#include "startup/DataHolder.h"
#include "startup/FlowHooks.h"
#include "startup/SceneProcess.h"
#include "ui/badges/QuestBadges.h"
#include "ui/hud/MayAct.h"
#include "ui/hud/Toggles.h"
#include "ui/services/DirectionArrows.h"
#include "ui/services/OnScreen.h"
#include "world/RoomHooks.h"
#include "world/control/PlayerControl.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/SoundService.h"

namespace {
using Row = _TextData_QuestInfo_New;
State<RoutineHandle> episode = fresh;
State<int> titled = fresh;            // the quest whose title shows: offered after it, unless he asks for it before
State<std::set<int>> untold = fresh;  // quests that follow, until they are offered
State<std::pair<CharId, int>> refused = freshPerRun;  // who goes without the story's next quest, and which

const _TextData_NPCTalkInfo* episodeOf(const Row& quest) {
  if (quest.List_Quest_OfferNpcTalkIdx.empty()) return nullptr;
  const auto& talks = TextDataHolder::GetTextData_NPCTalkInfo().m_dicTextData_NPCTalkInfo;
  const _TextData_NPCTalkInfo* talk = talks.find(quest.List_Quest_OfferNpcTalkIdx.front());
  return talk && talk->strEpisode_Name != "0" && !talk->strEpisode_Name.empty() ? talk : nullptr;
}

// The camera's ride, the title with its music, then the quest is offered.
Routine openEpisode(int quest, int ride, std::string title, std::string music, int musicWith) {
  constexpr int withRide = 0, withTitle = 1;
  titled = quest;
  world::stopCameraAct();
  if (musicWith == withRide) GameMain::BGMProcess(music, false);
  BaseScreenUI::ReleaseAllToggle();
  PlayerControl::ClearAllAction();
  co_await seconds(0.2);
  if (Clickable* const me = FieldObjectManage::me(); ride != 0 && me) {
    const RoutineHandle camera = world::cameraAct(world::CameraAct(ride), me->object());
    co_await camera;
  }
  if (EpisodeTitle* shown = onScreen<EpisodeTitle>(enum_SortingLayer::UIHigh)) shown->play(title);
  if (musicWith == withTitle) GameMain::BGMProcess(music, false);
  co_await seconds(EpisodeTitle::stays);
  if (login::shown()) co_return;  // he has left meanwhile
  GameMain::playMapMusic();
  if (titled == quest && GameMain::mainQuest.iQuestIndex == quest && !GameMain::mainQuest.bProgress)
    QuestTapCon::ClickMainQuest(false);
  else
    world::stopCameraAct();
}

void guide(const Row& quest) {
  const bool guided = quest.iQuest_Tutorial == 1;
  if (guided && TextDataHolder::GetTextData_QuestInfo().IsClear(GameMain::mainQuest)) return;
  if (guided) UIManager::TutorialStart();
  if (quest.iQuest_WarpIndex != 0) UIManager::SetFindPosArrow_Transform(quest.iQuest_WarpIndex);
}

Routine goOnWhenFree(int quest) {
  constexpr double rewardOpens = 1;
  const auto isFree = [] { return hud::mayAct() && player::isAlive(); };
  co_await seconds(rewardOpens);
  co_await until(isFree);
  quests::goOnWith(quest);
}

const Attach atFirst(flow::MainQuestAutoStart, QuestTapCon::MainQuestAutoStart);
}  // namespace

void quests::follows(int quest) {
  untold.insert(quest);
  GameMain::instance->start(goOnWhenFree(quest));
}
void quests::markOffered(int quest) {
  untold.erase(quest);
  if (titled == quest) titled = 0;
}
void quests::markRefused(int quest) {
  if (quest == GameMain::mainQuest.iQuestIndex) refused = {PlayData::_CharUnique, quest};
}
void quests::goOnWith(int quest) {
  if (!untold.erase(quest)) return;
  if (quest != GameMain::mainQuest.iQuestIndex) return QuestTapCon::SpecialQuestAutoStart();
  QuestTapCon::MainQuestAutoStart();
  GameMain::tutorialData.iTutorialIndex = GameMain::mainQuest.iQuestIndex;
}
void quests::offerAnew() {
  const int quest = GameMain::mainQuest.iQuestIndex;
  if (SceneProcess::changesScene() || GameMain::mainQuest.bProgress) return;
  if (refused == std::pair(PlayData::_CharUnique, quest)) return;  // he hears of it on the next map, not in his fight
  if (!std::exchange(DataHolder::Instance().bCheck, true)) follows(quest);
}

void QuestTapCon::MainQuestAutoStart() {
  constexpr int choosesBranch = 3;
  quests::markOffered(GameMain::mainQuest.iQuestIndex);
  const Row* quest = quests::row(GameMain::mainQuest.iQuestIndex);
  if (!quest || quest->iQuest_Tutorial == choosesBranch) return;
  episode.stop();
  if (GameMain::mainQuest.bProgress) return guide(*quest);
  const _TextData_NPCTalkInfo* opening = episodeOf(*quest);
  if (!opening) return ClickMainQuest(false);
  episode =
      GameMain::instance->start(openEpisode(quest->iQuest_Index, opening->iCameraAction_Index, opening->strEpisode_Name,
                                            opening->strEpisode_Sound, opening->iEpisode_SoundType));
}

void QuestTapCon::SpecialQuestAutoStart() {
  const QuestData_Main& quest = GameMain::specialQuest;
  if (quests::row(quest.iQuestIndex) && !quest.bProgress) ClickSpecialQuest(quest.iQuestIndex, false);
}
void hud::CheckSpecialQuest() { QuestTapCon::CheckSpecialQuest(); }
void QuestTapCon::CheckSpecialQuest() {
  const int next = FindNextSpecialQuest(true);
  if (next == 0) return;
  Log::log("특수퀘스트 오픈{}", next);
  GameMain::specialQuest.iQuestIndex = next;
  GameMain::specialQuest.bProgress = false;
  BadgeManager_New::CheckQuest(QuestType_New::Special, true);
  Update_QuestCon();
}
int QuestTapCon::FindNextSpecialQuest(bool CheckZero) {
  const int now = GameMain::specialQuest.iQuestIndex;
  if (CheckZero && now != 0) return 0;
  const std::vector<int>& done = GameMain::listCompleteSpecialQIDX;
  const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
  for (const auto& [index, quest] : quests.m_dicTextData_QuestInfo_New)
    if (quest.iQuest_Type == int(QuestType_New::Special) && index != now && !holds(done, index) &&
        quests.CheckQuestCondition_New(index, false))
      return index;
  return 0;
}
