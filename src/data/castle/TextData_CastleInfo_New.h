#pragma once
#include "data/TableRow.h"

struct _TextData_CastleInfo_New {
  int iCastle_Index = 0;
  std::string strCastle_Name, strCastle_NameKey, strCastle_Image, strCastle_MiniMap;
  int iCastle_LimitCost = 0, iCastle_MaxCost = 0;
  int iCastle_Type = 0;  // 2: the world's castle
  int iCastle_MapIndex = 0;
  std::string strCastle_FlagImage;
  int iCastle_DungeonIndex = 0, iCastle_DungeonMapIndex = 0, iCastle_WinReward = 0, iCastle_LoseReward = 0;
};

struct TextData_CastleInfo_New {
  OrderedMap<int, _TextData_CastleInfo_New> m_dicTextData_CastleInfo_New;
  OrderedMap<int, OrderedMap<int, _TextData_CastleInfo_New>> m_dicTextData_CastleTypeInfo_New;  // by type

  bool ReadTextData_New(const Asset& asset);
  int GetFirstCastleIndex() const;  // 0 when there is none
  int GetFirstWorldIndex() const;
  std::string GetWorldCastleName() const;  // of the current world
};

namespace TextDataHolder {
TextData_CastleInfo_New& GetTextData_CastleInfo_New();
}
