#pragma once
#include "data/TableRow.h"

// An effect that comes on top of an attack, with its icon among the buffs.
struct _TextData_AddEffectInfo {
  int iIndex = 0, iType = 0;
  std::string str_EffectName, str_IconName;
};

struct TextData_AddEffectInfo {
  OrderedMap<int, _TextData_AddEffectInfo> m_dicTextData_AddEffectInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_AddEffectInfo& GetTextData_AddEffectInfo();
}
