#include "data/events/TextData_SeasonPass_Mission.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_PassMissionInfo", TextData_SeasonPass_Mission, GetTextData_SeasonPass_MissionInfo)

bool TextData_SeasonPass_Mission::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_SeasonPass_Mission x;
    r >> x._i32Index >> x._i32PassCategory >> x._i32MissionCategory >> translated(x._strMissionTitleKey) >>
        translated(x._strMissionTitle) >> x._i32MissionType >> x._i32TargetType >> x._i32TargetMaxVal >>
        x._i32GainEXP >> x._i32PassIdx;
    r.add(dic_SeasonPassMissionInfo, x._i32Index, std::move(x));
  });
}
