#pragma once
#include "data/TableRow.h"

// A dungeon where players are ranked by the damage they deal.
struct _TextData_DPSDungeonInfo {
  int iIndex = 0, iNPC_Index = 0, iSpawnX = 0, iSpawnY = 0, iEntrance_People = 0, iEntrance_Count = 0;
  int iReadyTime = 0, iPlayTime = 0, iExitTime = 0, iBonusScore = 0;
};

struct TextData_DPSDungeonInfo {
  OrderedMap<int, _TextData_DPSDungeonInfo> m_dicTextData_DPSDungeonInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_DPSDungeonInfo& GetTextData_DPSDungeonInfo();
}
