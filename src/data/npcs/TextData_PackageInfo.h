#pragma once
#include "data/TableRow.h"

// What comes out of a package: for each of its places one item a job.
struct _TextData_PackageInfo {
  int iPackage_Index = 0;
  // [place][job - 1] = item (0: nothing), count, bound when not 0
  std::array<std::array<std::array<int, 3>, 8>, 20> Package_Item{};
};

struct TextData_PackageInfo {
  OrderedMap<int, _TextData_PackageInfo> m_dicTextData_PackageInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_PackageInfo& GetTextData_PackageInfo();
}
