#pragma once
#include "data/TableRow.h"

// A prize of the draw event.
struct _TextData_DrawEventInfo {
  int iDrawEvent_Index = 0;
  int iDrawEvent_Level = 0;  // the floor of its ladder
  int iDrawEvent_Tab = 0, iDrawEvent_ItemIndex = 0, iDrawEvent_RewardType = 0, iDrawEvent_ItemQuantity = 0;
  bool iDrawEvent_ItemBoundType = false;
  int iDrawEvent_PrizeProbability = 0, iDrawEvent_Prize = 0;
};

struct TextData_DrawEventInfo {
  OrderedMap<int, _TextData_DrawEventInfo> m_dicTextData_DrawEventInfo;
  int iLastFloor = 0;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_DrawEventInfo& GetTextData_DrawEventInfo();
}
