#pragma once
#include "data/TableRow.h"

struct _TextData_MunpaBuffInfo {
  int iMunpaBuff_Index = 0;
  std::string strMunpaBuff_Name;
  int iMunpaBuff_NeedLevell = 0, iMunpaBuff_Cost = 0, iMunpaBuff_Effect = 0, iMunpaBuff_Var = 0;
  std::string strMunpaBuff_Icon;
};

// The buffs of the older guild screens: no content fills them.
struct TextData_MunpaBuffInfo {
  OrderedMap<int, OrderedMap<int, _TextData_MunpaBuffInfo>> m_dicTextData_MunpaBuffInfo;
  std::string GetBuffExplain(int, int) const { return {}; }
};

namespace TextDataHolder {
TextData_MunpaBuffInfo& GetTextData_MunpaBuffInfo();
}
