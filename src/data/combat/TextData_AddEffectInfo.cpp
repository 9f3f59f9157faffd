#include "data/combat/TextData_AddEffectInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_AddEffectInfo", TextData_AddEffectInfo, GetTextData_AddEffectInfo)

bool TextData_AddEffectInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_AddEffectInfo x;
    r >> x.iIndex >> x.iType >> x.str_EffectName >> x.str_IconName;
    r.add(m_dicTextData_AddEffectInfo, x.iIndex, std::move(x));
  });
}
