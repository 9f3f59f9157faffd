#pragma once
#include "data/TableRow.h"

// How much experience a level takes.
struct _TextData_ExpInfo {
  int iExp_Level = 0;
  uint64_t iExp_NeedExp = 0;
};

struct TextData_ExpInfo {
  OrderedMap<int, _TextData_ExpInfo> m_dicTextData_ExpInfo;
  int MaxLevel = 0;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_ExpInfo& GetTextData_ExpInfo();
}
