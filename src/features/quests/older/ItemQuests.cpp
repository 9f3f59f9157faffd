#include "features/quests/older/ItemQuests.h"

#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/Talks.h"
#include "ui/Toasts.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/Questions.h"

namespace {
using Row = _TextData_QuestInfo_New;

void accept(int quest) {
  constexpr size_t most = 3;
  if (GameMain::dic_RegistSubQuestData.size() >= most) return tell("특수퀘스트는 최대3개 까지만 진행이 가능합니다.");
  NetworkMain::QuestProcess(QUEST_MSG_AREA_ACCEPT, quest, 0, 0, true);
}
}  // namespace

int quests::begunBy(int item) {
  const auto asks = [item](const Row::QuestOffer& offer) {
    return offer.iQuest_Offer_Type == int(QuestOfferConditionType::UseItem) && offer.iQuest_Offer_Value == item;
  };
  for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
    if (std::any_of(quest.List_QuestOffer.begin(), quest.List_QuestOffer.end(), asks)) return index;
  return 0;
}

void QuestStartByItem(int quest) {
  const Row* const row = quests::row(quest);
  const auto& running = GameMain::dic_RegistSubQuestData;
  if (!row) return;
  if (holds(GameMain::listCompleteSubQIDX, quest)) return toast("이미 완료한 퀘스트 입니다.");
  if (running.contains(quest)) return toast("이미 진행중인 퀘스트 입니다.");
  if (!TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(quest, true)) return;
  const bool sameGroup = std::any_of(running.begin(), running.end(), [row](const auto& one) {
    const Row* const other = quests::row(one.first);
    return other && other->iQuest_Group == row->iQuest_Group;
  });
  if (row->iQuest_Group != 0 && sameGroup) return toast("선행 퀘스트가 완료되지 않았습니다.");
  talkThen(row->List_Quest_OfferNpcTalkIdx, [quest] {
    UIManager::ConfirmWin_QuestAccept(quest, [quest](bool accepted) {
      if (accepted) accept(quest);
    });
  });
}
