#pragma once
#include "data/TableRow.h"

// The items that a drop group can yield.
struct TextData_DropListInfo {
  OrderedMap<int, std::vector<int>> m_dicTextData_DropListInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_DropListInfo& GetTextData_DropListInfo();
}
