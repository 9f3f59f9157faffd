#pragma once
#include "data/TableRow.h"

struct _TextData_AttendInfo {
  int iAttend_Index = 0, iAttend_Type = 0, iAttend_Day = 0, iAttend_RewardType = 0;
  std::vector<int> list_RewardItemIDX;
  int iAttend_Var = 0;
};

// No content fills it.
struct TextData_AttendInfo {
  uint32_t uTimestemp_Start = 0, uTimestemp_End = 0;
  int iRepeat = 0;
  OrderedMap<int, _TextData_AttendInfo> m_dicTextData_AttendInfo;
};

namespace TextDataHolder {
TextData_AttendInfo& GetTextData_AttendInfo();
}
