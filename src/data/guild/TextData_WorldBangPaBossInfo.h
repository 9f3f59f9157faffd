#pragma once
#include "data/TableRow.h"

// A boss of the contest between the guilds of all servers.
struct _TextData_WorldBangPaBossInfo {
  int _i32Index = 0, _i32MapIndex = 0;
  std::string _strBossName;
  int _i32BossIndex = 0, _i32DropGroupID = 0;
  std::string _strAppearText;
  int _i32Type_AppearText = 0;
};

struct TextData_WorldBangPaBossInfo {
  OrderedMap<int, _TextData_WorldBangPaBossInfo> m_Dic_WorldBangPaBossInfo;
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_WorldBangPaBossInfo& GetTextData_WorldBangBossInfo();
}
