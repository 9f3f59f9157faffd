#include "features/quests/older/ItemQuests.h"

#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/Talks.h"
#include "ui/Toasts.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ResultDialogs.h"

namespace {
using Row = _TextData_QuestInfo_New;

bool begunBy(const Row& quest, std::optional<int> item) {  // none: any
  const auto asks = [item](const Row::QuestOffer& offer) {
    return offer.iQuest_Offer_Type == int(QuestOfferConditionType::UseItem) &&
           (!item || offer.iQuest_Offer_Value == *item);
  };
  return std::any_of(quest.List_QuestOffer.begin(), quest.List_QuestOffer.end(), asks);
}
bool groupRuns(int group) {
  const auto& running = GameMain::dic_RegistSubQuestData;
  return group != 0 && std::any_of(running.begin(), running.end(), [group](const auto& one) {
           const Row* const its = quests::row(one.first);
           return its && its->iQuest_Group == group;
         });
}
void accept(int quest) {
  constexpr size_t most = 3;
  if (GameMain::dic_RegistSubQuestData.size() < most)
    return NetworkMain::QuestProcess(QUEST_MSG_AREA_ACCEPT, quest, 0, 0, true);
  olderDialog<ConfirmManager>().SetConfirm(0, "특수퀘스트는 최대3개 까지만 진행이 가능합니다.",
                                           [](bool yes) { Log::log("Normal_ConfirmRecive : {}", yes); });
}
}  // namespace

int quests::begunBy(int item) {
  for (const auto& [index, quest] : TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New)
    if (::begunBy(quest, item)) return index;
  return 0;
}

void QuestStartByItem(int quest) {
  const Row* const row = quests::row(quest);
  if (!row || !begunBy(*row, {})) return;
  if (holds(GameMain::listCompleteSubQIDX, quest)) return toast("이미 완료한 퀘스트 입니다.");
  if (GameMain::dic_RegistSubQuestData.contains(quest)) return toast("이미 진행중인 퀘스트 입니다.");
  if (!TextDataHolder::GetTextData_QuestInfo().CheckQuestCondition_New(quest, true)) return;
  if (groupRuns(row->iQuest_Group)) return toast("선행 퀘스트가 완료되지 않았습니다.");
  const auto& talks = row->List_Quest_OfferNpcTalkIdx;  // up to the first that is missing
  talkThen({talks.begin(), std::find(talks.begin(), talks.end(), 0)}, [quest] {
    olderDialog<ConfirmManager2>().SetConfirm_QuestAccept(quest, [quest](bool accepted) {
      if (accepted) accept(quest);
    });
  });
}
