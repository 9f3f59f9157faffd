#pragma once
#include "data/TableRow.h"

// An NPC of the sieges.
struct _TextData_CastleNpcInfo {
  int iCastleNpc_Index = 0, iCaslteNpc_CastleType = 0;
  std::string strCastleNpc_Name;
  int iCastleNpc_Type = 0;  // its role; 3 leads the castle
  int iCastleNpc_NpcIndex = 0, iCastleNpc_SpawnX = 0, iCastleNpc_SpawnY = 0, iCastleNpc_BuffIndex = 0;
  int iCastleNpc_RegenTime = 0;  // milliseconds
};

struct TextData_CastleNpcInfo {
  OrderedMap<int, _TextData_CastleNpcInfo> m_dicTextData_CastleNpcInfo;
  OrderedMap<int, _TextData_CastleNpcInfo> m_dicTextData_CastleNpcIndexKeyInfo;  // the first row of an NPC

  bool ReadTextData(const Asset& asset);
  uint32_t GetCastleTopRegenTime(int iCastleIndex) const;  // seconds until the leader is back
};

namespace TextDataHolder {
TextData_CastleNpcInfo& GetTextData_CastleNpcInfo();
}
