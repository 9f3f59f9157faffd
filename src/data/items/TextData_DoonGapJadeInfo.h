#pragma once
#include "data/TableRow.h"
#include "data/items/class_EnchantOption.h"

// What enchanting with a jade can bring, and at what cost.
struct _TextData_DoonGapJadeInfo {
  int iJade_Index = 0;
  std::vector<int> EnchantPerList;  // the chance of 1, 2, 3 and 4 options
  int iEnchantCountMin = 0, iEnchantCountMax = 0;
  int iCostType = 0, iCost = 0;
  std::vector<class_EnchantOption> EnchantOptionList;
  std::vector<int> EnchantLockList;
  int iMaxLockCount = 0;
};

struct TextData_DoonGapJadeInfo {
  OrderedMap<int, _TextData_DoonGapJadeInfo> m_dicTextData_DoongapJadeInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_DoonGapJadeInfo& GetTextData_DoonGapJadeInfo();
}
