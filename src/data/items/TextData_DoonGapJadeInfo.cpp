/*
 * Loads the jade rows and derives from their columns the range of option counts and the highest
 * number of locks.
 */
#include "data/items/TextData_DoonGapJadeInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_DoonGapJadeInfo", TextData_DoonGapJadeInfo, GetTextData_DoonGapJadeInfo)

namespace {
void readRange(TableRow& r, int& lowest, int& highest) {
  std::vector<int> range;
  r >> range;
  // Checked before indexing, since a shorter list has no second element.
  if (range.size() < 2) r.fail("a range is lowest/highest");
  lowest = range[0];
  highest = range[1];
}
}  // namespace

bool TextData_DoonGapJadeInfo::ReadTextData(const Asset& asset) {
  constexpr int counts = 4, options = 20, locks = 4;
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_DoonGapJadeInfo x;
    r >> x.iJade_Index;
    for (int count = 1; count <= counts; ++count) {
      r >> x.EnchantPerList.emplace_back();
      // Only positive chances move the bounds: 0, 30, 70, 0 gives a minimum of 2 and a maximum of
      // 3.
      if (x.EnchantPerList.back() <= 0) continue;
      x.iEnchantCountMax = count;
      if (x.iEnchantCountMin == 0) x.iEnchantCountMin = count;
    }
    r >> x.iCostType >> x.iCost;
    x.EnchantOptionList.resize(options);
    for (class_EnchantOption& option : x.EnchantOptionList) {
      r >> option.iEnchantOptionPer >> option.iEnchantOption;
      readRange(r, option.iMin, option.iMax);
      readRange(r, option.iMinGrade, option.iMaxGrade);
    }
    for (int lock = 0; lock < locks; ++lock) {
      r >> x.EnchantLockList.emplace_back();
      // The first entry never counts: 0, 5, 9, 0 gives 2.
      x.iMaxLockCount += lock > 0 && x.EnchantLockList.back() != 0;
    }
    r.add(m_dicTextData_DoongapJadeInfo, x.iJade_Index, std::move(x));
  });
}
