#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct _TextData_DPSDungeonRewardInfo {
  int iIndex = 0, iDungeon_Index = 0, iType = 0, iRankStart = 0, iRankEnd = 0;
  std::vector<SmallMap<int, int>> rewardDicList;  // each holds one item and its count
};

struct TextData_DPSDungeonRewardInfo {
  OrderedMap<int, _TextData_DPSDungeonRewardInfo> m_dicTextData_DPSDungeonReward;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_DPSDungeonRewardInfo& GetTextData_DPSDungeonRewardInfo();
}
