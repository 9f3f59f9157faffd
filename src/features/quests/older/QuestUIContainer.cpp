#include "features/quests/older/QuestUIContainer.h"

#include "core/Player.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestRules.h"
#include "features/quests/talk/NpcTalkUIContainer.h"
#include "ui/dialogs/ConfirmManager2.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
enum Page { Story, People, Missions, Achievements };
constexpr int lastOfStory = 10'000;
constexpr int beforeOthers = 20;  // quests of the story, before people ask for anything

const TextData_QuestInfo& table() { return TextDataHolder::GetTextData_QuestInfo(); }

bool reached(int quest) { return quests::GetQuestState(quest) == QuestState::GoalReached; }
}  // namespace

void ListItem_QuestType1::ClickListItem() { above<QuestUIContainer>(*this).SetUIType1Detail(int(DataKey)); }

void QuestUIContainer::onBuilt() {
  constexpr const char* names[] = {"메인", "서브", "임무", "업적"};
  for (size_t i = 0; i < Text_MainTab.size(); ++i) {
    Text_MainTab[i] = names[i];
    older::pin(Image_Badge_QuestTab[i].object(), *Text_MainTab[i].object().parent());
  }
  for (size_t i = 0; i < innerTabs; ++i)
    older::pin(Image_Badge_QuestInnerTab[i].object(), *Text_InnerTab[i].object().parent());
  ScrollRect_QuestType1.fill([this](ListItem_QuestType1& row, int i) {
    const int quest = listed_[size_t(i)];
    const QuestState state = quests::GetQuestState(quest);
    row.DataKey = quest;
    row.Text_QuestTitle = quests::row(quest)->strQuest_Name;
    row.Text_Complete = state == QuestState::Done ? tr("UI.ListltemQuest.Complete") : "";
    row._obj_Selected.hide();
    row._obj_Badge.shown(!listsSub() && state == QuestState::GoalReached);
  });
}

void QuestUIContainer::Open(QuestType type) {
  opened_ = type;
  Open();
}
void QuestUIContainer::fill() {
  const bool quests = opened_ == Main || opened_ == Area || opened_ == Sub;
  Text_Title = tr(quests ? "SYSTEM.BASE.QUEST" : "UI.QUESTINFO.TYPE.MISSION");
  older::showTab(Text_MainTab[Story], quests);
  older::showTab(Text_MainTab[People], quests && GameMain::mainQuest.iQuestIndex > beforeOthers);
  older::showTab(Text_MainTab[Missions], !quests);
  older::showTab(Text_MainTab[Achievements], !quests);
  ClickMainTab(opened_ == Sub ? People : opened_ == Achieve ? Achievements : quests ? Story : Missions);
}

void QuestUIContainer::ClickMainTab(int tab) {
  if (!main_.pick(tab)) return;
  const bool quests = tab == Story || tab == People;
  ScrollRect_QuestType1->object().setActive(quests);
  DetailContainer->setActive(quests);
  UIType2Container->object().setActive(tab == Missions);
  UIType3Container->object().setActive(tab == Achievements);
  if (tab == Missions) UIType2Container->ClickMainTab(0);
  if (tab == Achievements) UIType3Container->Open(0);

  const auto names = quests ? table().TapInfo.get(tab) : std::vector<std::string>();
  for (size_t i = 0; i < Text_InnerTab.size(); ++i) {
    older::showTab(Text_InnerTab[i], i < names.size());
    if (i < names.size()) Text_InnerTab[i] = names[i];
  }
  const auto* const now = tab == Story ? quests::row(GameMain::mainQuest.iQuestIndex) : nullptr;
  if (quests) ClickInnerTab(now ? now->iQuest_Tab : 0);
}
void QuestUIContainer::ClickInnerTab(int tab) {
  if (!inner_.pick(tab)) return;
  const auto wanted = listsSub() ? QuestType_New::Sub : QuestType_New::Main;
  const int now = GameMain::mainQuest.iQuestIndex;
  listed_.clear();
  for (const auto& [index, quest] : table().m_dicTextData_QuestInfo_New) {
    if (quest.iQuest_Type != int(wanted) || quest.iQuest_Tab != tab) continue;
    const bool his = listsSub() ? holds(GameMain::listCompleteSubQIDX, index) || quests::running(index)
                                : index <= std::min(now, lastOfStory);
    if (his) listed_.insert(listed_.begin(), index);  // the newest first
  }
  ScrollRect_QuestType1.count(listed_.size());
  OnBadges();
  SetUIType1Detail(!listsSub() && holds(listed_, now) ? now : 0);
}

void QuestUIContainer::OnBadges() {
  using missions::Type, missions::rewardWaits;
  const int now = GameMain::mainQuest.iQuestIndex;
  const std::vector<int> asked = GameMain::dic_RegistSubQuestData.keys();
  Image_Badge_QuestTab[Story].shown(reached(now));
  Image_Badge_QuestTab[People].shown(std::any_of(asked.begin(), asked.end(), reached));
  Image_Badge_QuestTab[Missions].shown(rewardWaits(Type::Day) || rewardWaits(Type::Week) || rewardWaits(Type::Month));
  Image_Badge_QuestTab[Achievements].shown(rewardWaits(Type::Character));
  for (Widget& mark : Image_Badge_QuestInnerTab) mark.hide();
  if (main_.picked() == Story && reached(now) && size_t(quests::row(now)->iQuest_Tab) < innerTabs)
    Image_Badge_QuestInnerTab[size_t(quests::row(now)->iQuest_Tab)].show();
  ScrollRect_QuestType1.refresh();
}

void QuestUIContainer::SetUIType1Detail(int qidx) {
  quests::row(qidx) ? ScrollRect_QuestType1.choose(qidx) : ScrollRect_QuestType1.choose({});
  DetailContainer->tell(qidx);
}
void QuestDetailCon::ClickQuestBtn() { above<QuestUIContainer>(*this).ClickListItemBtnType1(DisplayedQidx); }
void QuestDetailCon::tell(int qidx) {
  const auto* const quest = quests::row(qidx);
  const QuestState state = quest ? quests::GetQuestState(qidx) : QuestState::Invalid;
  const bool sub = quest && quest->iQuest_Type == int(QuestType_New::Sub);
  DisplayedQidx = qidx;
  const std::string next = state == QuestState::Done                  ? "다시 듣기"
                           : sub && state == QuestState::Running      ? "포기"
                           : !sub && state == QuestState::Acceptable  ? tr("UI.QUEST.Accept")
                           : !sub && state == QuestState::GoalReached ? tr("UI.UIConQuest.Reward")
                                                                      : "";
  Button_Type1_Quest.shown(!next.empty());
  Button_Type1_Quest = next;
  setOrHide(Text_GoalTitle, quest ? quest->strQuest_Title : "-");
  Text_GoalExplain = quest ? brokenLines(quest->strQuest_Explain) : "";
  const auto lines = quest ? quests::goalsOf(qidx) : std::vector<std::string>{"-"};
  for (size_t i = 0; i < goals; ++i) setOrHide(Text_GoalCnt[i], i < lines.size() ? lines[i] : "");
  const auto amount = [](int value) { return value ? grouped(value) : ""; };
  setOrHide(Text_RewardCoin, quest ? amount(quest->iQuest_RewardCoin) : "");
  setOrHide(Text_Exp, quest ? amount(quest->iQuest_RewardExp) : "");
  const auto items = quest ? table().GetRewardItem(player::job(), qidx) : std::vector<QuestReward>();
  for (size_t i = 0; i < rewards; ++i) {
    ItemIcon_Type1Reward[i].object().setActive(i < items.size());
    if (i < items.size())
      ui::showItem(ItemIcon_Type1Reward[i].object(), {items[i].ItemIndex, items[i].BoundType, items[i].ItemValue, {}});
  }
}

void QuestUIContainer::ClickListItemBtnType1(int qidx) {
  const auto* const quest = quests::row(qidx);
  const QuestState state = quests::GetQuestState(qidx);
  if (!quest) return;
  if (state == QuestState::Done) return QuestNpcTalk(qidx);
  const bool sub = quest->iQuest_Type == int(QuestType_New::Sub);
  if (sub && state == QuestState::Running)
    return ask(*this, quest->strQuest_Name,
               [qidx] { NetworkMain::QuestProcess(QUEST_MSG_AREA_DECLINE, qidx, 0, 0, true); });
  if (!sub && state == QuestState::Acceptable)
    olderDialog<ConfirmManager2>().SetConfirm_QuestAccept(qidx, [qidx](bool accepted) {
      if (accepted) NetworkMain::QuestProcess(QUEST_MSG_MAIN_ACCEPT, qidx, 0, 0, true);
    });
  if (!sub && state == QuestState::GoalReached) NetworkMain::QuestProcess(QUEST_MSG_MAIN_REWARD, qidx, 0, 0, true);
}
void QuestUIContainer::AllMissionReward() { NetworkMain::QuestProcess(QUEST_MSG_ALL_REWARD, 0, 0, 0, true); }
void QuestUIContainer::QuestNpcTalk(int qid) {
  const auto* const quest = quests::row(qid);
  if (!quest) return;
  std::vector<int> talks = quest->List_Quest_OfferNpcTalkIdx;
  talks.insert(talks.end(), quest->List_Quest_RewardNpcTalkIdx.begin(), quest->List_Quest_RewardNpcTalkIdx.end());
  std::erase(talks, 0);
  if (!talks.empty()) playTalks(talks, {});
}
