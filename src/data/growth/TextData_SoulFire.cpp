#include "data/growth/TextData_SoulFire.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_SoulFireInfo", TextData_SoulFire, GetTextData_SoulFire)

namespace {
void readThree(TableRow& r, std::array<int, 3>& to) {
  const std::vector<int> numbers = readNumbers(r.take());
  if (numbers.size() < to.size()) r.fail("three numbers are needed");
  std::copy_n(numbers.begin(), to.size(), to.begin());
}
}  // namespace

bool TextData_SoulFire::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_SoulFire x;
    r >> x.iSoulFireIndex >> x.strSoulFireName >> x.iGroupIndex >> x.iStep;
    readThree(r, x.iStatType);
    readThree(r, x.iStatValue);
    int billionths;
    r >> x.iConsumptionAmount >> x.iLimitLevel >> x.iEnchantItem >> x.iEnchantItemCount >> billionths >>
        x.strSlotIconName;
    x.iEnchantPercent = float(billionths) / 1e9f;
    r.add(m_dicTextData_SoulFire, x.iSoulFireIndex, x);
    if (x.iStep != 0) m_dicSoulFireMapping[x.iGroupIndex].push_back(m_dicTextData_SoulFire.find(x.iSoulFireIndex));
  });
}
