#pragma once
#include "data/TableRow.h"

// How awakening changes a character's looks.
struct _TextData_AwakeTrans {
  int _i32AwakeTransIndex = 0, _i32HighGroup = 0, _i32LowGroup = 0;
  int _i32TransReleaseNodArr = 0;  // the place of the node that brings it; 0: none does
  int _i32PCIndex_Man = 0, _i32PCIndex_WoMan = 0;
  std::string _str_EffectName_Awake, _str_EffectName_Awakeing_NotEnd, _str_EffectName_Awakeing_End;
};

struct TextData_AwakeTrans {
  OrderedMap<int, _TextData_AwakeTrans> m_dicTextData_AwakeTrans;
  OrderedMap<int, OrderedMap<int, int>> m_dic_AwakeAnimChange;  // high and low group to the node's place

  bool ReadTextData(const Asset& asset);
  bool Check_ThisAwakeNodeIs_AnimChange(int i32HighTab, int i32LowTab, int i32NodeGroupArr) const;
};

namespace TextDataHolder {
TextData_AwakeTrans& GetTextData_AwakeTrans();
}
