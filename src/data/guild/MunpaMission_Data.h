#pragma once

// A guild mission of this week, as the server last told.
struct MunpaMission_Data {
  int _iQIndex = 0;
  bool _bClear = false;
  int _i32CurValue = 0;
  bool _bReward = false;  // the reward is taken
  bool _bAccepted = false;
};
