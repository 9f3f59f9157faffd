#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct StatSet {
  int Key = 0, Value = 0;
};

// Things that help one another when worn together.
struct _TextData_SetItemInfo_New_New {
  int iSetItem_Index = 0;
  std::string strSetItem_Name;
  int strSetItem_Type = 0;
  std::vector<int> List_SetItem;
  SmallMap<int, StatSet> dicSetItem_Stats;  // slot n counts from the (n + 1)th piece on
};

struct TextData_SetItemInfo_New {
  using Stats = OrderedMap<int, int>;  // stat to amount
  OrderedMap<int, _TextData_SetItemInfo_New_New> m_dicTextData_SetItemInfo_New_New;

  bool ReadTextData(const Asset& asset) { return ReadTextData_New(asset); }
  bool ReadTextData_New(const Asset& asset);

  // Both take how many pieces of each set are worn.
  OrderedMap<int, Stats> GetSetStat(const OrderedMap<int, int>& Dic_SetItem) const;
  Stats GetSetStat_OnlyStat(const OrderedMap<int, int>& Dic_SetItem) const;

  OrderedMap<int, int> GetCurEquipItemSetNum() const;  // the pieces of each set in the applied equipment
};

namespace TextDataHolder {
TextData_SetItemInfo_New& GetTextData_SetItemInfo_New();
}
