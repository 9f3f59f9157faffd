#pragma once
#include "data/TableRow.h"

// A station that guilds hold, at one level: how tablets grow and evolve there. Lists are by the tablet's grade.
struct _TextData_StationInfo {
  int iIndex = 0;
  int iGroupIdx = 0;  // the station
  std::string strStationName;
  int iLevel = 0, iExpToLevelUp = 0, iAbilityRate = 0;
  int iGrowthCostType = 0;
  std::array<int, 6> iGrowthCost_Value{};
  int iGrowthRate = 0, iDiscountRate = 0, iEvolution = 0, iEvolutionCostType = 0;
  std::array<int, 6> iEvolutionCost_Value{}, iEvolutionRate{};
  int iChargeRate = 0, iMinContribution = 0;
  int iResetStation = 0;  // 1: it undoes growth, at a fixed price
  std::string strStationIconName;
};

struct TextData_StationInfo {
  OrderedMap<int, OrderedMap<int, _TextData_StationInfo>> m_dicTextData_StationInfo;  // station, then level
  OrderedMap<int, const _TextData_StationInfo*> m_dicTextData_StationInfo_Each;       // by row
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_StationInfo& GetTextData_StationInfo();
}
