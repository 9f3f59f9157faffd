#pragma once
#include "data/TableRow.h"

// A guild's buff at one level.
struct _TextData_MunpaSpecialBuffInfo {
  int iIndex = 0, iMunpaBuff_Index = 0;
  int iTab = 0;  // 1: for every day, 2: for raids
  int iMunpaBuff_Level = 0;
  std::string strMunpaBuff_Name;
  int iMunpaBuff_NeedLevel = 0, iMunpaBuff_GoodsType = 0, iMunpaBuff_Cost = 0;
  int iMunpaBuff_Effect = 0, iMunpaBuff_Var = 0;  // the Item_Option and how much of it
  std::string strMunpaBuff_Icon;
  int iBuffDetailType = 0, iBuffMapType = 0, iRentCostType = 0, iRentCostValue = 0;
};

struct TextData_MunpaSpecialBuffInfo {
  OrderedMap<int, OrderedMap<int, _TextData_MunpaSpecialBuffInfo>> m_dicTextData_MunpaSpecialBuffInfo;  // buff, level
  bool ReadTextData(const Asset& asset);
  std::string GetBuffExplain(int id, int lv) const;  // below level 1: what it would be about
};

namespace TextDataHolder {
TextData_MunpaSpecialBuffInfo& GetTextData_MunpaNormalBuffInfo();
}
