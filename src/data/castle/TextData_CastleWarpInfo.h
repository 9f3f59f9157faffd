#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

struct CastleWarpPos {
  int iWarp_X = 0, iWarp_Y = 0;
};

// Where a team can warp to on a siege's map.
struct _TextData_CastleWarpInfo {
  int iCastleWarp_Index = 0, iCastleWarp_Type = 0, iCastleWarp_MapIndex = 0, iCastleWarp_Team = 0;
  std::string strCastleWarp_Name;
  SmallMap<int, CastleWarpPos> Dic_WarpPos;  // by its place
  std::string strCastleWarp_Icon;
  int iCastleWarp_WarpOnOff = 0;
};

struct TextData_CastleWarpInfo {
  OrderedMap<int, _TextData_CastleWarpInfo> m_dicTextData_CastleWarpInfo;
  bool ReadTextData(const Asset& asset);
  int GetWarpPosCount() const;  // how many warps are on
};

namespace TextDataHolder {
TextData_CastleWarpInfo& GetTextData_CastleWarpInfo();
}
