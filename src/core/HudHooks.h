#pragma once
#include "core/Hook.h"

// What the hub asks of the main screen and its neighbours.
namespace hud {
inline Hook<void()> SetMyPKPoint{"SimpleStatInfo.SetMyPKPoint"};
inline Hook<void(const std::string& text)> Toast{
    "SimpleAlarmManager.SetAlarm"};  // red, with a sound, once in 3 seconds
}  // namespace hud
