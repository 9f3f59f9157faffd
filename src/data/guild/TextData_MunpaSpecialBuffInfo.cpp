#include "data/guild/TextData_MunpaSpecialBuffInfo.h"

#include "core/Names.h"
#include "data/TableRegistry.h"
#include "data/guild/TextData_MunpaBuffInfo.h"

TABLE("Vovadu_MunpaBuffInfo", TextData_MunpaSpecialBuffInfo, GetTextData_MunpaNormalBuffInfo)
EMPTY_TABLE(TextData_MunpaBuffInfo, GetTextData_MunpaBuffInfo)

bool TextData_MunpaSpecialBuffInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_MunpaSpecialBuffInfo x;
    r >> x.iIndex >> x.iMunpaBuff_Index >> x.iTab >> x.iMunpaBuff_Level >> x.strMunpaBuff_Name >>
        x.iMunpaBuff_NeedLevel >> x.iMunpaBuff_GoodsType >> x.iMunpaBuff_Cost >> x.iMunpaBuff_Effect >>
        x.iMunpaBuff_Var >> x.strMunpaBuff_Icon >> x.iBuffDetailType >> x.iBuffMapType >> x.iRentCostType >>
        x.iRentCostValue;
    r.add(m_dicTextData_MunpaSpecialBuffInfo[x.iMunpaBuff_Index], x.iMunpaBuff_Level, std::move(x));
  });
}

std::string TextData_MunpaSpecialBuffInfo::GetBuffExplain(int id, int lv) const {
  constexpr int highestLevel = 10;
  const auto* levels = m_dicTextData_MunpaSpecialBuffInfo.find(id);
  const auto* first = levels ? levels->find(1) : nullptr;
  if (!first || first->iMunpaBuff_Effect == 0) return {};
  std::string value = first->iMunpaBuff_Var != 0 ? "0" : "0%";
  if (lv >= 1) {
    const auto* row = levels->find(std::min(lv, highestLevel));
    value = std::to_string(row ? row->iMunpaBuff_Var : 0);
  }
  return replaced(UIManager::optionText(first->iMunpaBuff_Effect), "#", value);
}
