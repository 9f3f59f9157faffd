#include "data/guild/TextData_MunpaLevelInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_MunpaLevelInfo", TextData_MunpaLevelInfo, GetTextData_MunpaLevelInfo)

bool TextData_MunpaLevelInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_MunpaLevelInfo x;
    r >> x.iMunpaLv_Index >> x.iMunpaLv_Exp >> x.iMunpaLv_Function >> x.iMunpaLv_MemberCnt >>
        x.iMunpaLv_ViceMasterCnt >> x.iMunpaLv_ElderCnt;
    r.add(m_dicTextData_MunpaLevelInfo, x.iMunpaLv_Index, std::move(x));
  });
}
