#pragma once
#include "data/CostType.h"
#include "engine/Precompiled.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/Opener.h"

NAMED_ENUM(enum_StatRewardType, int, Relic = 0, SoulFire = 1, ItemDogam = 2, ItemSujib = 3, TransformSujib = 4,
           SinsuSujib = 5, SeasonMonsterDogam = 6, None = 7)

// A reward that came while cards were being drawn.
struct RewardDelayData {
  std::string _strMainTitle, _strSubTitle;
  std::vector<int> _iIndexArr, _iQtxArr;
  std::vector<bool> _bItemBoundType;
  int64_t _lExp = 0;
  bool _bCoinIcon = false;
  OrderedMap<enum_CostType, uint32_t> _Dic_Cost;
  Delegate_ConfirmReceive_Reward _Dele;
};

// The draw screen covers everything: what the player gains meanwhile is shown when it has closed.
namespace UIManager {
extern State<std::vector<RewardDelayData>> _List_RewardData;  // the oldest first
extern State<bool> _bGachaUIOpen;
extern State<int> _iUIStatRewardDelay;  // 0: no bonus is held, 1: of a collection, 2: of several entries at once
extern State<enum_StatRewardType> _enum_StatRewardType;
extern State<OrderedMap<int, int>> _Dic_RewardStat;  // held bonuses, by stat

void drawScreenClosed();     // the draw screen says so at the end of its Close()
void RewardDelaySaveCall();  // the held rewards, one after another

// The bonus of an entry that is complete now; of several.
void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, int iIndex, int iResult);
void Confirm_Win_StatReward(enum_StatRewardType _StatRewardType, std::vector<int> iStatIndex,
                            std::vector<int> iStatValue);
// What shines on a screen that their windows cover waits until the player has closed them.
void afterRewards(const Component& owner, std::function<void()> shine);
// How its window is filled.
inline Opener<void(enum_StatRewardType source, int index, int result)> openStatReward{
    enum_UICon::UICon_Confirm_StatReward, "UICon_Confirm_StatReward.Open"};
inline Opener<void(enum_StatRewardType source, std::vector<int> stats, std::vector<int> values)> openStatRewards{
    enum_UICon::UICon_Confirm_StatReward, "UICon_Confirm_StatReward.Open, several"};
}  // namespace UIManager
