#include "features/events/pass/UICon_SeasonPass.h"

#include "core/ItemChecks.h"
#include "data/events/TextData_SeasonPass_Mission.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/shop/TextData_CashShop.h"
#include "engine/base/Lists.h"
#include "features/cashshop/Products.h"
#include "features/events/Claims.h"
#include "ui/badges/EventBadges.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"

SCREEN(UICon_SeasonPass, UICon_SeasonPass, Full, UIMiddle, 0)

namespace {
using passes::Slot;

Reward rewardOf(const _TextData_SeasonPass_Reward& step, int grade) {
  const auto i = size_t(grade);
  return Reward::item(step._i32Rewards[i], step._i32RewardsCnt[i], step._bBoundType[i]);
}
const _TextData_CashShop* productOf(const _TextData_SeasonPass& pass, int grade) {
  return TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.find(pass._iCashShopId[size_t(grade)]);
}
const _TextData_SeasonPass_Mission* missionOf(const stSeasonPassQuestSendInfo& one) {
  return TextDataHolder::GetTextData_SeasonPass_MissionInfo().dic_SeasonPassMissionInfo.find(one._i32QuestIndex);
}
std::string periodText(uint32_t start, uint32_t end) {  // an end of 0: it never ends
  const std::string text = events::periodText(start, end);
  return end ? text : text.substr(0, text.find('~') + 1);
}
}  // namespace

void SeasonPassStepReward::show(int pass, const _TextData_SeasonPass_Reward& step, int grade) {
  const bool same = passIdx == pass && passStep == step._i32LV && passGrade == grade;
  passIdx = pass;
  passStep = step._i32LV;
  passGrade = grade;
  ui::showReward(*RewardIcon, rewardOf(step, grade));
  const Slot slot = passes::slotOf(pass, passStep, grade);
  Img_Btn.shown(slot == Slot::Claimable);
  Obj_Filter.shown(slot != Slot::Claimable);
  Obj_Lock.shown(slot == Slot::Locked);
  Obj_Completed.shown(slot == Slot::Claimed);
  EFF_Stamp.hide();
  if (!same && callPending("stamp")) {  // it falls for another reward
    cancelCalls("stamp");
    for (Widget* mark : {&Obj_Filter, &Obj_Completed}) mark->alpha(1);
  }
  const auto before = std::exchange(before_, slot);
  if (same && before == Slot::Claimable && slot == Slot::Claimed && above<UICon_SeasonPass>(*this).stamps)
    events::stamp(*this, EFF_Stamp, {&Obj_Filter, &Obj_Completed});
}
void SeasonPassStepReward::ClickRewardReceive() { NetworkMain::GetSeasonPassReward(passIdx, passStep, passGrade); }

void ListItem_PassCostInfo::show(int product, bool bought) {
  const _TextData_CashShop* const its =
      TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.find(_cashShopIdx = product);
  object().setActive(its);
  if (!its) return;
  Text_PassName = its->strCashShop_Name;
  Img_Cost.sprite(cashshop::priceSprite(*its).name);
  Text_CostValue = grouped(cashshop::unitPrice(*its));
  usable(Img_Btn, !bought);
  Text_BtnCondition = bought ? "구매 완료" : "구매하기";
}
void ListItem_PassCostInfo::ClickBuy() { GameMain::OpenCashShopFromContents(_cashShopIdx); }

void Control_PassRewardList::show(int pass, int grade) {
  Open();
  auto row = List_PassRewards.begin();
  for (const auto& [number, step] : passes::stepsOf(pass)) {
    if (row == List_PassRewards.end()) break;
    const Reward reward = rewardOf(step, grade);
    const auto* const item = TextDataHolder::GetTextData_ItemInfo().find(reward.index);
    if (!item) {
      Log::log("아이템 문서에 없는 아이템이 보상에 포함됨. 인덱스: {}", reward.index);
      continue;
    }
    ListItem_PassReward& its = **row++;
    its.object().show();
    ui::showReward(*its.RewardItem, reward);
    its.Text_RewardStep = fmt::format("{}단계", number);
    its.Text_RewardName = fmt::format("{} {}개", item->GetName(reward.bound), reward.count);
  }
  while (row != List_PassRewards.end()) (*row++)->object().hide();
  readFromTop(*this);
}

void ListItem_PassMission::show(const stSeasonPassQuestSendInfo& mission) {
  const _TextData_SeasonPass_Mission& its = *missionOf(mission);
  const int target = std::max(1, its._i32TargetMaxVal);
  object().show();
  Text_MissionExplain = fmt::format("{} ({}/{})", its._strMissionTitle, std::min(mission._i32Value, target), target);
  Img_ProgressBar.fill(float(mission._i32Value) / float(target));
  Text_Point = fmt::format("{}pt", its._i32GainEXP);
  Text_MissionState = mission._bClear ? "완료" : "진행중";
  for (Widget* text : {&Text_Point, &Text_MissionState})
    UIManager::SetTextColor(mission._bClear ? enum_TextColor::Yellow : enum_TextColor::Gray, *text);
}
void Control_PassMissionList::fill() {
  int first = tabs;
  for (const stSeasonPassQuestSendInfo& mission : passes::missions)
    if (const auto* const its = missionOf(mission)) first = std::min(first, its->_i32MissionCategory);
  if (first < tabs) return ClickMainTab(first);
  toast("패스 미션이 없습니다.");
  Close();
}
void Control_PassMissionList::ClickMainTab(int tab) {
  if (!tabs_.pick(tab)) return;
  readFromTop(*this);
  auto row = List_Missions.begin();
  for (const stSeasonPassQuestSendInfo& mission : passes::missions)
    if (const auto* const its = missionOf(mission); its && its->_i32MissionCategory == tab) (*row++)->show(mission);
  Obj_NoneList.shown(row == List_Missions.begin());
  while (row != List_Missions.end()) (*row++)->object().hide();
}

int UICon_SeasonPass::pass() const {
  const int tab = tabs_.picked();
  return tab >= 0 && size_t(tab) < passes_.size() ? passes_[size_t(tab)] : 0;
}
void UICon_SeasonPass::fill() {
  passes_ = passes::running();
  for (auto& [category, pass] : TextDataHolder::GetTextData_SeasonPassInfo().dic_SeasonPass)
    if (!holds(passes_, pass._i32PassIdx)) pass.bNeedBadge = false;  // nothing would take it away any more
  if (passes_.size() > size_t(tabs)) passes_.resize(size_t(tabs));
  for (size_t i = 0; i < size_t(tabs); ++i) {
    Obj_MainTabs[i].shown(i < passes_.size());
    if (i < passes_.size()) Text_MainTabs[i] = tr("UI.EVENT." + passes::passOf(passes_[i])->_strTitleKey);
  }
  Pass.shown(!passes_.empty());
  Text_NoPass.shown(passes_.empty());
  if (!passes_.empty()) ClickMainTab(0);
}
void UICon_SeasonPass::Close() {
  UICon::Close();
  BadgeManager_New::CheckSeasonPassBadge();
}
void UICon_SeasonPass::OnBadges() {
  for (size_t i = 0; i < passes_.size(); ++i) Obj_MainTabBadge[i].shown(passes::passOf(passes_[i])->bNeedBadge);
}
void UICon_SeasonPass::ClickMainTab(int tab) {
  const int before = tabs_.picked();
  if (size_t(tab) >= passes_.size() || !tabs_.pick(tab)) return;
  UIManager::UIClose(enum_UICon::UICon_Item_Detail);  // of a reward
  if (tab != before) readFromTop(Pass);               // else he goes on where he was
  passes::passOf(pass())->bNeedBadge = false;
  BadgeManager_New::CheckSeasonPassBadge();
  OnBadges();
  refresh();
  NetworkMain::GetSeasonPassInfo(pass());
}

void UICon_SeasonPass::refresh() {
  const _TextData_SeasonPass* const chosen = passes::passOf(pass());
  if (!chosen) return;  // none runs
  const _TextData_SeasonPass& its = *chosen;
  const stSeasonPassSendInfo* const state = passes::states.find(pass());
  Text_PassName = tr("UI.EVENT." + its._strTitleKey);
  showProgress();
  uint32_t saleEnd = its._ui32EndTimeStamp;
  for (int grade = 0; grade < passes::grades; ++grade) {
    const _TextData_CashShop* const product = productOf(its, grade);
    const auto i = size_t(grade);
    if (product && product->uSaleEndTimestamp) saleEnd = product->uSaleEndTimestamp;
    List_PassRewardItems[i].shown(product);
    if (product) List_PassRewardItemsImg[i].sprite(fmt::format("SeasonPass_{}", its._iCashShopId[i]));
    List_PassItems[i].show(its._iCashShopId[i], state && state->_bGradeActive[i]);
  }
  Text_SeasonPassPeriod = "패스 판매 기간 . " + periodText(its._ui32StartTimeStamp, saleEnd);

  bool anyToClaim = its.bNeedBadge;  // he has come further than the last answer says
  auto row = List_PassSteps.begin();
  for (const auto& [number, step] : passes::stepsOf(pass())) {
    for (int grade = 0; grade < passes::grades; ++grade)
      anyToClaim |= passes::slotOf(pass(), number, grade) == Slot::Claimable;
    if (row == List_PassSteps.end()) continue;
    ListItem_PassStep& one = **row++;
    one.object().show();
    one.Text_Step0 = number;
    for (int grade = 0; grade < passes::grades; ++grade) {
      one.List_Rewards[size_t(grade)].object().setActive(productOf(its, grade));
      if (productOf(its, grade)) one.List_Rewards[size_t(grade)].show(pass(), step, grade);
    }
  }
  while (row != List_PassSteps.end()) (*row++)->object().hide();
  Button_AllReward.dimmed(!anyToClaim);  // a tap says why

  const std::string period = "보상 획득 기간 . " + periodText(its._ui32StartTimeStamp, its._ui32EndTimeStamp);
  stopCountdown(Text_RewardPeriod);
  Text_RewardPeriod = period;
  if (its._ui32EndTimeStamp != 0)
    countdown(
        Text_RewardPeriod, its._ui32EndTimeStamp, [this] { refuse(); }, [period](uint32_t) { return period; });
}
void UICon_SeasonPass::refuse() {
  if (!activeSelf()) return;
  tell(tr("SYSTEM.ERROR.NotEventPeriod"));
  hideAll(_control_Rewards, _control_Missions);
  fill();
}
void UICon_SeasonPass::showProgress() {
  const stSeasonPassSendInfo* const state = passes::states.find(pass());
  const passes::Steps& all = passes::stepsOf(pass());
  const int level = state ? state->_i32Level : 0, last = int(all.size());
  Text_PassLevel = state ? fmt::format("{}단계", level) : "";  // else it is on its way
  const _TextData_SeasonPass_Reward* const next = all.find(std::clamp(level, 1, std::max(1, last - 1)) + ahead);
  const int need = next ? std::max(1, next->_i32NeedEXP) : 1;
  const int exp = level >= last ? need : state ? state->_i32Exp : 0;
  Img_PassExp.fill(float(exp) / float(need));
  Text_PassExp = state ? fmt::format("{} / {}", exp, need) : "";
}

void UICon_SeasonPass::ClickPassRewardList(int grade) { _control_Rewards->show(pass(), grade); }
void UICon_SeasonPass::ClickMissionList() { NetworkMain::GetSeasonPassQuestInfo(pass()); }
void UICon_SeasonPass::ClickAllRewardReceive() { NetworkMain::GetSeasonPassReceiveAllReward(pass()); }
