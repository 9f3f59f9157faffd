#include "data/events/TextData_DrawEventInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_DrawEventInfo", TextData_DrawEventInfo, GetTextData_DrawEventInfo)

bool TextData_DrawEventInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, {.skipRows = 2}, [&](TableRow& r) {
    _TextData_DrawEventInfo x;
    r >> x.iDrawEvent_Index >> x.iDrawEvent_Level >> x.iDrawEvent_Tab >> x.iDrawEvent_ItemIndex >>
        x.iDrawEvent_RewardType >> x.iDrawEvent_ItemQuantity >> x.iDrawEvent_PrizeProbability >> x.iDrawEvent_Prize;
    r.add(m_dicTextData_DrawEventInfo, x.iDrawEvent_Index, x);
    iLastFloor = x.iDrawEvent_Level;
  });
}
