#include "data/combat/TextData_BuffInfo.h"

#include "data/Formula.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_BuffInfo", TextData_BuffInfo, GetTextData_BuffInfo)

namespace {
constexpr int effects = 5;
}  // namespace

bool TextData_BuffInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, {.endBelow = 1}, [&](TableRow& r) {
    _TextData_BuffInfo x;
    r >> x.iBuff_Index >> x.iBuff_RealIndex >> x.iBuff_Group >> x.iBuff_Level >> x.iBuff_From >> x.iBuff_Type >>
        x.iBuff_Buff >> x.strBuff_Name >> x.strBuff_Explanation >> x.strBuff_Datainfo >> x.strBuff_Icon;
    for (int i = 0; i < effects; ++i) r >> x.iBuffAbility.emplace_back() >> x.iBuffAbilityFormula.emplace_back();
    r >> x.iBuff_Time;
    r.skip(2) >> x.CleansLv;
    r.add(m_dicTextData_BuffInfo, x.iBuff_Index, std::move(x));
  });
}

std::string _TextData_BuffInfo::Get_BuffEffect() const {
  std::string lines;
  for (size_t i = 0; i < iBuffAbility.size(); ++i)
    if (iBuffAbility[i] != 0)
      lines += (lines.empty() ? "" : "\n") + effectLine(iBuffAbility[i], iBuffAbilityFormula[i]);
  return lines;
}

float _TextData_BuffInfo::GetFormula(std::string_view expression) { return evaluateFormula(expression); }
