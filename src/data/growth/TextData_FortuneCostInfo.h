#pragma once
#include "data/TableRow.h"

// A step of a fortune tab and what drawing there costs.
struct _TextData_FortuneCostInfo {
  int iIndex = 0, iMainTab_Index = 0;
  int iSubTab_Type = 0;  // 0 to 3
  std::string str_TabName;
  int iCostItem_Index = 0;
  bool bCostItem_BoundType = false;
  std::vector<int> List_iCostItem_Value;  // with 0, 1 and 2 locked options
  int iLimit_Level = 0, iResetCost_Type = 0, iResetCost_Value = 0;
};

struct CostDataInfo {
  int iCost_Type = 0, iCost_Value = 0;
};

struct TextData_FortuneCostInfo {
  OrderedMap<int, _TextData_FortuneCostInfo> m_dicTextData_FortuneCostInfo;
  OrderedMap<int, std::vector<int>> m_dicTextData_FortuneType;  // a main tab's steps
  std::vector<CostDataInfo> m_List_FortunePresetCost;           // what each page costs; the first is free
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_FortuneCostInfo& GetTextData_FortuneCostInfo();
}
