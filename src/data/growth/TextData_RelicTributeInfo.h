#pragma once
#include "data/TableRow.h"

struct _TextData_RelicTributeInfo {
  int iRelicTribute_Index = 0, iItem_Index = 0, iRelicTribute_Energy = 0, iRelicTribute_Cost = 0;
};

// No content fills this table: the older tribute lists stay empty.
struct TextData_RelicTributeInfo {
  OrderedMap<int, _TextData_RelicTributeInfo> m_dicTextData_RelicTributeInfo;
};

namespace TextDataHolder {
TextData_RelicTributeInfo& GetTextData_RelicTributeInfo();
}
