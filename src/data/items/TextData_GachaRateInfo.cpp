#include "data/items/TextData_GachaRateInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_GachaRateInfo", TextData_GachaRateInfo, GetTextData_GachaRateInfo)

bool TextData_GachaRateInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_GachaRateInfo x;
    r >> x.iGacha_Index >> translated(x.strGacha_Name) >> x.iGacha_Type >> x.iGacha_Group >> x.iGacha_RandomIDX >>
        x.iGacha_UponCnt >> x.iGacha_Percent;
    r.to(11) >> notZero(x.bGacha_BoundType);
    r.add(m_dicTextData_GachaRateInfo, x.iGacha_Index, x);
    m_dicMapping[x.iGacha_Group].push_back(m_dicTextData_GachaRateInfo.find(x.iGacha_Index));
  });
}
