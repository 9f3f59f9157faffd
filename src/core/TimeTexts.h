#pragma once
#include <cstdint>
#include <string>

// How screens write times. `uTime` counts seconds unless said otherwise.
namespace UIManager {
// In its largest whole unit: "3 days". Without bUseDays it counts in hours at most.
std::string GetTimeStr_Remain(uint32_t uTime, bool bUseDays);
std::string GetTimeStr_Remain_WithStr(uint32_t uTime, bool bUseDays);  // "3 days left"
std::string GetTimeStr_Remain_SiegeTab(uint32_t uTime);                // "1 : 2", the two largest units
std::string GetTimeStr_Remain_RaidRemain(uint32_t uTime);              // "01 : 02"
std::string GetTimeStr_RemainTime_DoubleUnit(uint32_t uTime, const std::string& OnZeroTime = {});  // "61:40"
std::string GetTimeStr(uint32_t uTime);  // when somebody was here last, a stamp; 0: is here now
}  // namespace UIManager
