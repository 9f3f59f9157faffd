#pragma once
#include "data/CostType.h"
#include "data/TableRow.h"

// Something for sale, and up to three who sell it.
struct _TextData_NPCShopInfo_New {
  int iNPCShop_Index = 0;
  int iNPCShop_NpcIndex = 0, iNPCShop_NpcIndex2 = 0, iNPCShop_NpcIndex3 = 0;
  int iNPCShop_ItemIndex = 0, iNPCShop_Type = 0;
  int iNPCShop_PriceType = 0;  // a shop's own currency code, see GetCostType; 0 is the money that is taxed
  int iNPCShop_PriceIndex = 0, iNPCShop_Price = 0;
  int iCashShop_LimitType1 = 0, iCashShop_LimitType2 = 0, iCashShop_LimitCnt = 0;
  bool bNPCShop_ItemBoundType = false;

  bool isSoldBy(int npc) const {
    return npc == iNPCShop_NpcIndex || npc == iNPCShop_NpcIndex2 || npc == iNPCShop_NpcIndex3;
  }
};

struct TextData_NPCShopInfo {
  OrderedMap<int, _TextData_NPCShopInfo_New> m_dicTextData_NPCShopInfo_New;
  bool ReadTextData_New(const Asset& asset);
  static enum_CostType GetCostType(int iNPCShop_CostType);
};

namespace TextDataHolder {
TextData_NPCShopInfo& GetTextData_NPCShopInfo();
}
