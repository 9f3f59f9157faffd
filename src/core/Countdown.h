#pragma once
#include "core/ServerTime.h"

// Between a stamp of the server's and the seconds that are left until then.
inline uint32_t secondsUntil(uint32_t stamp) {
  const uint32_t now = GameMain::GetTImestampNowRealTime();
  return stamp > now ? stamp - now : 0;
}
// 0 stays 0: nothing runs.
inline uint32_t stampAfter(uint32_t seconds) { return seconds ? GameMain::GetTImestampNowRealTime() + seconds : 0; }
