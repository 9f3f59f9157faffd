#pragma once
#include "data/TableRow.h"

// What collecting copies of a tablet gives.
struct _TextData_MapaeCollectionInfo {
  int iMapaeCollection_Index = 0, iMapaeCollection_Rank = 0;
  std::string strMapaeCollection_Name;
  int iMapaeCollection_NeedMapaeIndex = 0;
  std::array<int, 4> iMapaeCollection_Condition{};  // so many copies for each reward; the last is the full mark
  std::array<std::array<int, 3>, 4> iMapaeCollection_Ability{}, iMapaeCollection_AbilityValue{};
  int bShow = 0;
};

struct TextData_MapaeCollectionInfo {
  OrderedMap<int, _TextData_MapaeCollectionInfo> m_dicTextData_MapaeCollectionInfo;  // by tablet
  OrderedMap<int, std::vector<int>> m_dicTextData_MapaeCollectionGradeInfo;          // grade to tablets
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_MapaeCollectionInfo& GetTextData_MapaeCollectionInfo();
}
