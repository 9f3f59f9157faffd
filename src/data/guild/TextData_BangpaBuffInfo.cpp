#include "data/guild/TextData_BangpaBuffInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_BangpaBuffInfo", TextData_BangpaBuffInfo, GetTextData_BangpaBuffInfo)

bool TextData_BangpaBuffInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_BangpaBuffInfo x;
    r >> x.iIndex >> translated(x.strName) >> x.strIcon >> translated(x.strSimple) >> x.iLimitLevel >> x.iBuffAbility >>
        x.iBuffStat >> translated(x.strDetail) >> x.iGoodsTypes >> x.iGoodsValue;
    r.add(m_dicBangpaBuffInfo, x.iIndex, std::move(x));
  });
}

void TextData_BangpaBuffInfo::forgetPlayer() {
  m_dicApplyBuff.clear();
  m_dicApplyBuff_Auction.clear();
  m_dicWeekBuffData.clear();
  m_dicLastWeekBuffData.clear();
}
