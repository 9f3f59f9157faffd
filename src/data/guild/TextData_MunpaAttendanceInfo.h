#pragma once
#include "data/TableRow.h"

// What a day gives on which so many of the guild came.
struct _TextData_MunpaAttendanceInfo {
  int iIndex = 0, iAttendCount = 0;
  int iRewardType = 0;  // 0 to 2: an enum_CostType; 5: an item
  int iRewardItemIdx = 0, iRewardVal = 0;
  bool bRewardItemBoundType = false;
};

struct TextData_MunpaAttendanceInfo {
  OrderedMap<int, _TextData_MunpaAttendanceInfo> m_dicTextData_MunpaAttendanceInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_MunpaAttendanceInfo& GetTextData_MunpaAttendanceInfo();
}
