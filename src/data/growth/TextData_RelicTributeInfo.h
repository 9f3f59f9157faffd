#pragma once
#include "data/TableRow.h"

struct _TextData_RelicTributeInfo {
  int iRelicTribute_Index = 0, iItem_Index = 0, iRelicTribute_Energy = 0, iRelicTribute_Cost = 0;
};

// Content may leave this table out: then nothing can be offered.
struct TextData_RelicTributeInfo {
  OrderedMap<int, _TextData_RelicTributeInfo> m_dicTextData_RelicTributeInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_RelicTributeInfo& GetTextData_RelicTributeInfo();
}
