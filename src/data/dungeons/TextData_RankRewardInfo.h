#pragma once
#include "data/TableRow.h"

struct stRankReward {
  int _iType = 0, _iReward = 0, _iAmount = 0;
  bool _bBoundType = false;
};

// What the ranks from _iRankStart to _iRankEnd get.
struct _TextData_RankRewardInfo {
  int _iIndex = 0, _iType = 0, _iRankStart = 0, _iRankEnd = 0;
  std::array<stRankReward, 10> _Rewards;
};

struct TextData_RankRewardInfo {
  OrderedMap<int, _TextData_RankRewardInfo> m_dicTextData_RankRewardInfo;
  OrderedMap<int, std::vector<const _TextData_RankRewardInfo*>> m_dicMapping_RankRewardInfo;  // by ranking
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_RankRewardInfo& GetTextData_RankRewardInfo();
}
