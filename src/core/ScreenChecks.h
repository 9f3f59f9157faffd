#pragma once
#include "core/Settings.h"
#include "data/PlayerEnums.h"

// Small answers that many screens ask for.
namespace UIManager {
// An alarm that the player has switched on: its text, or with `bSound` the voice clip of this name.
void AlramMessage(const std::string& message, SettingArray type, int _Alarm, bool bSound);
bool DungeonCheck();      // is the player outside of dungeons?
bool UILimit(int Level);  // tells the player if not
void ConfirmRecive(bool confirm, bool check, int val1, int val2, int val3, const std::string& input);
float GetStatPer(StatType4725K statType4725K, int _level, uint64_t _exp);  // how full the bar is: 0 to 1
}  // namespace UIManager
