#pragma once
#include <string>

#include "data/PlayerEnums.h"

// What a mask of JOB_BIT_TYPE bits allows; -1 allows everybody.
namespace GameMain {
bool CheckJobBit_New(int checkBit, JOB_TYPE job);
bool CheckJobBit_New(int checkBit);                                                    // the player's own job
inline bool CheckJobBit(int checkBit) { return CheckJobBit_New(checkBit & 0b11111); }  // the same for the five alone
std::string GetJobName_Bit(int checkBit);
std::string GetJobIcon(PCJob job);     // its sprite's name
std::string GetOlderJobIcon(int job);  // on the older screens
}  // namespace GameMain

namespace StatType_4725_Manager {
StatType4725K GetStatType_Whepone(JOB_TYPE job);               // the weapon that a job is practised in
std::string GetStatKey(StatType4725K type, bool NeedPureMsg);  // its caption; the pure one is the bare word
int GetStatValue(StatType4725K type);                          // the player's; 0: it has none
}  // namespace StatType_4725_Manager
