#pragma once
#include "data/TableRow.h"

enum class AreaMonster_MapType { None = 0, Castle = 1, Turfwar = 2 };

struct _TextData_AreaMonster {
  int _i32MapIndex = 0;
  std::string _strIcon, _strAreaName;
  int _i32AreaGrade = 0, _i32GroupIndex = 0;
  std::string _strName;
  uint32_t _ui32RegenTime = 0;
  int _i32RegenType = 0, _i32KillCondition = 0;
  OrderedMap<int, int> dic_Condition;
};

// No content fills this table: every look-up finds nothing.
struct TextData_AreaMonster {
  OrderedMap<AreaMonster_MapType, OrderedMap<int, _TextData_AreaMonster>> dic_AreaMonster;
  const OrderedMap<int, _TextData_AreaMonster>* Get_MaptypeDictionary(AreaMonster_MapType _MapType) const {
    return dic_AreaMonster.find(_MapType);
  }
};

namespace TextDataHolder {
TextData_AreaMonster& GetTextData_AreaMonster();
}
