/*
 * Loads draw results and indexes them by group through pointers.
 */
#include "data/items/TextData_GachaRateInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_GachaRateInfo", TextData_GachaRateInfo, GetTextData_GachaRateInfo)

bool TextData_GachaRateInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_GachaRateInfo x;
    r >> x.iGacha_Index >> translated(x.strGacha_Name) >> x.iGacha_Type >> x.iGacha_Group >> x.iGacha_RandomIDX >>
        x.iGacha_UponCnt >> x.iGacha_Percent;
    r.to(11) >> notZero(x.bGacha_BoundType);
    const bool isNew = m_dicTextData_GachaRateInfo.add(x.iGacha_Index, x);
    // A repeated index is absent from the main map, so its row is kept in repeated_, a deque
    // because growing at the end leaves earlier elements in place.
    m_dicMapping[x.iGacha_Group].push_back(isNew ? m_dicTextData_GachaRateInfo.find(x.iGacha_Index)
                                                 : &repeated_.emplace_back(x));
    // Comes last, so the row has already joined its group.
    if (!isNew) r.fail("the key is there already");
  });
}
