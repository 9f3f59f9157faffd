#pragma once
#include "data/TableRow.h"

// A package of the cash shop that a level unlocks.
struct _TextData_GrowPackage {
  int iGrowPackage_CashStoreIDX = 0, iGrowPackage_CheckLv = 0, iGrowPackage_Dia = 0, iGrowPackage_Coin = 0;
  std::vector<int> list_RewardItemIDX;
  int iGrowPackage_Var = 0;
  std::string iGrowPackage_TabName, iGrowPackage_Name, iGrowPackage_Background;
};

// No content fills it.
struct TextData_GrowPackage {
  OrderedMap<int, _TextData_GrowPackage> m_dicTextData_GrowPackage;
  OrderedMap<int, std::vector<_TextData_GrowPackage>> m_mapping_GrowPackage;
};

namespace TextDataHolder {
TextData_GrowPackage& GetTextData_GrowPackage();
}
