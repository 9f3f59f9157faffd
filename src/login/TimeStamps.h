#pragma once
#include <cstdint>
#include <string>
#include <string_view>

#include "core/ServerTime.h"

// Dates as translators write them down: "yyyy-MM-dd HH:mm". Quoted words stay as they are.
std::string dateText(std::string_view pattern, GameMain::DateTime time);
std::string dayText(uint32_t stamp);                            // 2027-1-5, on the player's clock
std::string dayAndMinute(uint32_t stamp);                       // 2027-1-5 09:07
std::string withDate(const std::string& text, uint32_t stamp);  // "{0:yyyy-M-d HH:mm}까지": the mark is the pattern
