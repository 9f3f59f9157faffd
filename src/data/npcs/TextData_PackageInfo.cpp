#include "data/npcs/TextData_PackageInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_PackageInfo", TextData_PackageInfo, GetTextData_PackageInfo)

bool TextData_PackageInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_PackageInfo x;
    r >> x.iPackage_Index;
    for (auto& place : x.Package_Item) {
      std::vector<int> items, counts, bound;
      r >> items >> counts >> bound;
      if (items.size() > place.size()) r.fail("more items than jobs");
      if (counts.size() < items.size() || bound.size() < items.size()) r.fail("an item without its count or bond");
      for (size_t job = 0; job < items.size(); ++job) place[job] = {items[job], counts[job], bound[job]};
    }
    r.add(m_dicTextData_PackageInfo, x.iPackage_Index, std::move(x));
  });
}
