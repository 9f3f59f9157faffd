#include "data/guild/TextData_BangpaBuffCoin_Info.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_Bangpa_CoinBuffInfo", TextData_BangpaBuffCoin_Info, GetTextData_BangpaBuffCoin_Info)

bool TextData_BangpaBuffCoin_Info::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_BangpaBuffCoin_Info x;
    r >> x.iIndex >> translated(x.strName) >> x.strIcon >> translated(x.strSimple) >> x.iLimitLevel >>
        translated(x.strDetail) >> x.iGoodsTypes;
    r.add(m_dicBangpaBuffInfo, x.iIndex, std::move(x));
  });
}
