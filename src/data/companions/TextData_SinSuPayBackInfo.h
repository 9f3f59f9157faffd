#pragma once
#include "data/TableRow.h"

// What a beast of a grade gives back when its growth starts anew.
struct _TextData_SinSuPayBackInfo {
  int _i32Index = 0, _i32Grade = 0, _i32RewardExp = 0, _i32GachaIndexOption = 0;
};

struct TextData_SinSuPayBackInfo {
  OrderedMap<int, _TextData_SinSuPayBackInfo> m_dicTextData_SinSuPayBackInfo;  // by grade
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SinSuPayBackInfo& GetTextData_SinSuPayBackInfo();
}
