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
};
