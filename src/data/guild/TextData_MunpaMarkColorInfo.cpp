#include "data/guild/TextData_MunpaMarkColorInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_MunpaMarkColorInfo", TextData_MunpaMarkColorInfo, GetTextData_MunpaMarkColorInfo)

bool TextData_MunpaMarkColorInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_MunpaMarkColorInfo x;
    r >> x.iIndex;
    r.skip() >> x.strHexaColorcode;
    x.strHexaColorcode = "#" + replaced(x.strHexaColorcode, "\r", "");
    r.add(m_dicTextData_MunpaMarkColorInfo, x.iIndex, std::move(x));
  });
}
