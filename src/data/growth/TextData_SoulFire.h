#pragma once
#include "data/TableRow.h"

// A step of one of the soul fires.
struct _TextData_SoulFire {
  int iSoulFireIndex = 0;
  std::string strSoulFireName;
  int iGroupIndex = 0;
  int iStep = 0;  // from 1; 0 stands outside the steps
  std::array<int, 3> iStatType{}, iStatValue{};
  int iConsumptionAmount = 0, iLimitLevel = 0, iEnchantItem = 0, iEnchantItemCount = 0;
  float iEnchantPercent = 0;  // 1 is certain
  std::string strSlotIconName;
};

struct TextData_SoulFire {
  OrderedMap<int, _TextData_SoulFire> m_dicTextData_SoulFire;
  OrderedMap<int, std::vector<const _TextData_SoulFire*>> m_dicSoulFireMapping;  // group to its steps in order
  bool ReadTextData(const Asset& asset);
};

namespace TextDataHolder {
TextData_SoulFire& GetTextData_SoulFire();
}
