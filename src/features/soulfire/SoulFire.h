#pragma once
#include "core/Growth.h"

// Soul fire burns energy for as long as it is on, more for each group that the player lets burn.
namespace NetworkProcess {
void SendSoulFireOnOff(bool IsOn);
void ComputeNeedSoulFire();
}  // namespace NetworkProcess
