#include "features/quests/older/QuestRows.h"

#include "data/quests/TextData_QuestInfo.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/older/QuestUIContainer.h"

namespace {
using older::Act;

// Else the word only says how it stands.
bool answers(Act act, int quest) {
  if (act != Act::Hear) return act != Act::Wait && act != Act::Finished;
  const auto* const row = quests::row(quest);
  return row && !row->List_Quest_OfferNpcTalkIdx.empty() && row->List_Quest_OfferNpcTalkIdx[0] != 0;
}
void showAct(Widget& button, Widget& word, Act act, int quest) {
  button.shown(act != Act::None);
  word = older::wordOf(act);
  button.look(act == Act::Claim || act == Act::Accept ? "button" : "button.plain");
  usable(button, answers(act, quest));
}
}  // namespace

void ListItem_QuestType1::show(older::QuestType type, int quest) {
  const Act act = older::actOf(type, quest);
  DataKey = quest;
  Text_QuestName = older::factsOf(type, quest).name;
  Image_Badge.shown(act == Act::Claim);
  showAct(Button_Type1_Quest, Text_Btn, act, quest);
}
void ListItem_QuestType1::ClickListItem() { above<QuestUIContainer>(*this).SetUIType1Detail(int(DataKey)); }
void ListItem_QuestType1::ClickQuestBtn() {
  ClickListItem();
  above<QuestUIContainer>(*this).ClickListItemBtnType1(int(DataKey));
}

QuestRewards::QuestRewards(View* owner, int items)
    : Image_RewardCoinCon(owner, "Image_RewardCoinCon"),
      Text_RewardCoin(owner, "Text_RewardCoin"),
      Image_RewardExpCon(owner, "Image_RewardExpCon"),
      Text_Exp(owner, "Text_Exp"),
      ItemIcon(owner, "ItemIcon", items) {}
void QuestRewards::show(const older::QuestFacts& quest) {
  Image_RewardCoinCon.shown(quest.coins != 0);
  Text_RewardCoin = grouped(quest.coins);
  Image_RewardExpCon.shown(quest.experience != 0);
  Text_Exp = grouped(quest.experience);
  for (size_t i = 0; i < ItemIcon.size(); ++i) {
    ::ItemIcon& icon = ItemIcon[i];
    icon.Init();
    icon.setActive(i < quest.items.size());
    if (!icon.activeSelf()) continue;
    ui::showReward(icon, quest.items[i]);
    if (icon.itemInfo) icon.SetItemIcon(icon.index, icon.UpOrCnt, true);  // with its job
  }
}

void ListItem_QuestType2::show(older::QuestType type, int quest) {
  const older::QuestFacts facts = older::factsOf(type, quest);
  const Act act = older::actOf(type, quest);
  DataKey = quest;
  Text_QuestName = facts.name + " -";
  Text_QuestGoal = facts.goals.empty() ? "" : facts.goals[0].line();
  Image_QuestProgressBar.fill(facts.goals.empty() ? 0 : facts.goals[0].part());
  Rewards.show(facts);
  Image_Badge.shown(act == Act::Claim);
  showAct(Button_Type1_Quest, Text_Btn, act, quest);
}
void ListItem_QuestType2::ClickQuestBtn() { above<QuestUIContainer>(*this).ClickListItemBtnType2(int(DataKey)); }

void ProgressAreaQuestCon::show(int slot) {
  slot_ = slot;
  const int quest = older::areaQuest(slot);
  setActive(quest != 0);
  if (quest == 0) return;
  const older::QuestFacts facts = older::factsOf(older::Area, quest);
  const bool reached = older::actOf(older::Sub, quest) == Act::Finished;
  Text_QuestName = facts.name + " -";
  Text_QuestGoal = facts.goals.empty() ? "" : facts.goals[0].line();
  Image_AreaProgressBar.fill(facts.goals.empty() ? 0 : facts.goals[0].part());
  showAct(Button_Type1_Reward, Text_BtnReward, reached ? Act::Claim : Act::GiveUp, quest);
}
void ProgressAreaQuestCon::ClickProgressAreaBtn() { above<QuestUIContainer>(*this).ClickProgressAreaBtn(slot_ + 1); }

void QuestDetailContainer::show(older::QuestType type, int quest) {
  const older::QuestFacts facts = quest ? older::factsOf(type, quest) : older::QuestFacts{.title = "-"};
  Text_GoalTitle = facts.title;
  Text_GoalExplain = facts.explanation;
  for (size_t i = 0; i < size_t(goals); ++i) {
    const bool there = i < facts.goals.size();
    MakeItemSliderCon[i].shown(there || i == 0);
    Text_GoalCnt[i] = there ? facts.goals[i].line() : "-";
    Image_GoalProgressBar[i].fill(there ? facts.goals[i].part() : 0);
  }
  Rewards.show(facts);
  Button_QuickMove.shown(quest && type == older::Main && older::actOf(type, quest) == Act::Wait);
  readFromTop(*this);
}
void QuestDetailContainer::ClickQuickMove() { above<QuestUIContainer>(*this).MainQuestQuickMove(); }
