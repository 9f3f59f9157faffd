#pragma once
#include "data/TableRow.h"

struct _TextData_EventInfo {
  int iIndex = 0, iType = 0;
  std::string str_EventName;
  uint32_t uiStart_Time = 0, uiEnd_Time = 0;
};

struct TextData_EventInfo {
  OrderedMap<int, _TextData_EventInfo> m_dicTextData_EventInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_EventInfo& GetTextData_EventInfo();
}
