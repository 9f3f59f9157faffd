#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct CastleReward {
  int iCastleReward_Type = 0, iCastleReward_Value = 0;
};

struct _TextData_CastleRewardInfo {
  int iCastleReward_Index = 0, iCastleReward_Type = 0, iCastleReward_Rank = 0, iCastleReward_BuffIndex = 0,
      iCastleReward_DungeonAvailable = 0;
  SmallMap<int, CastleReward> Dic_RawrdValue;  // by its place
};

struct TextData_CastleRewardInfo {
  OrderedMap<int, _TextData_CastleRewardInfo> m_dicTextData_CastleRewardInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_CastleRewardInfo& GetTextData_CastleRewardInfo();
}
