#pragma once
#include "data/StatFuntion.h"
#include "data/TableRow.h"

// What a special item gains once it is enhanced this far.
struct _TextData_EnchantAddInfo {
  int _i32Index = 0;  // the group that an item's iSpecialIndex names
  int _i32EnchantValue = 0;
  OrderedMap<int, int> Dic_Enchant_Effect;  // stat to amount
};

struct TextData_EnchantAddInfo {
  using EachLevel = OrderedMap<int, std::vector<StatFuntion::Item_GetStr_Diff>>;
  OrderedMap<int, OrderedMap<int, _TextData_EnchantAddInfo>> m_dicTextData_EnchantAddInfo;  // group, then level
  OrderedMap<int, int> m_dic_TextData_EnchantAddInfo_FirstLevel;

  bool ReadTextData(const Asset& asset);

  // The row of just this level, or else the group's lowest with bHasReinforecement false; none for an unknown group.
  const _TextData_EnchantAddInfo* GetBaseTextData(bool& bHasReinforecement, int i32Index, int i32Reinforement) const;

  // What each level brings. Without bContain_nesting a stat shows only where it first comes up.
  std::optional<EachLevel> GetDic_EachReinforce_Effect(int i32Index, bool bContain_nesting) const;
};

namespace TextDataHolder {
TextData_EnchantAddInfo& Get_TextData_EnchantAddInfo();
}
