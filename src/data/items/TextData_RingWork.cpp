/*
 * Loads the ring options by index and lists the indexes of each option group in table order, so a
 * group's options can be found without walking the whole table.
 */
#include "data/items/TextData_RingWork.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_RingWork", TextData_RingWork, GetTextData_RingWork)

bool TextData_RingWork::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRowsNoEnd, [&](TableRow& r) {
    _TextData_RingWork x;
    r >> x._iIndex >> x._iOptionGroup >> x._iOption >> x._Lst_Value >> x._iCost >> x._iItem_Index;
    r.add(m_dicTextData_RingWork, x._iIndex, x);
    m_dicTextData_OptionGroup_DataIndex[x._iOptionGroup].push_back(x._iIndex);
  });
}
