#include "features/quests/book/UICon_Quest.h"

#include "core/Player.h"
#include "core/ScreenHooks.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/base/Lists.h"
#include "features/quests/OtherRooms.h"
#include "features/quests/QuestMessages.h"
#include "features/quests/QuestRules.h"
#include "features/quests/QuestTapCon.h"
#include "features/quests/Requests.h"
#include "ui/badges/QuestBadges.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/framework/OlderWindows.h"

SCREEN(UICon_Quest, UICon_Quest, Full, UIMiddle, 0)

namespace {
using Row = _TextData_QuestInfo_New;
using enum QuestType_New;
constexpr QuestType_New kinds[UICon_Quest::mainTabs] = {Main, Sub, Region, Mission, Event, Special};

const TextData_QuestInfo& table() { return TextDataHolder::GetTextData_QuestInfo(); }

// New ones to be looked at, and those whose reward waits.
std::vector<int> marked(QuestType_New type) {
  std::vector<int> quests = BadgeManager_New::Dic_QuestTap_QuestIndex.get(type);
  for (int quest : BadgeManager_New::Dic_QuestTap_QuestIndex_NeedCheck.get(type)) addOnce(quests, quest);
  return quests;
}

// While a special quest is under way no other can be had, though the rules leave it open.
QuestState stateFor(int quest, bool& full) {
  const QuestState state = quests::GetQuestState(quest, full);
  const bool waits = GameMain::specialQuest.bProgress && quests::row(quest)->iQuest_Type == int(Special);
  return state == QuestState::Acceptable && waits ? QuestState::NotYet : state;
}
std::string stateWord(QuestState state) {
  constexpr const char* words[] = {"Accept.ImPossible", "Accept.Possible", "Ongoing", "Reward", "Complete", "Bug"};
  return tr(std::string("UI.ListltemQuest.") + words[size_t(state)]);
}
}  // namespace

void screen::updateQuests() {
  if (auto* book = shown<UICon_Quest>()) book->UpdateUI();
  older::tellBadgesChanged();
}

void ListItem_Quest::ClickListItem() { above<UICon_Quest>(*this).choose(int(DataKey)); }

// --- opened, closed, turned over

void UICon_Quest::onBuilt() {
  InfinitScroll.fill([this](ListItem_Quest& row, int i) { drawRow(row, list_QuestID[size_t(i)]); });
  Button_Guides.onClick([this] { OpenGuide("guides", 12); });
}
void UICon_Quest::fill() {
  quests::Request_To_Server_AllRequestData(false);
  ClickMainTab(0);
}
void UICon_Quest::Close() {
  UICon::Close();
  BadgeManager_New::Update_Remove_Quest_NeedCheck(std::exchange(List_CheckedQuestIndex, {}));
}

void UICon_Quest::ClickMainTab(int tab) {
  if (!main_.pick(tab)) return;
  questTypeTap = kinds[tab];
  const std::vector<std::string> names = table().TapInfo.get(tab);
  for (size_t i = 0; i < Text_SubTab.size(); ++i) {
    Text_SubTab[i].shown(i < names.size());
    if (i < names.size()) Text_SubTab[i] = names[i];
  }
  const bool regions = questTypeTap == Region, missions = questTypeTap == Mission;
  missions ? _MissionCon_Mission->ClickMainTab(0) : _MissionCon_Mission->hide();
  EmptyPanel.hide();
  MainCon.shown(!missions);
  for (Widget* quests : {&MainQuestCon, &Panel_QuestList}) quests->shown(!regions && !missions);
  regions ? _RequestCon->Open() : _RequestCon->hide();
  regions || missions ? UpdateBadge() : ClickSubTab(0);
}

void UICon_Quest::ClickSubTab(int tab) {
  if (!sub_.pick(tab)) return;
  std::array<std::vector<int>, 5> quests;
  for (const auto& [index, quest] : table().m_dicTextData_QuestInfo_New) {
    if (quest.iQuest_Type != int(questTypeTap) || quest.iQuest_Tab != tab) continue;
    const QuestState state = quests::GetQuestState(index);
    if (state == QuestState::Invalid)
      Log::warning("퀘스트 목룩 추가 오류 index : {}", index);
    else if (state != QuestState::NotYet || questTypeTap != Main)  // the story doesn't tell what comes
      quests[size_t(state)].push_back(index);
  }
  list_QuestID.clear();
  for (const QuestState state : {QuestState::Running, QuestState::GoalReached})
    list_QuestID.insert(list_QuestID.end(), quests[size_t(state)].rbegin(), quests[size_t(state)].rend());
  for (const QuestState state : {QuestState::Acceptable, QuestState::NotYet, QuestState::Done})
    list_QuestID.insert(list_QuestID.end(), quests[size_t(state)].begin(), quests[size_t(state)].end());

  const bool empty = list_QuestID.empty();
  EmptyPanel.shown(empty);
  Panel_QuestList.shown(!empty);
  Panel_QuesInfo.shown(!empty);
  UpdateBadge();
  Selected_QuestID = empty ? 0 : list_QuestID[0];
  InfinitScroll.count(list_QuestID.size());
  choose(Selected_QuestID);
}

void UICon_Quest::choose(int quest) {
  Selected_QuestID = quest;
  UpdateUI();
  readFromTop(Scoll_Explain);
}

void UICon_Quest::UpdateUI() {
  InfinitScroll.refresh();
  QuestExplainUpdate();
}

// --- what is shown

void UICon_Quest::drawRow(ListItem_Quest& row, int quest) {
  bool full = false;
  const QuestState state = stateFor(quest, full);
  const bool chosen = quest == Selected_QuestID;
  row.DataKey = quest;
  row.Text_QuestTitle = quests::row(quest)->strQuest_Name;
  row.Text_Complete = stateWord(state);
  row._obj_Selected.shown(chosen);
  for (Widget* text : {&row.Text_QuestTitle, &row.Text_Complete})
    UIManager::SetTextColor(chosen ? enum_TextColor::White : enum_TextColor::Gray, *text);
  const bool isNew = holds(marked(questTypeTap), quest);
  row._obj_Badge.shown(isNew);
  if (isNew && state == QuestState::Acceptable) addOnce(List_CheckedQuestIndex, quest);
}

void UICon_Quest::QuestExplainUpdate() {
  const Row* quest = quests::row(Selected_QuestID);
  if (!quest) return;
  std::string goals, conditions;
  for (const std::string& line : quests::goalsOf(Selected_QuestID))
    if (!line.empty()) goals += (goals.empty() ? "" : "\n") + line;
  if (questTypeTap != Main)
    if (const auto lines = table().GetQuestOfferString(Selected_QuestID, true))
      for (const std::string& line : *lines) conditions += (conditions.empty() ? "" : "\n") + line;
  Text_GoalExplain = goals;
  showValue(_Obj_StartLimitExplain, Text_StartLimitExplain, conditions);
  Text_ContentExplain = brokenLines(quest->strQuest_Explain);
  Get_Reward_Sprite(*quest);
  Set_QuestFuntionButton(*quest);
}

void UICon_Quest::Get_Reward_Sprite(const Row& quest) {
  const auto amount = [](int value) { return value > 0 ? grouped(value) : ""; };
  showValue(ImageCoin, Text_Coin, amount(quest.iQuest_RewardCoin));
  showValue(Image_Exp, Text_Exp, amount(quest.iQuest_RewardExp));
  Image_CoinIcon.sprite(UIManager::GetSprite_Goods(enum_CostType::Coin).name);
  for (Widget& icon : ItemIcon_RewardIcon) icon.hide();
  size_t shown = 0;
  for (const QuestReward& reward : table().GetRewardItem(player::job(), quest.iQuest_Index)) {
    if (shown == ItemIcon_RewardIcon.size() || !TextDataHolder::GetTextData_ItemInfo().find(reward.ItemIndex)) continue;
    ItemIcon_RewardIcon[shown].show();
    ui::showItem(ItemIcon_RewardIcon[shown++].object(), {reward.ItemIndex, reward.BoundType, reward.ItemValue, {}});
  }
  Rewards.shown(ImageCoin.shown() || Image_Exp.shown() || shown > 0);  // a step on the way brings none
}

void UICon_Quest::Set_QuestFuntionButton(const Row& quest) {
  bool full = false;
  const QuestState state = stateFor(quest.iQuest_Index, full);
  const char* next = state == QuestState::Acceptable    ? "UI.QUEST.Accept"
                     : state == QuestState::Running     ? "UI.QUEST.Teleport"
                     : state == QuestState::GoalReached ? "UI.UIConQuest.Reward"
                                                        : nullptr;
  FuntionButton.shown(next);
  if (next) Text_FuntionButton = tr(next);
  _obj_Button_Badge.shown(state == QuestState::GoalReached);
  QuestCancle_Button.shown(state == QuestState::Running && quest.IsCanCancleAbleType());
  Text_StartLimitExplain_Help = full ? tr("UI.SUBQUEST.ERROR.MSG.1") : "";
}

void UICon_Quest::UpdateBadge() {
  for (size_t tab = 0; tab < mainTabs; ++tab) _obj_Badge_mainTap[tab].shown(BadgeManager_New::waits(kinds[tab]));
  for (Widget& badge : _Listobj_Badge_SubTap) badge.hide();
  for (int index : marked(questTypeTap))
    if (const Row* quest = quests::row(index); quest && size_t(quest->iQuest_Tab) < subTabs)
      _Listobj_Badge_SubTap[size_t(quest->iQuest_Tab)].show();
  InfinitScroll.refresh();
}

// --- what the player does

void UICon_Quest::ClickFuntionButton() {
  if (quests::row(Selected_QuestID)) QuestTapCon::ClickQuest(Selected_QuestID, false);
}
void UICon_Quest::ClickCancleButton() {
  const Row* quest = quests::row(Selected_QuestID);
  if (quest && quest->IsCanCancleAbleType())
    NetworkMain::QuestProcess(QUEST_MSG_AREA_DECLINE, Selected_QuestID, 0, 0, true);
}
