#pragma once
#include "data/TableRow.h"

struct _TextData_CastleDungeonInfo {
  int iCastleDungeon_Index = 0, iCastleDungeon_Floor = 0, iCastleDungeon_MapIndex = 0;
  std::string strCastleDungeon_MapName, strCastleDungeon_MapImage;
  int iCastleDungeon_LimitLevel = 0, iCastleDungeon_Time = 0, iCastleDungeon_DropList = 0;
};

// How a castle's dungeon stands for the player.
struct CastleDungeonData {
  uint32_t uDungeonTime = 0;
  int iDungeon_ButtonType = 0, iDungeon_OpenCount = 0, iDungeon_Lock = 0;
};

struct TextData_CastleDungeonInfo {
  OrderedMap<int, OrderedMap<int, _TextData_CastleDungeonInfo>> m_dicTextData_CastleDungeonInfo;  // dungeon, then floor

  bool ReadTextData(const Asset& asset);
  const _TextData_CastleDungeonInfo* GetFristData(int iDungeonIndex) const;  // the floor that the table names first
  int GetDropListIndex(int iDungeonIndex) const;
  int GetMapNumberToIndex(int iMapNumber) const;  // 1 when no dungeon begins on this map
};

namespace TextDataHolder {
TextData_CastleDungeonInfo& GetTextData_CastleDungeonInfo();
}
