#pragma once
#include "data/SmallMap.h"
#include "data/StatFuntion.h"
#include "data/TableRow.h"
#include "engine/base/NamedEnum.h"

NAMED_ENUM(EightStoneGrade, int, Normal = 1, High = 2, Rare = 3, Hero = 4, Legend = 5, End = 6)

// One of the eight stones of a colour.
struct _TextData_EightStoneInfo {
  int iES_Index = 0;
  std::string strES_Name, strES_Icon;
  int iES_Type = 0;      // 0 black, 1 white
  int iES_EquipLoc = 0;  // its slot: black 0 to 7, white 8 to 15
  int iES_Grade = 0;
  int iES_SetNum = 0;
  SmallMap<int, int> dicES_Stats;
  int iES_Broadcast = 0;
};

struct TextData_EightStoneInfo {
  OrderedMap<int, _TextData_EightStoneInfo> m_dicTextData_EightStoneInfo;
  int TempType = 0;  // the page that Get_CurUsed_EightStorn_Index reads: 0 black, else white

  bool ReadTextData(const Asset& asset);
  int EquipDir(int iIndex) const;  // 0 to 7; -10: no such stone
  int FindType(int iIndex) const;
  std::vector<int> Get_CurUsed_EightStorn_Index() const;
  OrderedMap<int, int> GetEightStoneSetCount(const std::vector<int>& List_EightStorn_Index) const;  // set to its stones
  OrderedMap<int, StatFuntion::Item_GetStr_Diff> GetStatInfo(int index) const;
  OrderedMap<int, int> GetStat(const std::vector<int>& List_Index, bool IncludeSetEffect) const;
};

namespace TextDataHolder {
TextData_EightStoneInfo& GetTextData_EightStoneInfo();
}
