#pragma once
#include "data/TableRow.h"
#include "data/dungeons/OpeningHours.h"

// A floor of a boss raid.
struct _TextData_BossRaidInfo {
  int iindex = 0, iDungeon_Floor = 0, iMapIndex = 0, iBoss_Index = 0;
  std::string strBoss_Name, strBoss_Image;
  int iBoss_Type = 0, iEntrance_CostType = 0, iEntrance_Cost = 0, iDungeon_DropListID = 0;
  int iDungeon_StartH = 0, iDungeon_StartM = 0, iDungeon_EndH = 0, iDungeon_EndM = 0;  // on the server's clock
  int iBoss_SpwanX = 0, iBoss_SpwanY = 0, iBoss_SpwanTimeH = 0, iBoss_SpwanTimeM = 0, iBoss_SpwanTimeD = 0;
  int iBoss_LimitTime = 0, iDungeon_LimitLevel = 0, iDungeon_LimitLevelMax = 0, iDungeon_LimitIndex = 0;
  int iDungeon_MaxCount = 0, iDungeon_ExitTime = 0, iBoss_WarpX = 0, iBoss_WarpY = 0, iHPWeight = 0;
  int iExitMapIndex = 0, iExitWarpX = 0, iExitWarpY = 0;
  int iDungeon_Difficulty = 0;  // 0: there is no choice
};

struct TextData_BossRaidInfo : OpeningHours {
  using Floors = OrderedMap<int, _TextData_BossRaidInfo>;
  OrderedMap<int, Floors> m_dicTextData_BossRaidDungeonInfo;
  OrderedMap<int, _TextData_BossRaidInfo> m_dic_BossRaidDungeon_LastFloor;
  std::vector<int> m_ListTextData_DifficultyIndex;

  bool ReadTextData(const Asset& asset);
  const Floors* GetDungeonInfo(int DungeonType) const { return m_dicTextData_BossRaidDungeonInfo.find(DungeonType); }
  const _TextData_BossRaidInfo* GetDungeonInfoByDifficulty(int dungeonIdx, int difficulty) const;
  bool GetDungeonDifficultyChange(int iDungeonIndex) const;  // can the player choose how hard it is?
};

namespace TextDataHolder {
TextData_BossRaidInfo& GetTextData_BossRaidInfo();
}
