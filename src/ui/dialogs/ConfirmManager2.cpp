#include "ui/dialogs/ConfirmManager2.h"

#include "core/Castles.h"
#include "core/Numbers.h"
#include "core/Player.h"
#include "data/castle/TextData_CastleInfo_New.h"
#include "data/guild/TextData_MunpaLevelInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/ui/Canvas.h"
#include "ui/dialogs/ItemPictures.h"
#include "ui/dialogs/QuestionWindow.h"
#include "ui/dialogs/ResultDialogs.h"

using Type = ConfirmManager2::Confirm2UIType;

namespace {
constexpr Color cyan{0, 1, 1, 1};
constexpr int master = 1, vice = 2, elder = 3;
const _TextData_QuestInfo_New* questOf(int index) {
  return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.find(index);
}
}  // namespace

void ConfirmManager2::onBuilt() {
  CountInput.onEndEdit([this](const std::string&) { ExchangeCntInput(); });
  EachPriceInput.onEdit([this](const std::string& price) {  // his next tap may mean the button already
    enableOlder(Button_Type1_Confirm, wholeNumber(price).value_or(exchangePrice) >= 1);
  });
  EachPriceInput.onEndEdit([this](const std::string&) { ExchangeEachPriceInput(); });
  CashShopCountInput.onEndEdit([this](const std::string&) { InputBuyCnt(); });
}

void ConfirmManager2::begin(Type type, int btnType, const std::string& title, Widget& part) {
  newQuestion();
  cancelCalls("TimeProcess");
  // First: a field that is hidden while the player types in it still takes his entry, for the old question.
  for (Widget* one :
       {&NormalContainer, &MClassContainer, &MAttendanceContainer, &QuestAcceptContainer, &MQuestAcceptContainer,
        &CashShopContainer, &ExchangeContainer, &StatsByLevelContainer, &CastleChallengeInfo})
    one->shown(one == &part);
  UIType = type;
  SetSize(0);
  Text_Confirm2Title = title;
  Text_Button_Confirm = "확인";
  enableOlder(Button_Type1_Confirm, true);
  Button_Type1_Cancel.shown(btnType != 0);
}
// Leaves more room above and below on narrow screens.
void ConfirmManager2::SetSize(float fAdd) {
  const Vec2 screen = Screen::size();
  const float margin = std::max(50.0f, std::min(200.0f, (1.6f - screen.x / screen.y) * 178 + 150 + fAdd));
  SceneObject& inner = InnerContainer.object();
  inner.setOffsets({inner.offsetMin().x, margin}, {inner.offsetMax().x, -margin});
}
void ConfirmManager2::leave() {
  cancelCalls("TimeProcess");
  hide();
}

// --- messages

void ConfirmManager2::SetConfirm(int btnType, const std::string& content, Delegate_Confirm2Receive dele,
                                 const std::string& title, const std::string& midTitle) {
  begin(Type::Normal, btnType, title, NormalContainer);
  Text_MidTitle = midTitle;
  Text_Content = brokenLines(content);
  Receive = std::move(dele);
}

// What a guild's declaration of a siege is worth.
void ConfirmManager2::SetConfirm_CastleChallengeInfo(int castleID, uint32_t mUnique, int sumPoint,
                                                     Delegate_Confirm2Receive dele) {
  const auto* challenges = GameMain::dic_CastleChallenge.find(castleID);
  const class_CastleChallengeInfo* info = challenges ? challenges->find(mUnique) : nullptr;
  if (!info || !TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleInfo_New.contains(castleID))
    return leave();
  begin(Type::CastleChallengeInfo, 0, info->m_MunpaSimpleInfo.strName + " 문파 선포점수", CastleChallengeInfo);
  Text_SumPoint = "합계 : " + grouped(sumPoint) + "점";
  const bool capital = castleID == 4;
  const int worth = capital ? 2 : 1, most = 100 * worth;  // its deposits count half, up to twice as much
  const bool territories = (castleID == 1 || capital) && info->iOccupiedTerritoryCnt > 0;
  const std::pair<std::string, int> rows[] = {
      {"문파원 " + std::to_string(info->iMunpaMemberCnt) + "명", info->iMunpaMemberCnt},
      {"문파 경험치 " + grouped(info->iMunpaExp), info->iMunpaExp / 10000},
      {"다이아 " + grouped(info->iChallengeDeposit_Dia), std::min(info->iChallengeDeposit_Dia / (500 * worth), most)},
      {"엽전 " + grouped(info->iChallengeDeposit_Coin),
       std::min(info->iChallengeDeposit_Coin / (500'000 * worth), most)},
      {std::to_string(info->iOccupiedTerritoryCnt) + "개", info->iOccupiedTerritoryCnt * 50}};
  for (size_t i = 0; i < 5; ++i) {
    const bool shown = i < 4 || territories;
    Text_PointT[i] = shown ? rows[i].first : "-";
    Text_Point[i] = shown ? std::to_string(rows[i].second) + "점" : "-";
  }
  Receive = std::move(dele);
}

// --- quests

void ConfirmManager2::showRewards(const _TextData_QuestInfo_New& quest, Widgets& places, Widgets& icons) {
  size_t next = 0;
  for (Widget& place : places) place.hide();
  for (const QuestReward& reward :
       TextDataHolder::GetTextData_QuestInfo().GetRewardItem(player::job(), quest.iQuest_Index)) {
    if (next == places.size()) return;
    if (!TextDataHolder::GetTextData_ItemInfo().find(reward.ItemIndex)) continue;
    places[next].show();
    ui::showItem(icons[next++].object(),
                 {.index = reward.ItemIndex, .bound = reward.BoundType, .amount = reward.ItemValue, .whole = true});
  }
}

void ConfirmManager2::SetConfirm_QuestAccept(int qidx, Delegate_Confirm2Receive dele) {
  const _TextData_QuestInfo_New* quest = questOf(qidx);
  if (!quest) return dele ? dele(false) : void();
  begin(Type::QuestAccept, 1, quest->strQuest_Name, QuestAcceptContainer);
  showValue(Image_RewardCoinCon, Text_RewardCoin, quest->iQuest_RewardCoin ? grouped(quest->iQuest_RewardCoin) : "");
  showValue(Image_RewardExpCon, Text_Exp, quest->iQuest_RewardExp ? grouped(quest->iQuest_RewardExp) : "");
  showRewards(*quest, Image_IconBg, ItemIcon);
  Text_GoalTitle = quest->strQuest_Title;
  std::string goals;
  for (size_t i = 0; i < std::min<size_t>(quest->List_QuestTarget.size(), 3); ++i) {
    const auto& goal = quest->List_QuestTarget[i];
    if (i > 0 && goal.iQuest_Goal_Type == 0) continue;
    goals += (goals.empty() ? "" : "\n") +
             TextDataHolder::GetTextData_QuestInfo().GetQuestGoal(qidx, goal.iQuest_Goal_Type,
                                                                  goal.targetFor(player::jobColumn()), 0) +
             " (0/" + std::to_string(goal.iQuest_Goal_Var) + ")";
  }
  Text_GoalExplain = goals;
  Receive = std::move(dele);
}
void ConfirmManager2::SetConfirm_MQuestAccept(int qidx, Delegate_Confirm2Receive dele) {
  const _TextData_QuestInfo_New* quest = questOf(qidx);
  if (!quest) return dele ? dele(false) : void();
  begin(Type::MQuestAccept, 1, quest->strQuest_Name, MQuestAcceptContainer);
  Text_MGoalExplain = brokenLines(quest->strQuest_Explain);
  showValue(Image_MRewardCoinCon, Text_MRewardCoin, quest->iQuest_RewardCoin ? grouped(quest->iQuest_RewardCoin) : "");
  showValue(Image_MRewardExpCon, Text_MRewardExp, quest->iQuest_RewardExp ? grouped(quest->iQuest_RewardExp) : "");
  showRewards(*quest, Image_MIconBg, MItemIcon);
  Receive = std::move(dele);
}

// --- the guild

void ConfirmManager2::SetConfirm_Att(int btnType, int yesterDayAtt, Delegate_Confirm2Receive dele) {
  begin(Type::MunpaAttendance, btnType, "문파 출석표", MAttendanceContainer);
  static constexpr std::pair<int, int> tiers[] = {{5, 5}, {10, 10}, {20, 15}, {35, 20}, {50, 30}};  // members, marks
  int tier = -1;
  while (tier < 4 && yesterDayAtt >= tiers[tier + 1].first) ++tier;
  for (int i = 0; i < 5; ++i) ListItem_Attendance[size_t(i)].color(i == tier ? cyan : colors::white);
  Text_YesterDayAtt = "어제 출석인원 " + std::to_string(yesterDayAtt) + "명";
  Text_AttRewardExplain = "명예증표 " + std::to_string(tier < 0 ? 0 : tiers[tier].second) +
                          "개를 획득했습니다.\n출석 인원은 매일 00시에 초기화 됩니다.";
  Receive = std::move(dele);
}

void ConfirmManager2::SetConfirm_Class(int btnType, int munpaLv, int mClass, const std::string& name, int vCnt,
                                       int eCnt, Delegate_Confirm2Receive_MunpaClass dele) {
  begin(Type::MunpaClass, btnType, "계급", MClassContainer);
  Text_Button_Confirm = "변경하기";
  Image_Selected.hide();
  for (int i = 0; i < 4; ++i) ListItem_Class[size_t(i)].color(i == mClass ? cyan : colors::white);
  const auto* level = TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.find(munpaLv);
  viceMaxCnt = level ? level->iMunpaLv_ViceMasterCnt : 0;
  elderMaxCnt = level ? level->iMunpaLv_ElderCnt : 0;
  viceCnt = vCnt;
  elderCnt = eCnt;
  Text_ViceMasterClassCnt = fmt::format("{}/{}", vCnt, viceMaxCnt);
  Text_ElderClassCnt = fmt::format("{}/{}", eCnt, elderMaxCnt);
  changeName = name;
  selectedClass = -1;
  Receive = [this, dele](bool confirmed) {
    if (dele) dele(confirmed, selectedClass);
  };
}
void ConfirmManager2::ClickClass(int iclass) {
  if (iclass < 0 || iclass > elder) return;
  Image_Selected.show();
  Image_Selected.object().setPosition(ListItem_Class[size_t(iclass)].object().position());
  const bool full = (iclass == vice && viceCnt >= viceMaxCnt) || (iclass == elder && elderCnt >= elderMaxCnt);
  enableOlder(Button_Type1_Confirm, !full);
  selectedClass = full ? -1 : iclass;
}

void ConfirmManager2::SetConfirm_StatsByLevel(Delegate_Confirm2Receive) {
  begin(Type::StatsByLevel, 0, "", StatsByLevelContainer);
  Level = 1;
  StatsByLevelUpDown(0);
}
void ConfirmManager2::StatsByLevelUpDown(int updown) {
  Level = std::clamp(Level + updown, 1, 10);
  Text_Level = "등급" + std::to_string(Level);
}

// --- answers

void ConfirmManager2::ClickConfirm() {
  switch (UIType) {
    case Type::StatsByLevel:
    case Type::CastleChallengeInfo: return leave();
    case Type::Exchange: return registerItem();
    case Type::CashShop:
      if (bGoodsCheck) return answer(Receive, true);
      return olderDialog<ConfirmManager>().SetConfirm(0, "재화가 부족합니다.", {});
    case Type::MunpaClass:
      if (selectedClass == -1) return leave();
      if (selectedClass != master) return answer(Receive, true);
      olderDialog<ConfirmManager>().SetConfirm(
          1, "정말로 " + changeName + "님에게 문파장을 넘기겠습니까 ?\n다시 되돌릴수 없습니다.",
          [handOver = std::exchange(Receive, {})](bool sure) {
            if (sure) handOver(true);
          },
          "문파장 위임");
      return leave();
    default: return answer(Receive, true);
  }
}
void ConfirmManager2::ClickCancel() {
  const bool silent = UIType == Type::MQuestAccept || UIType == Type::StatsByLevel ||
                      (UIType == Type::MunpaClass && selectedClass == -1);
  silent ? leave() : answer(Receive, false);
}
