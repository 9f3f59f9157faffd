#include "data/growth/TextData_FortuneCostInfo.h"

#include "data/TableRegistry.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_FortuneCostInfo", TextData_FortuneCostInfo, GetTextData_FortuneCostInfo)

bool TextData_FortuneCostInfo::ReadTextData(const Asset& asset) {
  bool pagesDue = true;  // the first row tells what the pages cost
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    if (std::exchange(pagesDue, false)) {
      std::vector<int> types, values;
      r >> types >> values;
      if (types.size() != values.size()) r.fail("each page has a currency and an amount");
      m_List_FortunePresetCost = {{0, 0}};
      for (size_t i = 0; i < types.size(); ++i) m_List_FortunePresetCost.push_back({types[i], values[i]});
      return;
    }
    _TextData_FortuneCostInfo x;
    x.List_iCostItem_Value.resize(3);
    r >> x.iIndex >> x.iMainTab_Index >> x.iSubTab_Type >> x.str_TabName >> x.iCostItem_Index;
    for (int& value : x.List_iCostItem_Value) r >> value;
    r >> x.iLimit_Level >> x.iResetCost_Type >> x.iResetCost_Value;
    r.add(m_dicTextData_FortuneCostInfo, x.iIndex, x);
    addOnce(m_dicTextData_FortuneType[x.iMainTab_Index], x.iSubTab_Type);
  });
}
