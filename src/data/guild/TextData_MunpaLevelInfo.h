#pragma once
#include "data/TableRow.h"

// What a guild may do at a level.
struct _TextData_MunpaLevelInfo {
  int iMunpaLv_Index = 0, iMunpaLv_Exp = 0;
  int iMunpaLv_Function = 0;  // bits: 0x20 its flag, 0x200 a mark of its own, 0x400 a new name, …
  int iMunpaLv_MemberCnt = 0, iMunpaLv_ViceMasterCnt = 0, iMunpaLv_ElderCnt = 0;
};

struct TextData_MunpaLevelInfo {
  OrderedMap<int, _TextData_MunpaLevelInfo> m_dicTextData_MunpaLevelInfo;
  bool ReadTextData(const Asset& asset);
  bool HasStatEffect() const { return false; }  // no level of a guild changes a stat
};

namespace TextDataHolder {
TextData_MunpaLevelInfo& GetTextData_MunpaLevelInfo();
}
