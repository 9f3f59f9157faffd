#pragma once
#include "data/TableRow.h"

// An option that drawing fortune cards can bring.
struct _TextData_FortuneInfo {
  int iIndex = 0, iTab_Index = 0;
  std::string str_TabName;
  int iType = 0;  // its colour: 1 red, 2 green, 3 blue, 4 white
  std::string str_StatName;
  int iStat_index = 0, iStat_Value = 0;
  int iPercent = 0;  // of a million
};

struct TextData_FortuneInfo {
  OrderedMap<int, std::string> m_dicTextData_FortuneInfoTab;  // the main tabs' names
  OrderedMap<int, _TextData_FortuneInfo> m_dicTextData_FortuneInfo;
  OrderedMap<int, OrderedMap<int, std::vector<const _TextData_FortuneInfo*>>>
      m_dicTextData_FortuneGroup;  // tab, colour
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_FortuneInfo& GetTextData_FortuneInfo();
}
