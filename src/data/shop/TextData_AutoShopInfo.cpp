#include "data/shop/TextData_AutoShopInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_AutoShop", TextData_AutoShopInfo, GetTextData_AutoShopInfo)

bool TextData_AutoShopInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_AutoShopInfo x;
    r >> x.iAutoIndex >> x.iAutoShop_ItemIndex >> x.iAutoShop_AutoBuyMaxCnt;
    r.add(m_dicTextData_AutoShopInfo, x.iAutoIndex, std::move(x));
  });
}
