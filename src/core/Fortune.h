#pragma once
#include "data/growth/TextData_FortuneDestinyInfo.h"
#include "data/growth/TextData_FortuneInfo.h"
#include "engine/Precompiled.h"

// An option on a fortune card.
struct FortuneInfo {
  int iType = 0;  // the card's colour
  bool bLock = false, bConfirmed = false;
  _TextData_FortuneInfo DataInfo;
};

namespace GameMain {
extern State<OrderedMap<int, OrderedMap<int, std::vector<FortuneInfo>>>> Dic_FortuneInfo;  // by tab and step
extern State<std::vector<int>> List_FortunePreset;                                         // the pages that are open
extern State<std::vector<int>> List_FortunePreset_Number;                                  // the one that each tab uses
std::vector<const _TextData_FortuneDestinyInfo*> reachedFortuneSets(int tab);
extern State<bool> _bFortuneConfirm;  // one of them is in force
}  // namespace GameMain
