#include "data/companions/TextData_TransformCollectionInfo.h"

#include "data/TableRegistry.h"
#include "data/companions/CollectionBook.h"

TABLE("Vovadu_TransformCollectInfo", TextData_TransformCollectionInfo, GetTextData_TransformCollectionInfo)

bool TextData_TransformCollectionInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_TransformCollectionInfo x;
    r >> x.iTransformCollection_Index;
    readBookEntry(r, x.iTransformCollection_Class, x.strTransformCollection_Name, x.List_TransformCollectionCondition,
                  x.dicTransformCollection_Stat);
    r.add(m_dicTransformCollectionInfo, x.iTransformCollection_Index, x);
    IsSujibEvent |= x.iTransformCollection_Class == 0;
  });
}
