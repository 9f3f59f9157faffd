// What the server tells of a quest: answers, and news that come by themselves.
#include "core/FieldHooks.h"
#include "core/Hub.h"
#include "core/HudHooks.h"
#include "core/ScreenHooks.h"
#include "data/guild/TextData_MunpaMission.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Talks.h"
#include "features/quests/flow/Rewards.h"
#include "features/quests/messages/MissionNews.h"
#include "features/quests/messages/Trips.h"
#include "features/tutorial/Tutorials.h"
#include "net/Handler.h"
#include "net/packets/Quests.h"
#include "ui/Helpers.h"
#include "ui/badges/QuestBadges.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/Gates.h"
#include "ui/framework/Hooks.h"
#include "ui/hud/MayAct.h"
#include "ui/services/DirectionArrows.h"
#include "world/objects/FieldObjectManage.h"

namespace {
using Row = _TextData_QuestInfo_New;

struct News {
  int quest, goal, value;
  QuestType_New kind;  // as which the player had it
  const Row& row;
};

void refuse(int result) {
  switch (result) {
    case 216: return toast(tr("SYSTEM.QUEST.PROCESS.ERROR.MSG.64"));
    case 217: return toast(tr("UI.WARP.ERROR.PKCOOLTIME"));
    case 224:
    case 225: return toast(tr("SYSTEM.QUEST.PROCESS.ERROR.MSG.1021"));
    default: failed(result);
  }
}

void show() {
  FieldObjectManage::SetNpcQuestIcon();
  QuestTapCon::Update_QuestCon();
}

// --- begun. These and all below say whether the screens are to follow.

bool acceptMain() {
  QuestData_Main& quest = GameMain::mainQuest;
  quest.QuestStart(quest.iQuestIndex, true, 0, 0, 0, 0, 0);
  show();
  const Row* row = quests::row(quest.iQuestIndex);
  if (!row) return false;
  if (row->iQuest_WarpIndex != 0)
    UIManager::SetFindPosArrow_Transform(row->iQuest_WarpIndex);
  else
    UIManager::ClearDirectionArrow();
  quests::setOff(*row);
  if (row->iQuest_Tutorial == 1) UIManager::TutorialStart();
  Log::log("시작시 메인퀘스트 Index : {}", quest.iQuestIndex);
  return true;
}
bool acceptSub(const News& news) {
  QuestData_Main quest;
  quest.QuestStart(news.quest, true, 0, 0, 0, 0, 0);
  GameMain::dic_RegistSubQuestData.add(news.quest, quest);
  show();
  BadgeManager_New::CheckQuest(QuestType_New(news.row.iQuest_Type), true);
  return true;
}
bool acceptSpecial(const News& news) {
  GameMain::specialQuest.QuestStart(news.quest, true, 0, 0, 0, 0, 0);
  show();
  return true;
}
bool giveUp(const News& news) {
  if (!GameMain::dic_RegistSubQuestData.erase(news.quest)) return false;
  show();
  BadgeManager_New::Update_Remove_Quest(news.quest);
  return true;
}
bool cancelSpecial() {
  GameMain::specialQuest.bProgress = false;
  show();
  return true;
}

// --- on its way

bool count(const News& news) {
  if (QuestData_Main* quest = quests::running(news.quest))
    for (int goal = 1; goal <= 5; ++goal)
      if (constexpr int all = 100; news.goal == goal || news.goal == all) quest->setCount(goal, news.value);
  TextDataHolder::GetTextData_MunpaMission().count(news.quest, news.value);
  show();
  return true;
}
bool talk(const News& news) {
  if (const auto* talks = news.row.Dic_Exception_TalkList.find(news.goal)) talkThen(talks->List_i32_TalkIndex, [] {});
  return true;
}

// --- done

bool isHunt(const Row& row) { return row.HasType(int(GoalType::Kill), true) || row.HasType(int(GoalType::Get), true); }
void complete(int quest) {
  const Row* row = quests::row(quest);
  if (!row || !quests::running(quest)) return;
  if (UIManager::CheckUIActive(enum_UICon::UICon_Gacha))  // the draw comes to its end first
    return GameMain::instance->callLater("complete a quest", 0.5, [quest] { complete(quest); });
  UIManager::ClearDirectionArrow();
  hud::ConditionUIOff();
  hud::callHome();
  if (row->iQuest_Tutorial == 1) {  // he is to listen now
    UIManager::TutorialEnd();
    hud::ClickAuto(false);
  }
  isHunt(*row) ? GameMain::DeleySpecialQuestComplete_New(quest, 1.5f) : QuestTapCon::QuestComplete(quest);
}
bool completeSpecial(const News& news) {
  if (isHunt(news.row))
    GameMain::DeleySpecialQuestComplete_New(news.quest, 0.75f);
  else
    QuestTapCon::QuestComplete(news.quest);
  return true;
}

void showReward(int quest, std::function<void()> seen) {
  UIManager::BaseUIActiveController();
  UIManager::ConfirmWin_Reward(quest, std::move(seen), true);
  BadgeManager_New::Update_Remove_Quest(quest);
}
void showReward(int quest, int next) {
  quests::follows(next);
  showReward(quest, [next] { quests::goOnWith(next); });
}
bool rewardMain(const News& news) {
  const int now = GameMain::mainQuest.iQuestIndex;
  if (now == news.value && now != news.quest) return false;  // told twice: it may have begun already
  QuestTapCon::MainQuestReward(0, news.value);
  showReward(news.quest, news.value);
  return true;
}
bool rewardSub(const News& news) {
  if (news.kind == QuestType_New::Null) return false;
  QuestTapCon::QuestReward(0, news.quest, 0);
  showReward(news.quest, [] {});
  BadgeManager_New::CheckQuest(QuestType_New(news.row.iQuest_Type));
  BadgeManager_New::Update_Remove_Quest_NeedCheck({news.quest});
  return true;
}
bool rewardSpecial(const News& news) {
  if (news.kind != QuestType_New::Special) return false;
  GameMain::listCompleteSpecialQIDX.push_back(news.quest);
  const int next = news.value ? news.value : QuestTapCon::FindNextSpecialQuest(false);
  const bool open = TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(next, false);
  QuestTapCon::SpecialQuestReward(0, open ? next : 0);
  showReward(news.quest, GameMain::specialQuest.iQuestIndex);
  return true;
}

// A quest of a relay is done: the next one begins without a word.
bool passOn(const News& news) {
  const auto accept = [&](int type) { NetworkProcess::QuestProcess_New(0, type, news.value, 0, 0); };
  if (news.kind == QuestType_New::Null) return true;
  if (news.kind == QuestType_New::Main) QuestTapCon::MainQuestReward(0, news.value);
  if (news.kind == QuestType_New::Sub) QuestTapCon::QuestReward(0, news.quest, 0);
  if (news.kind == QuestType_New::Special) QuestTapCon::SpecialQuestReward(0, news.value);
  UIManager::BaseUIActiveController();
  BadgeManager_New::Update_Remove_Quest(news.quest);
  if (news.kind == QuestType_New::Main) GameMain::tutorialData.iTutorialIndex = GameMain::mainQuest.iQuestIndex;
  accept(quests::requestsFor(news.kind).accept);
  return true;
}

bool apply(int type, const News& news) {
  switch (type) {
    case QUEST_MSG_MAIN_ACCEPT: return acceptMain();
    case QUEST_MSG_MAIN_COMPLETE: return complete(news.quest), true;
    case QUEST_MSG_MAIN_REWARD: return rewardMain(news);
    case QUEST_MSG_MAIN_MOVE:
    case QUEST_MSG_AREA_WARP:
    case QUEST_MSG_SPECIAL_QUEST_WARP: return quests::onTheWay(news.quest);
    case QUEST_MSG_AREA_ACCEPT: return acceptSub(news);
    case QUEST_MSG_AREA_DECLINE: return giveUp(news);
    case QUEST_MSG_AREA_WARP_Complete:
    case QUEST_MSG_ELSE_REWARD: return rewardSub(news);
    case QUEST_MSG_SPECIAL_START: return acceptSpecial(news);
    case QUEST_MSG_SPECIAL_QUEST_ACCEPT:
      BadgeManager_New::Update_Remove_Quest_NeedCheck({news.quest});
      return acceptSpecial(news);
    case QUEST_MSG_SPECIAL_QUEST_REWARD: return rewardSpecial(news);
    case QUEST_MSG_SPECIAL_QUEST_CANCLE: return cancelSpecial();
    case QUEST_MSG_SPECIAL_QUEST_COMP: return completeSpecial(news);
    case QUEST_MSG_KILLTIMEATTACK: return quests::timeLimit(news.quest, news.goal), true;
    case QUEST_MSG_GOAL: return count(news);
    case QUEST_MSG_QuestActionOn: return talk(news);
    case QUEST_MSG_RELAY_SETTING: return passOn(news);
    default: return true;
  }
}

void flash(int type, int quest) {
  switch (type) {
    case QUEST_MSG_MAIN_ACCEPT:
    case QUEST_MSG_MAIN_COMPLETE:
    case QUEST_MSG_SPECIAL_QUEST_ACCEPT:
    case QUEST_MSG_SPECIAL_QUEST_CANCLE: return QuestTapCon::QuestResetEffect(quest, false);
    case QUEST_MSG_GOAL: return QuestTapCon::QuestProgressEffect(quest, false);
    default: return;
  }
}

const net::Handler onQuest(+[](const SP_Quest_Process& told) {
  NetworkProcess::QuestProcess_New(told.iResult, told.iType, told.iQIDX, told.iGoalNum, told.iVar);
  if (told.bAnswer) UIManager::UILock_Off();
});
}  // namespace

void NetworkProcess::QuestProcess_New(int result, int type, int quest, int goal, int value) {
  if (result != 0) refuse(result);
  if (result != 0 && type == QUEST_MSG_MAIN_ACCEPT) quests::markRefused(quest);
  if (result == 0 && type >= Mission_Start && type <= Mission_Reward) {
    quests::missionNews(type, quest, value);
  } else if (result == 0 && type != QUEST_MSG_ALL_REWARD) {
    const Row* row = quests::row(quest);
    if (!row || !apply(type, {quest, goal, value, QuestTapCon::FindRegistQuestType(quest), *row})) return;
  }
  if (result == 0) screen::updateQuests(), flash(type, quest);
  if (type == Mission_Reward) quests::missionRewarded(result == 0, quest);
}
