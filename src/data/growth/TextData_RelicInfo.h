#pragma once
#include "data/TableRow.h"

struct _TextData_RelicInfo {
  int iRelic_Index = 0, iMainTab = 0, iMap_Index = 0;
  std::string strRelicSprite, strRelic_Name;
  int iPrefab_Index = 0, iNeedLevel = 0, iTimeOnOff = 0;
  uint32_t iTimeValue = 0;
};

struct TextData_RelicInfo {
  OrderedMap<int, _TextData_RelicInfo> m_dicTextData_RelicInfo;
  OrderedMap<int, std::vector<const _TextData_RelicInfo*>> m_dicRelicMapping;  // by map
  OrderedMap<int, std::vector<int>> m_dicTextData_RelicTabInfo;                // main tab to its maps
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_RelicInfo& GetTextData_RelicInfo();
}
