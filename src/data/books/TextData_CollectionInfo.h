#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct _TextData_CollectionInfo {
  std::string strCollection_Name;
  std::vector<int> listCollection_Require;
  SmallMap<int, int> dicCollection_Stats;
};

// No content fills the rows; the screens of collections use its captions.
struct TextData_CollectionInfo {
  OrderedMap<int, _TextData_CollectionInfo> m_dicTextData_CollectionInfo;
  std::string GetStatName(int iStat) const;
};

namespace TextDataHolder {
TextData_CollectionInfo& GetTextData_CollectionInfo();
}
