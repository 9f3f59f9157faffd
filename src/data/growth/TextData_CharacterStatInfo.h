#pragma once
#include "data/TableRow.h"

// A line of the character's status: a name and up to two stats.
struct _TextData_CharacterStatInfo {
  int _iIndex = 0, _iGroup = 0;
  std::string _strName;
  int _iType1 = 0, _iValue1 = 0, _iType2 = 0, _iValue2 = 0;
};

struct TextData_CharacterStatInfo {
  OrderedMap<int, _TextData_CharacterStatInfo> m_dicTextData_CharacterStat;
  OrderedMap<int, std::vector<const _TextData_CharacterStatInfo*>> m_dicStatMapping;  // by group
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_CharacterStatInfo& GetTextData_CharacterStatInfo();
}
