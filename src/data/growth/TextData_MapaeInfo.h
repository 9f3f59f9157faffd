#pragma once
#include "data/TableRow.h"

// A tablet, which is also the flag on the player's horse, at one level.
struct _TextData_MapaeInfo {
  int iMapae_Index = 0;
  std::string strMapae_Name;
  int iMapae_Step = 0;  // the level
  std::array<int, 10> iMapae_GrowingStepData{};
  std::string strMapae_Icon, strMapae_Model;
  int iMapae_Rank = 0;  // the grade
  std::array<int, 6> iMapae_Stat{}, iMapae_StatValue{};
  int iMapae_ScrapPart = 0, iMapae_SubEquipReduceRate = 0, iMapae_BroadCast = 0, iMapae_Job = 0;
  int iRide_CoolTime = 0, iRide_DelayTime = 0;
  std::string strRideEffName, strGetOffEffName;
};

struct TextData_MapaeInfo {
  OrderedMap<int, OrderedMap<int, _TextData_MapaeInfo>> m_dicTextData_MapaeInfo;  // tablet, then level
  OrderedMap<int, const _TextData_MapaeInfo*> m_dicTextData_MapaeInfo_Each;       // the first row of each
  OrderedMap<int, int> m_dicTextData_MapaeInfo_FirstLevel, m_dicTextData_MapaeInfo_LastLevel;
  OrderedMap<int, std::vector<int>> m_dicTextData_MapaeInfo_RankEach;  // grade to tablets, once for each level
  OrderedMap<std::string, _TextData_MapaeInfo> m_dicTextData_MapaeInfo_For_ModelName;
  bool ReadTextData(const Asset& asset);

  const _TextData_MapaeInfo* find(int tablet) const { return m_dicTextData_MapaeInfo_Each.get(tablet); }
  static int ridden();  // the one whose horse the player rides: the first that he wears; 0: none
};

namespace TextDataHolder {
TextData_MapaeInfo& GetTextData_MapaeInfo();
}
