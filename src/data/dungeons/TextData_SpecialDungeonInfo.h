#pragma once
#include "data/TableRow.h"
#include "data/dungeons/OpeningHours.h"

enum class Enum_DungeonType {
  Dungeon = 0,
  Daily = 1,
  Party = 2,
  Infinity = 3,
  Cooper = 4,
  Lawnessless = 5,
  MunpaRaid = 6,
  Event = 7,
  BossRaid = 8,
  DPS = 9,
  Ranking = 10,
  MunpaDungeon = 11,
  Castle = 12
};

// One floor of a dungeon that the dungeon screen opens. Hours are the server's.
struct _TextData_SpecialDungeonInfo {
  int iDungeon_Index = 0, iDungeon_Floor = 0, iDungeon_Type = 0, iDungeon_MapID = 0;
  std::string strDungeon_MapName, strDungeon_UIBg;
  int iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0, iDungeon_CostType = 0, iDungeon_Cost = 0;
  int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0;
  int iDungeon_BasicTime = 0, iDungeon_Charging_Item = 0, iDungeon_DropListID = 0;
  int iDungeon_WarpX = 0, iDungeon_WarpY = 0;
  std::vector<int> listDungeon_dow;  // open on these days, 1 to 7
  uint32_t uEventStartTimestamp = 0, uEventEndTimestamp = 0;
  int iDungeon_Difficulty = 0;  // 0: there is no choice
};

struct TextData_SpecialDungeonInfo : OpeningHours {
  using Row = _TextData_SpecialDungeonInfo;
  using Floors = OrderedMap<int, Row>;
  using Dungeons = OrderedMap<int, const Floors*>;

  OrderedMap<int, Dungeons> m_dicTextData_SpecialDungeonInfo;  // type, then dungeon
  OrderedMap<int, Floors> m_dicTextData_AllSpecialDungeonInfo;
  OrderedMap<int, const Row*> m_dic_SpecialDungeon_LastFloor;
  std::vector<int> m_ListTextData_DifficultyIndex;  // the dungeons that offer a choice

  bool ReadTextData(const Asset& asset);
  const Dungeons* GetDungeonInfo(int DungeonType) const { return m_dicTextData_SpecialDungeonInfo.find(DungeonType); }
  std::string GetDungeonMapName(int iMapIndex, int iDungeonType) const;
  bool CheckEvent() const { return GetDungeonInfo(int(Enum_DungeonType::Event)) != nullptr; }
  bool GetDungeonDifficultyChange(int iDungeonIndex) const;
  const Row* GetDungeonInfoByDifficulty(Enum_DungeonType dungeonType, int dungeonIdx, int difficulty) const;

  static uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift);
};

// The days, 1 to 7, whose bits are set.
std::vector<int> openDays(uint32_t bits);

namespace TextDataHolder {
TextData_SpecialDungeonInfo& GetTextData_SpecialDungeonInfo();
}
