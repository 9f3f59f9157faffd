/*
 * Declares a table of text lists by number, with no loader, so lookups find it empty.
 */
#pragma once
#include "data/TableRow.h"

struct _TextData_ItemAcquireInfo {
  std::vector<std::string> list_Item_Acquire;
};

// No content fills it.
struct TextData_ItemAcquireInfo {
  OrderedMap<int, _TextData_ItemAcquireInfo> m_dicTextData_ItemAcquireInfo;
};

namespace TextDataHolder {
TextData_ItemAcquireInfo& GetTextData_ItemAcquireInfo();
}
