#include "data/growth/TextData_MapaeInfo.h"

#include "core/Growth.h"
#include "data/FixedList.h"
#include "data/LevelRange.h"
#include "data/TableRegistry.h"

TABLE("Vovadu_MapaeInfo", TextData_MapaeInfo, GetTextData_MapaeInfo)

int TextData_MapaeInfo::ridden() {
  const std::vector<int>& worn = GameMain::listMapae_RegistData;
  return worn.empty() ? 0 : worn.front();
}

bool TextData_MapaeInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_MapaeInfo x;
    r >> x.iMapae_Index >> x.strMapae_Name >> x.iMapae_Step >> inPlaces(x.iMapae_GrowingStepData) >> x.strMapae_Icon >>
        x.strMapae_Model >> x.iMapae_Rank >> inPlaces(x.iMapae_Stat) >> inPlaces(x.iMapae_StatValue) >>
        x.iMapae_ScrapPart >> x.iMapae_SubEquipReduceRate >> x.iMapae_BroadCast >> x.iMapae_Job >> x.iRide_CoolTime >>
        x.iRide_DelayTime >> x.strRideEffName >> x.strGetOffEffName;
    auto& levels = m_dicTextData_MapaeInfo[x.iMapae_Index];
    if (!levels.add(x.iMapae_Step, x))
      Log::error("마패의 인덱스와 레벨이 중복되는것이 있는것 같습니다 인덱스 : {} / 레벨 {}", x.iMapae_Index,
                 x.iMapae_Step);
    m_dicTextData_MapaeInfo_Each.add(x.iMapae_Index, levels.find(x.iMapae_Step));
    keepLowest(m_dicTextData_MapaeInfo_FirstLevel, x.iMapae_Index, x.iMapae_Step);
    keepHighest(m_dicTextData_MapaeInfo_LastLevel, x.iMapae_Index, x.iMapae_Step);
    m_dicTextData_MapaeInfo_RankEach[x.iMapae_Rank].push_back(x.iMapae_Index);
    m_dicTextData_MapaeInfo_For_ModelName.add(x.strMapae_Model, x);
  });
}
