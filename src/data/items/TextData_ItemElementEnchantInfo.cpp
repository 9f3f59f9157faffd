/*
 * Loads the element steps by item grade, then by the level tried for.
 */
#include "data/items/TextData_ItemElementEnchantInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ItemElementEnchantInfo", TextData_ItemElementEnchantInfo, GetTextData_ItemElementEnchantInfo)

bool TextData_ItemElementEnchantInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    _TextData_ItemElementEnchantInfo x;
    uint32_t mayStay = 0, mayFall = 0;
    r >> x._iIndex >> x._iItem_ItemRank >> x._iEnchant_Upgrade;
    // One column is skipped. The two flags start at 0, so a column that optionally leaves unset
    // means false.
    r.skip() >> optionally(mayStay) >> optionally(mayFall) >> x._iNeedMaterial >> x._iCost >> x._iBroadcast;
    // The message is a trailing column that a row may lack.
    if (r.more()) r >> translatedLines(x.StrUpgradeMsg);
    x.IsStayAble = mayStay != 0;
    x.IsDownAble = mayFall != 0;
    r.add(m_dicTextData_ItemElementEnchantInfo[x._iItem_ItemRank], x._iEnchant_Upgrade, std::move(x));
  });
}
