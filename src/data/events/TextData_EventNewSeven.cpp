#include "data/events/TextData_EventNewSeven.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_NewSeven", TextData_EventNewSeven, GetTextData_EventNewSeven)

bool TextData_EventNewSeven::ReadTextData(const Asset& asset) {
  int rows = 0;  // the first two hold the event's start and end
  return eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    if (rows < 2) {
      uint32_t& time = rows++ == 0 ? uTimestemp_Start : uTimestemp_End;
      r >> time;
      return;
    }
    _TextData_EventNewSeven x;
    r >> x.iEventIndex;
    if (x.iEventIndex < 0) return r.endTable();
    r >> x.iEventCoin >> x.iEventSilver >> x.iEventGold >> x.list_RewardItemIDX >> x.iEventReward_Var;
    r.add(m_dicTextData_EventInfo, x.iEventIndex, std::move(x));
  });
}
