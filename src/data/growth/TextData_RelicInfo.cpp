#include "data/growth/TextData_RelicInfo.h"

#include "data/TableRegistry.h"
#include "data/growth/TextData_RelicTributeInfo.h"
#include "engine/base/Lists.h"

TABLE("Vovadu_RelicsList", TextData_RelicInfo, GetTextData_RelicInfo)
TABLE("Vovadu_RelicTributeInfo", TextData_RelicTributeInfo, GetTextData_RelicTributeInfo)

bool TextData_RelicInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_RelicInfo x;
    r >> x.iRelic_Index >> x.iMainTab >> x.iMap_Index >> x.strRelicSprite >> x.strRelic_Name >> x.iPrefab_Index >>
        x.iNeedLevel >> x.iTimeOnOff >> x.iTimeValue;
    r.add(m_dicTextData_RelicInfo, x.iRelic_Index, x);
    m_dicRelicMapping[x.iMap_Index].push_back(m_dicTextData_RelicInfo.find(x.iRelic_Index));
    addOnce(m_dicTextData_RelicTabInfo[x.iMainTab], x.iMap_Index);
  });
}

bool TextData_RelicTributeInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_RelicTributeInfo x;
    r >> x.iRelicTribute_Index >> x.iItem_Index >> x.iRelicTribute_Energy >> x.iRelicTribute_Cost;
    r.add(m_dicTextData_RelicTributeInfo, x.iRelicTribute_Index, x);
  });
}
