#pragma once
#include "data/TableRow.h"

// A boss that a guild can call, at one difficulty.
struct _TextData_MunpaRaid {
  int iIndex = 0, iMapIndex = 0;
  int iLevel = 0;  // the difficulty
  std::string strDungeon_BossName, strDungeon_ImageName;
  int iSpawnRank = 0, iSpawnType = 0, iSpawnTime = 0;
  std::string strExplain;
  int iCost_Diamond = 0, iCost_Money = 0, iExitTime = 0, iNeedContribution = 0, iDungeonIdx = 0;
  std::vector<int> iRewardItem, iRewardItemValue;
  std::vector<bool> bRewardItemBoundType;
  int iFloor = 0, iDungeon_MapID = 0;
  int iRemainCnt = 0, iCurrentState = -1, iCurrentPoint = 0;  // from the server; -1: not told yet
};

struct TextData_MunpaRaid {
  OrderedMap<int, OrderedMap<int, _TextData_MunpaRaid>> m_dicTextData_MunpaRaidInfo;  // boss, then difficulty
  OrderedMap<int, _TextData_MunpaRaid*> m_dicTextData_MunpaRaidInfo_Each;             // the first row of each boss
  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
};

namespace TextDataHolder {
TextData_MunpaRaid& GetTextData_MunpaRaidInfo();
}
