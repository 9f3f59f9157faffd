#pragma once
#include "data/TableRow.h"

// The four buffs that a rank in the guilds' contest earns.
struct _TextData_WorldBangPaBuffInfo {
  int _i32Index = 0, _i32Rank = 0;
  std::string _strIconSprite_Name;
  std::string _strBuffExplain1, _strBuffExplain2, _strBuffExplain3, _strBuffExplain4;
  int _i32BuffType1 = 0, _i32BuffType2 = 0, _i32BuffType3 = 0, _i32BuffType4 = 0;
  int _i32BuffVal1 = 0, _i32BuffVal2 = 0, _i32BuffVal3 = 0, _i32BuffVal4 = 0;
};

struct TextData_WorldBangPaBuffInfo {
  OrderedMap<int, _TextData_WorldBangPaBuffInfo> m_dic_WorldBangPaBuffInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_WorldBangPaBuffInfo& GetTextData_WorldBangPaBuffInfo();
}
