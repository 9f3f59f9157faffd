#include "ui/dialogs/HeldRewards.h"

#include "data/companions/TextData_SinSuCollectionInfo.h"
#include "data/companions/TextData_TransformCollectionInfo.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/framework/GivingWay.h"

namespace UIManager {
State<std::vector<RewardDelayData>> _List_RewardData = fresh;
State<bool> _bGachaUIOpen = fresh;
State<int> _iUIStatRewardDelay = fresh;
State<enum_StatRewardType> _enum_StatRewardType = starts(enum_StatRewardType::None);
State<OrderedMap<int, int>> _Dic_RewardStat = fresh;
}  // namespace UIManager

namespace {
State<RoutineHandle> showing = freshPerRun, opening = freshPerRun;

bool isShown() { return opening.running() || UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Reward); }

RoutineHandle show(const RewardDelayData& r) {
  return withScreen<UICon_ConfirmWin_Reward>([r](auto& window) {
    window.SetConfirm_Reward(r._strMainTitle, r._strSubTitle, r._Dele, r._iIndexArr, r._bItemBoundType, r._iQtxArr,
                             r._Dic_Cost, r._lExp, r._bCoinIcon);
  });
}

Routine showHeld() {
  const auto free = [] { return !isShown() && !UIManager::CheckUIActive(enum_UICon::UICon_Gacha); };
  while (!UIManager::_List_RewardData.empty()) {
    const GivingWay::Coming another;  // as soon as the one before it closes
    co_await until(free);
    if (UIManager::_List_RewardData.empty()) co_return;  // another character plays now
    const RewardDelayData next = UIManager::_List_RewardData.front();
    UIManager::_List_RewardData.erase(UIManager::_List_RewardData.begin());
    const RoutineHandle filled = show(next);
    co_await filled;
  }
}

template <class Key, class Value>
std::vector<Value> values(const OrderedMap<Key, Value>& map) {
  std::vector<Value> all;
  for (const auto& [key, value] : map) all.push_back(value);
  return all;
}
}  // namespace

void UIManager::ConfirmWin_Reward(const std::string& Title, const std::string& subTitle,
                                  Delegate_ConfirmReceive_Reward dele, std::vector<int> iArr_ItemIndex,
                                  std::vector<bool> bItemBoundType, std::vector<int> iArr_UpOrQtx, Costs Dic_Cost_value,
                                  int64_t iExp, bool bCoinOnItemIcon) {
  const RewardDelayData reward{
      Title, subTitle,        std::move(iArr_ItemIndex), std::move(iArr_UpOrQtx), std::move(bItemBoundType),
      iExp,  bCoinOnItemIcon, std::move(Dic_Cost_value), std::move(dele)};
  const bool draws = EnumUIOpenCheck(enum_UICon::UICon_Gacha);
  if (!draws && !isShown() && !showing.running()) {
    opening = show(reward);
    return;
  }
  _List_RewardData.push_back(reward);  // what somebody waits for isn't lost to the next one
  if (!draws) RewardDelaySaveCall();
}
void UIManager::RewardDelaySaveCall() {
  if (!showing.running()) showing = instance->start(showHeld());
}

void UIManager::Confirm_Win_StatReward(enum_StatRewardType source, int iIndex, int iResult) {
  _iUIStatRewardDelay = _bGachaUIOpen;
  if (!_bGachaUIOpen) {
    openStatReward(source, iIndex, iResult);
    return;
  }
  _enum_StatRewardType = source;
  const OrderedMap<int, int>* stats = nullptr;
  if (source == enum_StatRewardType::SinsuSujib)
    if (auto* row = TextDataHolder::GetTextData_SinSuCollectionInfo().m_dicTextData_SinSuCollectionInfo.find(iIndex))
      stats = &row->dicSinSuCollection_Stat;
  if (source == enum_StatRewardType::TransformSujib)
    if (auto* row = TextDataHolder::GetTextData_TransformCollectionInfo().m_dicTransformCollectionInfo.find(iIndex))
      stats = &row->dicTransformCollection_Stat;
  if (!stats) return;
  for (const auto& [stat, value] : *stats) _Dic_RewardStat[stat] += value;
}
void UIManager::Confirm_Win_StatReward(enum_StatRewardType source, std::vector<int> iStatIndex,
                                       std::vector<int> iStatValue) {
  _iUIStatRewardDelay = _bGachaUIOpen ? 2 : 0;
  if (!_bGachaUIOpen) {
    openStatRewards(source, std::move(iStatIndex), std::move(iStatValue));
    return;
  }
  _enum_StatRewardType = source;
  for (size_t i = 0; i < std::min(iStatIndex.size(), iStatValue.size()); ++i)
    _Dic_RewardStat[iStatIndex[i]] += iStatValue[i];
}

static Routine whenClosed(std::function<void()> shine) {
  constexpr double opens = 0.2;
  const auto closed = [] { return !isShown() && !UIManager::CheckUIActive(enum_UICon::UICon_Confirm_StatReward); };
  co_await seconds(opens);
  co_await until(closed);
  shine();
}
void UIManager::afterRewards(const Component& owner, std::function<void()> shine) {
  owner.start(whenClosed(std::move(shine)));
}

void UIManager::drawScreenClosed() {
  _bGachaUIOpen = false;
  if (const auto sums = std::exchange(_Dic_RewardStat, {}); !sums.empty())
    Confirm_Win_StatReward(_enum_StatRewardType, sums.keys(), values(sums));
  _iUIStatRewardDelay = 0;
  if (!_List_RewardData.empty()) RewardDelaySaveCall();
}
