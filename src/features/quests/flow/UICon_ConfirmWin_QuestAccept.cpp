#include "features/quests/flow/UICon_ConfirmWin_QuestAccept.h"

#include "core/Player.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Taps.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestRules.h"
#include "features/tutorial/Tutorials.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/services/DirectionArrows.h"

WINDOW(UICon_Confirm_QuestAccept, UICon_ConfirmWin_QuestAccept, Small, UIHigh, 0)
OPENS(ConfirmWin_QuestAccept, UICon_ConfirmWin_QuestAccept, QuestAccept)

void UICon_ConfirmWin_QuestAccept::QuestAccept(int qidx, Delegate_ConfirmReceive_QuestAccept dele) {
  const _TextData_QuestInfo_New* quest = quests::row(qidx);
  if (!quest) return dele(false);
  Open();
  if (!quest->List_Quest_OfferNpcTalkIdx.empty())
    Taps::comesUp(object());  // he may still be tapping through the talk before it
  Receive = std::move(dele);
  Text_Title = quest->strQuest_Name;
  std::string goals;
  for (const std::string& line : quests::goalsOf(qidx)) goals += line + "\n";
  Text_GoalExplain = goals;
  readFromTop(*this);
  const auto* relay = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_LinkedQuestInfo.find(qidx);
  showRewards(relay && quests::row(relay->Int32_EndQuestIndex) ? relay->Int32_EndQuestIndex : qidx);
  _LockImage.hide();
  if (qidx == GameMain::mainQuest.iQuestIndex) UIManager::TutorialStart(true);
}

void UICon_ConfirmWin_QuestAccept::showRewards(int index) {
  const _TextData_QuestInfo_New& quest = *quests::row(index);
  const auto amount = [](int value) { return value ? grouped(value) : ""; };
  showValue(Image_RewardCoinCon, Text_RewardCoin, amount(quest.iQuest_RewardCoin));
  showValue(Image_RewardExpCon, Text_Exp, amount(quest.iQuest_RewardExp));
  for (Widget& slot : Image_IconBg) slot.hide();
  size_t shown = 0;
  for (const QuestReward& reward : TextDataHolder::GetTextData_QuestInfo().GetRewardItem(player::job(), index)) {
    if (shown == ItemIcon.size() || !TextDataHolder::GetTextData_ItemInfo().find(reward.ItemIndex)) continue;
    ui::showItem(ItemIcon[shown].object(), {reward.ItemIndex, reward.BoundType, reward.ItemValue, {}});
    Image_IconBg[shown++].show();
  }
  _RewardItem.shown(shown != 0);
}

void UICon_ConfirmWin_QuestAccept::refuse(const char* sound) {
  answer(Receive, sound, false);
  UIManager::ClearDirectionArrow();
}
