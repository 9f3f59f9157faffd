/*
 * Loads element options under one number packed from detail type, grade and element.
 */
#include "data/items/TextData_ItemElementOption.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_ItemElementOption", TextData_ItemElementOption, GetTextData_ItemElementOption)

bool TextData_ItemElementOption::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    _TextData_ItemElementOption x;
    r >> x._iIndex >> x._iDetailType >> x._iItem_ItemRank >> x._iElementType >> x._iOption >> x._Lst_iValue;
    // Must come before the add, which uses it as key: type 4, grade 3, element 2 gives 40302.
    x._iTransIndex = Makekey(x._iDetailType, x._iItem_ItemRank, x._iElementType);
    dicTextData_ItemElementOption.add(x._iTransIndex, x);
  });
}
