#include "data/growth/TextData_MapaeGrowupInfo.h"

#include "data/FixedList.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_MapaeGrowthInfo", TextData_MapaeGrowupInfo, GetTextData_MapaeGrowthInfo)

bool TextData_MapaeGrowupInfo::ReadTextData(const Asset& asset) {
  const auto readPairs = [](TableRow& r, auto& materials, auto& counts) {
    for (size_t i = 0; i < materials.size(); ++i) r >> materials[i] >> counts[i];
  };
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_MapaeGrowupInfo x;
    r >> x.iGrowUp_Index >> x.strMapaeName >> x.iLevel >> x.iIndex >> x.strMapaeIcon;
    readPairs(r, x.iGrowUp_RequiredMaterial, x.iGrowUp_RequiredValue);
    readPairs(r, x.iGrowUp_NeedEvolveMaterial, x.iGrowUp_NeedEvolveMaterialValue);
    r >> x.iGrowUp_EvolveResult >> inPlaces(x.iMapae_Stat) >> inPlaces(x.iMapae_StatValue);
    // The second row of a level tells of the evolution that follows it.
    if (!m_dicTextData_MapaeGrowupInfo[x.iIndex].add(x.iLevel, x)) r.add(m_dicTextData_MapaeEvolutionInfo, x.iIndex, x);
  });
}
