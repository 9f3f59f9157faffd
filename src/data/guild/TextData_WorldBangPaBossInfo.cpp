#include "data/guild/TextData_WorldBangPaBossInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_WorldBangpaBossInfo", TextData_WorldBangPaBossInfo, GetTextData_WorldBangBossInfo)

bool TextData_WorldBangPaBossInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_WorldBangPaBossInfo x;
    r >> x._i32Index >> x._i32MapIndex >> x._strBossName >> x._i32BossIndex >> x._i32DropGroupID;
    r.skip(2) >> x._strAppearText >> x._i32Type_AppearText;
    if (!m_Dic_WorldBangPaBossInfo.add(x._i32Index, x))
      Log::error("m_Dic_WorldBangPaBossInfo Add Fail  Index : {}", x._i32Index);
  });
}
