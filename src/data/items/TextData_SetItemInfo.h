#pragma once
#include "data/TableRow.h"

struct SetEffData {
  int iEffType = 0, iEffVar = 0;
};

struct _TextData_SetItemInfo {
  std::vector<int> List_SetItem;
  OrderedMap<int, SetEffData> dicSetItem_Stats;
};

// The sets of the older item screens: no content fills them.
struct TextData_SetItemInfo {
  OrderedMap<int, _TextData_SetItemInfo> m_dicTextData_SetItemInfo;
};

namespace TextDataHolder {
TextData_SetItemInfo& GetTextData_SetItemInfo();
}
