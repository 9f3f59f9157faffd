#include "data/guild/TextData_StationInfo.h"

#include "data/FixedList.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_StationInfo", TextData_StationInfo, GetTextData_StationInfo)

bool TextData_StationInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_StationInfo x;
    r >> x.iIndex >> x.iGroupIdx >> x.strStationName >> x.iLevel >> x.iExpToLevelUp >> x.iAbilityRate >>
        x.iGrowthCostType >> inPlaces(x.iGrowthCost_Value) >> x.iGrowthRate >> x.iDiscountRate >> x.iEvolution >>
        x.iEvolutionCostType >> inPlaces(x.iEvolutionCost_Value) >> inPlaces(x.iEvolutionRate) >> x.iChargeRate >>
        x.iMinContribution >> x.iResetStation >> x.strStationIconName;
    auto& levels = m_dicTextData_StationInfo[x.iGroupIdx];
    r.add(levels, x.iLevel, x);
    m_dicTextData_StationInfo_Each.add(x.iIndex, levels.find(x.iLevel));
  });
}
