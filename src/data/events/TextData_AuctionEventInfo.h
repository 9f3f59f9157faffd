#pragma once
#include "data/TableRow.h"

struct _TextData_AuctionEventInfo {
  int iItem_Index = 0, iItem_Count = 0, iTicket_Count = 0, iMinimum = 0;
};

// No content fills it.
struct TextData_AuctionEventInfo {
  OrderedMap<int, _TextData_AuctionEventInfo> m_dicTextData_AuctionEventInfo;
};

namespace TextDataHolder {
TextData_AuctionEventInfo& GetTextData_AuctionEventInfo();
}
