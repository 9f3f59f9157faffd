#include "data/guild/TextData_MunpaMarkPreset.h"

#include "data/TableRegistry.h"
#include "data/guild/TextData_MunpaMarkInfo.h"

TABLE("Vovadu_MunpaMarkInfo", TextData_MunpaMarkPreset, GetTextData_MunpaMarkPreset)
EMPTY_TABLE(TextData_MunpaMarkInfo, GetTextData_MunpaMarkInfo)

bool TextData_MunpaMarkPreset::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_MunpaMarkPreset x;
    r >> x.iIndex;
    r.skip() >> x.strInnerImage >> x.iInnerColorCode >> x.strOutlineImage >> x.iOutlineColorCode;
    r.add(m_dicTextData_MunpaMarkPresetInfo, x.iIndex, std::move(x));
  });
}
