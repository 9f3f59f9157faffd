#pragma once
#include <cstdint>
#include <string>
#include <string_view>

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

// A text with its marks for a span of time filled: "{0:%d}일 {0:hh}:{0:mm}". Each part is what the larger ones leave.
std::string timeSpanText(std::string_view text, uint32_t seconds);
std::string GetLogoutPassedTime(uint32_t uLogoutTime);  // how long somebody has been away
std::string dateText(uint32_t stamp);                    // "2026/03/01 21:05:00", as players read the clock
// In its two largest units.
std::string durationText(uint32_t seconds);
std::string timeAgoText(uint32_t seconds);
std::string timeLeftText(uint32_t seconds);
