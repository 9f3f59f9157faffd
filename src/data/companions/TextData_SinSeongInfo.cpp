#include "data/companions/TextData_SinSeongInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SinSeongInfo", TextData_SinSeongInfo, GetTextData_SinSeongInfo)

namespace {
void readRange(TableRow& r, int& from, int& to) {
  const std::vector<int> range = readNumbers(r.take());
  if (range.size() < 2) r.fail("a range needs two numbers");
  from = range[0];
  to = range[1];
}
}  // namespace

bool TextData_SinSeongInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_SinSeongInfo x;
    std::array<int, 4> chances, locks;
    r >> x.iSiseong_Index >> chances >> x.iCostType >> x.iCost;
    for (int count = 1; count <= 4; ++count) {
      if (chances[size_t(count) - 1] <= 0) continue;
      if (x.iEnchantCountMin == 0) x.iEnchantCountMin = count;
      x.iEnchantCountMax = count;
    }
    for (int i = 0; i < 20; ++i) {
      class_EnchantOption& option = x.EnchantOptionList.emplace_back();
      r >> option.iEnchantOptionPer >> option.iEnchantOption;
      readRange(r, option.iMin, option.iMax);
      readRange(r, option.iMinGrade, option.iMaxGrade);
    }
    r >> locks;
    x.EnchantPerList.assign(chances.begin(), chances.end());
    x.EnchantLockList.assign(locks.begin(), locks.end());
    x.iMaxLockCount = int(std::count_if(locks.begin() + 1, locks.end(), [](int cost) { return cost != 0; }));
    r.add(m_dicTextData_SinSeongInfo, x.iSiseong_Index, std::move(x));
  });
}
