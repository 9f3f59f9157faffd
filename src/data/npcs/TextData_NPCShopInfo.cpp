#include "data/npcs/TextData_NPCShopInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_NPCShopInfo", TextData_NPCShopInfo, GetTextData_NPCShopInfo, &TextData_NPCShopInfo::ReadTextData_New)

bool TextData_NPCShopInfo::ReadTextData_New(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_NPCShopInfo_New x;
    r >> x.iNPCShop_Index >> x.iNPCShop_NpcIndex >> x.iNPCShop_NpcIndex2 >> x.iNPCShop_NpcIndex3 >>
        x.iNPCShop_ItemIndex;
    r.skip() >> x.iNPCShop_Type >> x.iNPCShop_PriceType >> x.iNPCShop_PriceIndex >> x.iNPCShop_Price >>
        x.iCashShop_LimitType1 >> x.iCashShop_LimitType2 >> x.iCashShop_LimitCnt >> notZero(x.bNPCShop_ItemBoundType);
    if (x.iCashShop_LimitType1 == 0 && x.iCashShop_LimitType2 != 0)
      Log::error(
          "문서 에러 가능성 : TextData_NPCShopInfo _ 인덱스 : {} / 구매제한단위는 0인데 구매제한 칼럼은 0 이 아닐떄",
          x.iNPCShop_Index);
    r.add(m_dicTextData_NPCShopInfo_New, x.iNPCShop_Index, std::move(x));
  });
}

enum_CostType TextData_NPCShopInfo::GetCostType(int iNPCShop_CostType) {
  using enum enum_CostType;
  switch (iNPCShop_CostType) {
    case 1: return Silver;
    case 2: return Gold;
    case 3: return Merits;
    case 4: return BangpaCoin;
    case 6: return Junbul_Merits;
    case 10: return EventCoin_1;
    case 11: return EventCoin_2;
    case 12: return EventCoin_3;
    default: return Coin;
  }
}
