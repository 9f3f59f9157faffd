#pragma once
#include "data/TableRow.h"

// What raising a tablet to this level takes, or what its evolution takes and gives.
struct _TextData_MapaeGrowupInfo {
  int iGrowUp_Index = 0;
  std::string strMapaeName;
  int iLevel = 0, iIndex = 0;
  std::string strMapaeIcon;
  std::array<int, 3> iGrowUp_RequiredMaterial{}, iGrowUp_RequiredValue{};
  std::array<int, 3> iGrowUp_NeedEvolveMaterial{}, iGrowUp_NeedEvolveMaterialValue{};
  int iGrowUp_EvolveResult = 0;
  std::array<int, 6> iMapae_Stat{}, iMapae_StatValue{};
};

struct TextData_MapaeGrowupInfo {
  OrderedMap<int, OrderedMap<int, _TextData_MapaeGrowupInfo>> m_dicTextData_MapaeGrowupInfo;  // tablet, then level
  OrderedMap<int, _TextData_MapaeGrowupInfo> m_dicTextData_MapaeEvolutionInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_MapaeGrowupInfo& GetTextData_MapaeGrowthInfo();
}
