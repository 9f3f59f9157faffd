#include "data/companions/TextData_SinSuCollectionInfo.h"

#include "data/DamagedIndex.h"
#include "data/TableRegistry.h"
#include "data/companions/CollectionBook.h"

TABLE("Vovadu_SinSuCollectionInfo", TextData_SinSuCollectionInfo, GetTextData_SinSuCollectionInfo)

bool TextData_SinSuCollectionInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SinSuCollectionInfo x;
    const auto index = readNumber<int>(r.take());
    if (!index) Log::error("{}", cellsText(r));
    x.iSinSuCollection_Index = index.value_or(0);
    readBookEntry(r, x.iSinSuCollection_Class, x.strSinSuCollection_Name, x.List_SinSuCollectionCondition,
                  x.dicSinSuCollection_Stat);
    r.add(m_dicTextData_SinSuCollectionInfo, x.iSinSuCollection_Index, x);
    IsSujibEvent |= x.iSinSuCollection_Class == 0;
  });
}
