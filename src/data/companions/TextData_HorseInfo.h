#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct _TextData_HorseInfo {
  std::string strHorse_Name, strHorse_Icon;
  SmallMap<int, int> dicHorse_Stats;
};

// No content fills it.
struct TextData_HorseInfo {
  OrderedMap<int, _TextData_HorseInfo> m_dicTextData_HorseInfo;
};

namespace TextDataHolder {
TextData_HorseInfo& GetTextData_HorseInfo();
}
