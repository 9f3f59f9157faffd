#pragma once
#include "data/TableRow.h"

// A day of the event for new players.
struct _TextData_EventNewSeven {
  int iEventIndex = 0, iEventCoin = 0, iEventSilver = 0, iEventGold = 0;
  std::vector<int> list_RewardItemIDX;
  int iEventReward_Var = 0;
};

struct TextData_EventNewSeven {
  uint32_t uTimestemp_Start = 0, uTimestemp_End = 0;
  OrderedMap<int, _TextData_EventNewSeven> m_dicTextData_EventInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_EventNewSeven& GetTextData_EventNewSeven();
}
