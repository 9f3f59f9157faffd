#pragma once
#include "data/TableRow.h"

// A floor of the tower without end.
struct _TextData_InfinityTower {
  int i32Floor = 0, i32MapID = 0, i32RecommnedMyungHo = 0;
  std::vector<std::string> strFirstRewardID, strFirstRewardCount;
  std::array<bool, 4> strFirstRewardBoundType{};
  std::vector<std::string> strAgainRewardID, strAgainRewardCount;
  std::array<bool, 4> strAgainRewardBoundType{};
  std::vector<std::string> strNPCID;  // its monsters
  int64_t i64FirstClearEXP = 0, i64AgainClearEXP = 0;
  int i32BossFloor = 0;
};

struct TextData_InfinityTower {
  OrderedMap<int, _TextData_InfinityTower> dic_InfinityTower;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_InfinityTower& GetTextData_InfinityTower();
}
