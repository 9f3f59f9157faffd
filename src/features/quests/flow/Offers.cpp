// What a tap on a quest does: it is offered, he is brought to its goal, or its reward is claimed. Each question knows
// its quest: his yes means no other, whatever has happened since.
#include "core/Hub.h"
#include "core/PlayerState.h"
#include "core/Wallet.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/quests/TextData_Request.h"
#include "features/quests/QuestChoices.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Requests.h"
#include "features/quests/Talks.h"
#include "features/quests/flow/Rewards.h"
#include "features/tutorial/Tutorials.h"
#include "features/warps/Warps.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/HeldRewards.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "world/control/PlayerControl.h"

namespace {
using Row = _TextData_QuestInfo_New;
using enum QuestType_New;

State<bool> bTutorialSkip = starts(true);  // he may still be asked

const Row& known(int quest) {
  if (const Row* row = quests::row(quest)) return *row;
  throw Failure(fmt::format("there is no quest {}", quest));
}

// While a store looks at the program, it can leave out the tutorial.
void offerToSkipTutorial(int quest) {
  if (quest != 1 || !bTutorialSkip || !GameMain::sceneProcess || !GameMain::sceneProcess->IOSReview) return;
  const Question question{.text = "튜토리얼을 스킵하시겠습니까?\n",
                          .more = "<color=#FF0000>* 튜토리얼 스킵 시 튜토리얼 보상을 받지 못 합니다.</color>"};
  ask(*GameMain::instance, question, [](bool yes) {
    if (yes)
      NetworkMain::SendTutorialSKip();
    else
      bTutorialSkip = false;
  });
}

void accept(int quest) {
  const QuestType_New type = QuestTapCon::FindQuestType(quest);
  if (type == Main ? quest != GameMain::mainQuest.iQuestIndex : NetworkMain::currentOrder == ProcessOrder::mapLoad)
    return;
  Log::log("퀘스트 시작");
  if (type != Main) PlayerControl::ClearAllAction();
  NetworkMain::QuestProcess(quests::requestsFor(type).accept, quest, 0, 0, true);
  offerToSkipTutorial(quest);
}
Routine offerTo(int quest) {
  const auto hasDrawn = [] { return !UIManager::_bGachaUIOpen; };
  if (!hasDrawn()) co_await until(hasDrawn);  // that screen covers everything
  talkThen(known(quest).List_Quest_OfferNpcTalkIdx, [quest] {
    UIManager::ConfirmWin_QuestAccept(quest, [quest](bool accepted) {
      if (accepted) return accept(quest);
      const bool playsOn = NetworkMain::canSend() && NetworkMain::currentOrder == ProcessOrder::regen;
      if (playsOn) quests::markRefused(quest);  // else a lost line has closed it
    });
  });
}
void offer(const Row& row) { GameMain::instance->start(offerTo(row.iQuest_Index)); }

void move(int quest) {
  if (!quests::running(quest) || NetworkMain::currentOrder == ProcessOrder::mapLoad) return;
  PlayerControl::ClearAllAction();
  NetworkMain::QuestProcess(quests::requestsFor(QuestTapCon::FindRegistQuestType(quest)).move, quest, 0, 0, true);
}
void offerMove(const Row& row) {
  constexpr int choosesBranch = 3;
  const int quest = row.iQuest_Index;
  const bool isMain = quest == GameMain::mainQuest.iQuestIndex;
  if (isMain && row.iQuest_Tutorial == choosesBranch) return GameMain::_3st_Low_ChgCharactor_Select(quest);
  const auto go = Asker(*GameMain::instance).hears([quest](bool yes) {
    if (yes) move(quest);
  });
  UIManager::ConfirmWin_Cost(isMain ? tr("SYSTEM.WARP.COST") : "이동비용", row.iQuest_MoveCost,
                             isMain ? tr("SYSTEM.CURRENT.Coin") : "보유 엽전", GameMain::money, go, "알림",
                             enum_CostType::Coin, enum_CostType::Coin);
}

void goOn(const Row& row, bool bNpcClick) {
  const int quest = row.iQuest_Index;
  const QuestData_Main* mine = quests::running(quest);
  if (!mine || !mine->bProgress || bNpcClick) return offer(row);
  if (TextDataHolder::GetTextData_QuestInfo().IsClear(*mine)) return quests::claim(quest);
  if (QuestTapCon::CheckQuestWarp(quest)) offerMove(row);
}
}  // namespace

QuestType_New QuestTapCon::FindRegistQuestType(int quest) {
  if (quest == GameMain::mainQuest.iQuestIndex) return Main;
  if (quest == GameMain::specialQuest.iQuestIndex) return Special;
  return GameMain::dic_RegistSubQuestData.contains(quest) ? Sub : Null;
}
QuestType_New QuestTapCon::FindQuestType(int quest) {
  const QuestType_New mine = FindRegistQuestType(quest);
  const Row* row = mine == Null ? quests::row(quest) : nullptr;
  return row ? QuestType_New(row->iQuest_Type) : mine;
}

void QuestTapCon::ClickQuest(int quest, bool bNpcClick) {
  const Row& row = known(quest);
  switch (FindQuestType(quest)) {
    case Main: return ClickMainQuest(false);
    case Special: return ClickSpecialQuest(quest, bNpcClick);
    case Munpa: return ClickMunpaQuestList(quest);
    default: goOn(row, bNpcClick);
  }
}
void QuestTapCon::ClickMainQuest(bool bNpcClick) {
  const int quest = GameMain::mainQuest.iQuestIndex;
  const Row* row = quests::row(quest);
  if (!row) return Log::log("QuestTapCon - ClickMainQuest Error -index : {}", quest);
  quests::markOffered(quest);
  UIManager::TutorialResume();  // he may have left it
  goOn(*row, bNpcClick);
}
void QuestTapCon::ClickSubQuest(int quest, bool bNpcClick) {
  const Row& row = known(quest);
  if (row.iQuest_Type == int(Sub)) goOn(row, bNpcClick);
}
void QuestTapCon::ClickSpecialQuest(int quest, bool bNpcClick) {
  const Row& row = known(quest);
  if (FindQuestType(quest) != Special) return;
  quests::markOffered(quest);
  goOn(row, bNpcClick);
}

void QuestTapCon::ClickRequest(int index, bool bNpcClick) {
  const RequestData* request = GameMain::dic_RegistRequestData.find(index);
  if (!request || !TextDataHolder::GetTextData_Request().m_dicTextData_Request.contains(index))
    return Log::log("QuestTapCon - ClickRequest Error -index : {}", index);
  if (bNpcClick) return;
  if (request->_bClear)
    NetworkProcess::RequestProcessf(REQUEST_MSG_REWARD, index, true);
  else
    quests::ClickRequestWarp(index);
}

bool QuestTapCon::CheckQuestWarp(int quest) {
  const Row* row = quests::row(quest);
  if (!row) return false;
  if (row->iQuest_GoalLocationMapIDX == 0) return toast(tr("UI.QUEST.TAP.ERROR.MSG.2")), false;
  const MapInfo* map = GameMain::mapManage.GetMapInfo(GameMain::MyMapIndex);
  const InnerMapInfo* part = map ? map->innerMap(GameMain::MyMapNum) : nullptr;
  if (!part) Log::error("QuestTapCon - CheckQuestWarp Error : {} / {}", GameMain::MyMapIndex, GameMain::MyMapNum);
  if (!part || !part->_b_CanQuestWarp) return toast(tr("SYSTEM.ERROR.CantWarpArea")), false;
  const int refusal = GameMain::TryWarp(-1, {enum_TryWarpBit::OnTutorial});
  if (refusal != 0) GameMain::TryWarpErrorMsg(refusal);
  return refusal == 0;
}
