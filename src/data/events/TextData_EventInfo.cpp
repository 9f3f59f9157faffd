#include "data/events/TextData_EventInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_EventInfo", TextData_EventInfo, GetTextData_EventInfo)

bool TextData_EventInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, CrLfRows, [&](TableRow& r) {
    _TextData_EventInfo x;
    r >> x.iIndex >> x.str_EventName >> x.iType >> x.uiStart_Time >> x.uiEnd_Time;
    r.add(m_dicTextData_EventInfo, x.iIndex, std::move(x));
  });
}
