#pragma once
#include "data/TableRow.h"

struct FortuneStatnfo {
  int iStat_index = 0, iStat_Value = 0;
};

// What confirmed fortune steps of one colour give together.
struct _TextData_FortuneDestinyInfo {
  int iIndex = 0;
  int iFortune_Type = 0;  // the main tab
  int iFortune_Step = 0;  // how many steps it takes
  int iSet_Type = 0;      // the colour
  std::string str_SetName;
  std::vector<FortuneStatnfo> List_SetInfo;
};

struct TextData_FortuneDestinyInfo {
  OrderedMap<int, _TextData_FortuneDestinyInfo> m_dicTextData_FortuneDestinyInfo;
  OrderedMap<int, OrderedMap<int, _TextData_FortuneDestinyInfo>>
      m_dicTextData_FortuneDestinyGroup;  // the first of tab and colour
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_FortuneDestinyInfo& GetTextData_FortuneDestinyInfo();
}
