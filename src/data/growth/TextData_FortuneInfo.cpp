#include "data/growth/TextData_FortuneInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_FortuneInfo", TextData_FortuneInfo, GetTextData_FortuneInfo)

bool TextData_FortuneInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_FortuneInfo x;
    r >> x.iIndex >> x.iTab_Index >> x.str_TabName >> x.iType >> x.str_StatName >> x.iStat_index >> x.iStat_Value >>
        x.iPercent;
    r.add(m_dicTextData_FortuneInfo, x.iIndex, x);
    m_dicTextData_FortuneInfoTab.add(x.iTab_Index, x.str_TabName);
    m_dicTextData_FortuneGroup[x.iTab_Index][x.iType].push_back(m_dicTextData_FortuneInfo.find(x.iIndex));
  });
}
