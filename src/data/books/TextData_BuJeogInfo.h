#pragma once
#include "data/TableRow.h"

struct _TextData_BuJeogInfo {
  std::string strBuJeog_Name, strBuJeog_Icon;
  int iBuJeog_Grade = 0;
};

// No content fills it.
struct TextData_BuJeogInfo {
  OrderedMap<int, _TextData_BuJeogInfo> m_dicTextData_BuJeogInfo;
};

namespace TextDataHolder {
TextData_BuJeogInfo& GetTextData_BuJeogInfo();
}
