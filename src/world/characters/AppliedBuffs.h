#pragma once
#include <cstdint>

// What items have put on a character. Times in seconds of real time, the remaining ones whole.
struct Buff_ApplyInfo {
  float fEndTime = 0, fRemainTime = 0;
  int iOverLapNum = 0;  // of those of one group only one works
};
struct Short_ApplyInfo {
  float fEndTime = 0;
  uint32_t uRemainTime = 0;
  int iOverLapNum = 0;
};
struct BuJeog_ApplyInfo {  // a talisman
  float fEndTime = 0;
  uint32_t uRemainTime = 0;
};
