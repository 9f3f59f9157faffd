#pragma once
#include "data/TableRow.h"

// One step of reinforcing an item: its cost and the chances of each outcome, of ten million.
struct _TextData_ItemEnchantInfo_New {
  static constexpr int certain = 10'000'000;

  int iEnchant_ItemGrop = 0;  // the enchant stone's iSpecialIndex
  int iEnchant_Upgrade = 0;   // the level that is tried for
  int iEnchant_Rank = 0;      // the item's grade
  int iEnchant_Cost = 0;
  int iEnchant_Per_Up = 0, iEnchant_Per_Perfect = 0, iEnchant_Per_Keep = 0, iEnchant_Per_Fail = 0,
      iEnchant_Per_Zero = 0, iEnchant_Per_Distruction = 0;
  bool iEnchant_Broadcast = false;
  int iEnchant_Material_ItemIndex = 0;
  std::string StrUpgradeMsg;

  int GetMaterialIndex_With_GropIndex() const;  // the group's usual stone; 0 for none
};

struct TextData_ItemEnchantInfo {
  template <class Row>
  using EachGroupAndGrade = OrderedMap<int, OrderedMap<int, Row>>;
  EachGroupAndGrade<OrderedMap<int, _TextData_ItemEnchantInfo_New>> m_dicTextData_ItemEnchantInfo_New;  // by level
  EachGroupAndGrade<int> m_dicTextData_ItemEnchantBreak;  // the first level that can destroy the item

  bool ReadTextData_New(const Asset& asset);
  const _TextData_ItemEnchantInfo_New* GetTextData(int MaterialItemIndex, int ItemRank, int TryUpgradeValue) const;
  int GetSafeStep(int iSpecialIndex, int iItemRank) const;  // the last level that can't fail; 0 for none
};

namespace TextDataHolder {
TextData_ItemEnchantInfo& GetTextData_ItemEnchantInfo();
}
