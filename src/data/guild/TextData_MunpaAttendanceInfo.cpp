#include "data/guild/TextData_MunpaAttendanceInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_MunpaAttendanceInfo", TextData_MunpaAttendanceInfo, GetTextData_MunpaAttendanceInfo)

bool TextData_MunpaAttendanceInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, LfRows, [&](TableRow& r) {
    _TextData_MunpaAttendanceInfo x;
    r >> x.iIndex >> x.iAttendCount >> x.iRewardType >> x.iRewardItemIdx >> x.iRewardVal;
    r.add(m_dicTextData_MunpaAttendanceInfo, x.iIndex, std::move(x));
  });
}
