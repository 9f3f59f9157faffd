#pragma once
#include "data/TableRow.h"
#include "engine/base/NamedEnum.h"

// What clears a daily dungeon.
NAMED_ENUM(DailyDungeon_Type, int, Find_Target = 0, Escape = 1, Target_Kill = 2, All_Kill = 3)

struct _TextData_DailyDungeon {
  int iDungeon_Index = 0, iDungeon_Floor = 0, iDungeon_MapIndex = 0;
  std::string strDungeon_MapName, strDungeon_MapIconName;
  int iDungeon_RecommendedPower = 0;
  std::vector<std::string> strDungeon_RewardIcons, iDungeon_RewardExpain;
  std::vector<bool> iDungeon_RewardBoundType;  // one for each icon
  int iDungeon_RewardCnt = 0;
  std::vector<std::string> iDungeon_ClearReward_Box, iDungeon_ClearReward_BoxCnt;
  int iDungeon_GoodsType = 0, iDungeon_GoodsJoin = 0;
  uint32_t iDungeon_LimitTime = 0;
  DailyDungeon_Type ClearType = DailyDungeon_Type::Find_Target;
  int iDungeon_ClearTarget = 0, iDungeon_TalkIndex = 0;
};

struct TextData_DailyDungeon {
  OrderedMap<int, OrderedMap<int, _TextData_DailyDungeon>> dic_DailyDungeon;  // dungeon, then floor

  // What goes on in the player's dungeon
  OrderedMap<int, int> dic_LimitDailyDungeon;  // entries left today
  int iDungeonTalkIndex = 0;
  bool bDungeonClearCheck = false;
  int iDungeonTimer = 0;

  bool ReadTextData(const Asset& asset);
  void forgetPlayer();
  const _TextData_DailyDungeon* Return_DailyInfo(int _i32DungeonIndex, int _i32DungeonFloor) const;
  void Find_DungeonTalkIndex(int iDungeonIndex, int iDungeonFloor);
  bool DailyDungeon_Check(int _i32MapIndex) const;  // is it the first floor of a daily dungeon?
  std::string Return_DailyExpain(DailyDungeon_Type _Type) const;
  void Dungeon_Setting(bool bTemp) { bDungeonClearCheck = bTemp; }
};

namespace TextDataHolder {
TextData_DailyDungeon& GetTextData_DailyDungeon();
}
