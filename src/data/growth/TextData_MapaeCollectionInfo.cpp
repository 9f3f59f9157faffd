#include "data/growth/TextData_MapaeCollectionInfo.h"

#include "data/FixedList.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_MapaeCollectionInfo", TextData_MapaeCollectionInfo, GetTextData_MapaeCollectionInfo)

bool TextData_MapaeCollectionInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_MapaeCollectionInfo x;
    r >> x.iMapaeCollection_Index >> x.iMapaeCollection_Rank >> x.strMapaeCollection_Name >>
        x.iMapaeCollection_NeedMapaeIndex >> inPlaces(x.iMapaeCollection_Condition);
    for (size_t i = 0; i < x.iMapaeCollection_Ability.size(); ++i)
      r >> inPlaces(x.iMapaeCollection_Ability[i]) >> inPlaces(x.iMapaeCollection_AbilityValue[i]);
    r >> x.bShow;
    m_dicTextData_MapaeCollectionInfo.add(x.iMapaeCollection_NeedMapaeIndex, x);
    m_dicTextData_MapaeCollectionGradeInfo[x.iMapaeCollection_Rank].push_back(x.iMapaeCollection_NeedMapaeIndex);
  });
}
