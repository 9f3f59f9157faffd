#pragma once
#include "data/TableRow.h"

// From which level on the player may open a screen.
struct TextData_LevelLimitInfo {
  OrderedMap<int, int> Dic_Resources;  // screen to level
  bool ReadTextData(const Asset& asset);
  int missingLevel(int UICon) const;        // that he must reach first; 0: none
  bool UILevelLimitCheck(int UICon) const;  // true: it must stay shut, and the player was told why
};

namespace TextDataHolder {
TextData_LevelLimitInfo& GetTextData_LevelLimitInfo();
}
