#pragma once
#include "engine/scene/Component.h"

// Where one window gives way to another, what lies behind them would light up for the frames in between. The last
// picture stays until the other has come.
class GivingWay : public Component {
 public:
  struct Coming {  // a window, for as long as this lives
    Coming();
    Coming(const Coming&) = delete;
    ~Coming();
  };
  static void closed();  // one that was shown
  void onLateFrame() override;
};
