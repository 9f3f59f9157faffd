#pragma once
#include "data/TableRow.h"

// One step of giving an item an element.
struct _TextData_ItemElementEnchantInfo {
  int _iIndex = 0, _iItem_ItemRank = 0;
  uint32_t _iEnchant_Upgrade = 0;  // the element level that is tried for
  int _iNeedMaterial = 0, _iCost = 0, _iBroadcast = 0;
  bool IsDownAble = false, IsStayAble = false;  // may the level fall, may it stay?
  std::string StrUpgradeMsg;
};

struct TextData_ItemElementEnchantInfo {
  OrderedMap<int, OrderedMap<uint32_t, _TextData_ItemElementEnchantInfo>>
      m_dicTextData_ItemElementEnchantInfo;  // by grade
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_ItemElementEnchantInfo& GetTextData_ItemElementEnchantInfo();
}
