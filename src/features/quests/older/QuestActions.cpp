// What the buttons of the older quest book ask the server for.
#include "core/Quests.h"
#include "core/Wallet.h"
#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/missions/Missions.h"
#include "features/quests/older/QuestUIContainer.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "features/warps/Warps.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
void request(QUEST_MSG_TYPE type, int quest) { NetworkMain::QuestProcess(type, quest, 0, 0, true); }
void claim(older::QuestType type, int index) {
  if (type == older::Mission || type == older::Achieve) return missions::claim(index);  // a quest may bear its number
  request(type == older::Main ? QUEST_MSG_MAIN_REWARD : QUEST_MSG_ELSE_REWARD, index);
}
}  // namespace

void QuestUIContainer::ClickListItemBtnType1(int qidx) {
  switch (older::actOf(type_, qidx)) {
    case older::Act::Hear: return QuestNpcTalk(qidx);
    case older::Act::GiveUp: return askFor(QUEST_MSG_AREA_DECLINE, qidx);
    case older::Act::Claim: return claim(type_, qidx);
    case older::Act::Accept:
      return olderDialog<ConfirmManager2>().SetConfirm_QuestAccept(qidx, Asker(*this).hears([qidx](bool confirmed) {
        if (confirmed) request(QUEST_MSG_MAIN_ACCEPT, qidx);
      }));
    default: return;
  }
}
void QuestUIContainer::ClickListItemBtnType2(int qidx) {
  if (type_ != Area) return claim(type_, qidx);
  if (older::areaQuest(older::areaSlots - 1) == 0) return request(QUEST_MSG_AREA_ACCEPT, qidx);
  olderDialog<ConfirmManager>().SetConfirm(0, "", {});
}
void QuestUIContainer::ClickProgressAreaBtn(int num) {
  const int quest = older::areaQuest(num - 1);
  if (quest == 0) return;
  const bool reached = older::actOf(Sub, quest) == older::Act::Finished;
  reached ? request(QUEST_MSG_ELSE_REWARD, quest) : askFor(QUEST_MSG_AREA_DECLINE, quest);
}
void QuestUIContainer::AllMissionReward() { request(QUEST_MSG_ALL_REWARD, 0); }

void QuestUIContainer::MainQuestQuickMove() {
  const int quest = GameMain::mainQuest.iQuestIndex;
  const auto* const row = quests::row(quest);
  if (!row) return;
  if (const int refusal = GameMain::TryWarp(-1, {enum_TryWarpBit::OnTutorial}))
    return GameMain::TryWarpErrorMsg(refusal);  // before he agrees to pay
  const auto answered = [quest](bool confirmed) {
    if (confirmed) request(QUEST_MSG_MAIN_MOVE, quest);
  };
  olderDialog<ConfirmManager>().SetConfirm_Cost(1, "이동 비용", row->iQuest_MoveCost, GameMain::money,
                                                Asker(*this).hears(answered), row->strQuest_Name, "보유 엽전",
                                                CostType::Coin);
}
void QuestUIContainer::askFor(int type, int qidx) {
  const auto answered = [type, qidx](bool confirmed) {
    if (confirmed) request(QUEST_MSG_TYPE(type), qidx);
  };
  olderDialog<ConfirmManager>().SetConfirm(1, older::factsOf(type_, qidx).name, Asker(*this).hears(answered));
}

// First what was said when it was offered, then what was said about its reward.
void QuestUIContainer::QuestNpcTalk(int qid) {
  const auto* const quest = quests::row(qid);
  if (!quest) return;
  std::vector<int> talks;
  for (const auto* const part : {&quest->List_Quest_OfferNpcTalkIdx, &quest->List_Quest_RewardNpcTalkIdx}) {
    talks.insert(talks.end(), part->begin(), std::find(part->begin(), part->end(), 0));
    if (talks.empty()) return;
  }
  playTalks(talks, {});
}
