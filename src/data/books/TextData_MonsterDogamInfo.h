#pragma once
#include "data/TableRow.h"

// A monster of the hunting book. The last four values are the player's own, kept up to date by the book's screens.
struct _TextData_MonsterDogamInfo {
  int iMonster_BookIndex = 0, iMainTab = 0, iSubTab = 0;
  std::string strMonster_Name, strMonster_HomeGround;
  int iMonster_npcIndex = 0;
  int iCollection_ItemIndex = 0, iCollection_NeedCount = 0;  // what a kill yields, and how many it takes
  int iReward_ItemType = 0, iReward_ItemIndex = 0, iReward_Count = 0;
  bool bReward_ItemBoundType = false;
  int iCollect_Date = 0, iReset_Date = 0;
  int iComplete_RewardType = 0, iComplete_Reward = 0, iComplete_RewardCount = 0;
  bool bComplete_RewardBoundType = false;
  int iWarp = 0;
  std::string strMonster_Explain;
  int iDungeonIdx = 0;

  int iCollectedCount = 0;
  bool bReceive = false, bNeedBadge = false, bCompleted = false;
};

struct TextData_MonsterDogamInfo {
  OrderedMap<int, _TextData_MonsterDogamInfo> m_dicTextData_MonsterInfo;
  OrderedMap<int, std::vector<int>> m_dicTextData_MonsterDogamTabInfo;  // main tab to its sub tabs
  std::vector<int> list_monsterItemInfo;                                // all that kills yield

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  std::vector<_TextData_MonsterDogamInfo*> GetEachMonstersFromSubTab(int tab);
};

namespace TextDataHolder {
TextData_MonsterDogamInfo& GetTextData_MonsterDogamInfo();
}
