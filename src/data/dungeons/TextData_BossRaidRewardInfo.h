#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// What a range of ranks gets on a floor of a boss raid.
struct _TextData_BossRaidRewardInfo {
  int iIndex = 0, iBoss_Index = 0, iFloor = 0, iRankStart = 0, iRankEnd = 0;
  std::vector<SmallMap<int, int>> rewardDicList;  // each holds one item and its count
};

struct TextData_BossRaidRewardInfo {
  OrderedMap<int, _TextData_BossRaidRewardInfo> m_dicTextData_BossRaidReward;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_BossRaidRewardInfo& GetTextData_BossRaidRewardInfo();
}
