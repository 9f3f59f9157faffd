#include "data/growth/TextData_RelicPartsInfo.h"

#include "data/FixedList.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_Relics", TextData_RelicPartsInfo, GetTextData_RelicPartsInfo)

bool TextData_RelicPartsInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_RelicPartsInfo x;
    r >> x.iRelicParts_Index >> x.iRelic_Index >> x.iRelicMaterial_Index >> x.iNeedLevel >> x.iPrevIndex >>
        x.strSlotName >> x.iType >> x.iRestorePercentage;
    r.skip();
    for (size_t set = 0; set < x.iStatus.size(); ++set)
      r >> inPlaces(x.iStatus[set]) >> inPlaces(x.iStatusValue[set]) >> x.iStatusPercentage[set];
    r >> inPlaces(x.iComplete_Status) >> inPlaces(x.iComplete_StatusValue);
    for (RelicMaterialData& material : x.List_RelicMaterial) r >> material.iMaterialIndex >> material.iMaterialCount;
    r >> x.iDefaultMaterialCount >> x.iRestoreBackDia;
    r.add(m_dicTextData_RelicPartsInfo, x.iRelicParts_Index, x);
    const auto* part = m_dicTextData_RelicPartsInfo.find(x.iRelicParts_Index);
    m_dicRelicPartsMapping[x.iRelic_Index].push_back(part);
    m_dicTextData_LastRelicPartsInfo.set(x.iRelic_Index, part);
    if (x.iRelicMaterial_Index != 0) m_dicMaterialMapping.add(x.iRelicMaterial_Index, x.iRelic_Index);
  });
}
