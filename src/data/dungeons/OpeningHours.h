#pragma once
#include <chrono>

#include "engine/Precompiled.h"

// For tables that tell when something opens: the server's hours as the player's own clock shows them, where the content
// asks for that.
struct OpeningHours {
  static std::chrono::seconds GetDungeonLocalTime(int iHourTime, int iMinTime);  // it may reach into the next day
  static std::string GetStr_LocalDungeonTime(int iStartHours, int iStartMins, int iEndHours, int iEndMins,
                                             bool bLineChange);
  static std::string GetStr_LocalDungeonStartTime(int iStartHours, int iStartMins);  // "9시 30분"
  // On these days, 1 to 7, from one minute of the day to another, which may be after midnight. Days and hours are the
  // server's, whatever clock the player reads.
  static bool isOpen(const std::vector<int>& days, int from, int to, uint32_t stamp);
};
