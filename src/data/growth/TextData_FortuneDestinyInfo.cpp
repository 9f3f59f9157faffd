#include "data/growth/TextData_FortuneDestinyInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_FortuneDestinyInfo", TextData_FortuneDestinyInfo, GetTextData_FortuneDestinyInfo)

bool TextData_FortuneDestinyInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_FortuneDestinyInfo x;
    r >> x.iIndex >> x.iFortune_Type >> x.iFortune_Step >> x.iSet_Type >> x.str_SetName;
    while (r.more() && r.num(r.next()) != 0) {
      FortuneStatnfo stat;
      r >> stat.iStat_index >> stat.iStat_Value;
      x.List_SetInfo.push_back(stat);
    }
    r.add(m_dicTextData_FortuneDestinyInfo, x.iIndex, x);
    m_dicTextData_FortuneDestinyGroup[x.iFortune_Type].add(x.iSet_Type, x);
  });
}
