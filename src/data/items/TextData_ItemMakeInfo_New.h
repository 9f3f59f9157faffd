#pragma once
#include <unordered_set>

#include "data/SmallMap.h"
#include "data/TableRow.h"

// A recipe of the crafting screen. Rates are in millionths.
struct _TextData_ItemMakeInfo_New {
  int iMakeItem_Index = 0, iMakeItem_Type = 0, iMakeItem_SubType = 0, iMakeItem_Job = 0;
  int iMakeItem_GreatSuccessIndex = 0, iMakeItem_GreatSuccessLevel = 0;
  int iMakeItem_SuccessIndex = 0, iMakeItem_SuccessLevel = 0;
  std::string strMakeItem_Name;
  std::vector<SmallMap<int, int>> dic_MakeItemList;  // each group: one of these items, and how many of it
  int iMakeItem_Goods = 0;
  int iMakeItem_GreatSuccessRate = 0, iMakeItem_SuccessRate = 0;
  int iMakeItem_Notice = 0;
  bool iMakeItem_SuccessBoundType = false, bMakeItem_SuccessRoundType = false;
};

struct TextData_ItemMakeInfo_New {
  OrderedMap<int, _TextData_ItemMakeInfo_New> m_dicTextData_ItemMakeInfo_New;
  OrderedMap<int, const _TextData_ItemMakeInfo_New*>
      m_dicTextData_ItemMakeInfo_To_ItemIndex;  // the first that makes it
  OrderedMap<int, int> dic_OpenTab;             // the main tabs that the screen opens
  std::unordered_set<int> successIndex;         // everything that can be made
  std::string strSubType;
  int iRate = 0;

  bool ReadTextData(const Asset& asset);
  std::string GetSuccessRate(int fRate);  // in whole per cent, without the sign
};

namespace TextDataHolder {
TextData_ItemMakeInfo_New& GetTextData_ItemMakeInfo_New();
}
