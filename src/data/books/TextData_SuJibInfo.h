#pragma once
#include "data/TableRow.h"

// A collection: things to register, and what the whole set gives.
struct _TextData_SuJibInfo {
  int iSuJib_Index = 0, iSuJib_Type = 0, iSuJib_Tab = 0;
  int iSuJib_Class = 0;  // 7: an event's
  std::string strSuJib_Name;
  int iSujib_RewardType = 0;
  OrderedMap<int, int> dicSuJib_Reward;
  std::vector<int> List_SuJibItem;  // rows of TextData_SuJibInfo_Item
  int iSujibStartTime = 0, iSujibEndTime = 0, iSujibRewardEndTime = 0;
  bool isOver(uint32_t now) const { return iSujibEndTime != 0 && uint32_t(iSujibEndTime) < now; }
};

struct TextData_SuJibInfo {
  OrderedMap<int, _TextData_SuJibInfo> m_dicTextData_SuJibInfo;
  OrderedMap<int, OrderedMap<int, int>> m_dicTextData_SuJibTabClass;  // tab and class to the number of collections
  bool bHasEventTab = false;

  bool ReadTextData(const Asset& asset);
  bool HasSujibInfo(int tab, int iRank) const;
};

namespace TextDataHolder {
TextData_SuJibInfo& GetTextData_SuJibInfo();
}
