#pragma once
#include "data/TableRow.h"

// A wave of a floor of the training cave. What holds for the whole floor stands in its first one.
struct _TextData_TraningCaveInfo {
  int iCave_Index = 0, iFloor = 0, iCost = 0, iRecommendedlevel = 0, iLimitTime = 0, iWave = 0;
  std::array<int, 12> iMonster{};
  std::vector<int> iRewardItem, iRewardCount;
  int iRewardEXP = 0;
};

// Operators without a training cave have no such table.
struct TextData_TraningCaveInfo {
  OrderedMap<int, _TextData_TraningCaveInfo> m_dicTextData_TraningCaveInfo;
  OrderedMap<int, std::vector<const _TextData_TraningCaveInfo*>> m_dicTraningCaveFloor;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_TraningCaveInfo& GetTextData_TraningCaveInfo();
}
