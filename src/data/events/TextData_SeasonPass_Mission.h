#pragma once
#include "data/TableRow.h"

struct _TextData_SeasonPass_Mission {
  int _i32Index = 0, _i32PassCategory = 0, _i32MissionCategory = 0;
  std::string _strMissionTitleKey, _strMissionTitle;  // both translated
  int _i32MissionType = 0, _i32TargetType = 0, _i32TargetMaxVal = 0, _i32GainEXP = 0, _i32PassIdx = 0;
};

struct TextData_SeasonPass_Mission {
  OrderedMap<int, _TextData_SeasonPass_Mission> dic_SeasonPassMissionInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SeasonPass_Mission& GetTextData_SeasonPass_MissionInfo();
}
