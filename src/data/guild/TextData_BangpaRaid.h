#pragma once
#include "data/SmallMap.h"
#include "data/TableRow.h"

// A boss that a guild can summon and fight.
struct _TextData_BangpaRaid {
  int i32BossIndex = 0, i32MapIndex = 0;
  std::string strBossName, strBossIcon, strBossBackIcon;
  int i32SummonClass = 0;  // who may summon it: mayClassSummon
  int i32MaxJoinCnt = 0, i32RecommendMyungho = 0, i32UnLockLv = 0;
  uint32_t ui32LimitTime = 0;
  std::string strTargetExpain;
  int i32ConsumeCoin = 0, i32ConsumeGold = 0;
  uint32_t ui32ExitTime = 0;
  SmallMap<int, int> dic_RewardItem;
  int i32MinContribution = 0, i32DropIndex = 0;
  std::string strTitle, strTarget;
  int i32TargetVal = 0;
};

struct TextData_BangpaRaid {
  OrderedMap<int, _TextData_BangpaRaid> dic_BangpaRaidInfo;

  bool ReadTextData(const Asset& asset);
  bool RaidMapCheck(int _i32MapIndex) const;  // is it a guild raid's map?
  const _TextData_BangpaRaid* Return_RaidInfo(int _i32DungeonIndex) const {
    return dic_BangpaRaidInfo.find(_i32DungeonIndex);
  }
  bool mayClassSummon(int boss, int guildClass) const;
  bool ClassCheck(int _i32BossIndex) const;  // the same for the player's own character
};

namespace TextDataHolder {
TextData_BangpaRaid& GetTextData_BangpaRaid();
}
