#pragma once
#include "data/TableRow.h"
#include "data/items/class_EnchantOption.h"

// What a trait item rolls for a beast or a transformation.
struct _TextData_SinSeongInfo {
  int iSiseong_Index = 0;                          // the item
  std::vector<int> EnchantPerList;                 // the chances of 1, 2, 3 and 4 options
  int iEnchantCountMin = 0, iEnchantCountMax = 0;  // so many options can come
  int iCostType = 0, iCost = 0;
  std::vector<class_EnchantOption> EnchantOptionList;
  std::vector<int> EnchantLockList;  // the cost with 0, 1, 2 and 3 options kept
  int iMaxLockCount = 0;
};

struct TextData_SinSeongInfo {
  OrderedMap<int, _TextData_SinSeongInfo> m_dicTextData_SinSeongInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SinSeongInfo& GetTextData_SinSeongInfo();
}
