#pragma once
#include <unordered_set>

#include "data/StatFuntion.h"
#include "data/SmallMap.h"
#include "data/TableRow.h"

// A unique effect that a special item may carry, with its value at each enhancement level.
struct _TextData_SpecialItemCreationInfo {
  int _i32Index = 0, _i32DetailType = 0, _i32Grade = 0, _i32TypeIndex = 0, _i32ItemOption = 0;
  SmallMap<int, int> _Dic_EachUpgrade_Stat;
  int _i32FirstValue = 0, _i32LastValue = 0;  // at level 0; the last one above 0
  int _i32TransKey = 0;

  int valueAt(int level) const;  // beyond the table it keeps its last value
};

struct TextData_SpecialItemCreationInfo {
  OrderedMap<int, _TextData_SpecialItemCreationInfo> m_dic_textData_SpecialItemCreationInfo;  // by _i32TransKey
  std::unordered_set<int> _m_dic_DetailTypeCheck;

  bool ReadTextData(const Asset& asset);
  static int GetKey(int iType, int iRank, uint32_t TypeIndex);
  const _TextData_SpecialItemCreationInfo* GetData_WithFromServerUnique(int _iItemIndex, uint32_t TypeIndex) const;
  bool bHasData_WithItemIndex(int itemIndex) const;
  std::optional<StatFuntion::Item_GetStr_Diff> GetItem_StatDiff_New(int i32ItemIndex, int i32Reinforcement,
                                                                    int i32TransIndex) const;
  std::vector<StatFuntion::Item_GetStr_Diff> GetItem_StatDiff_New(int i32ItemIndex, int i32Reinforcement,
                                                                  std::span<const int> i32TransIndex) const;
};

namespace TextDataHolder {
TextData_SpecialItemCreationInfo& GetTextData_SpecialItemCreationInfo();
}
