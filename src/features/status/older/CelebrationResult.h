#pragma once
#include "ui/framework/PopUp.h"

// The older note that a new level has brought points to place. It goes by itself.
class CelebrationResult : public PopUp {
 public:
  WIDGETS(Text_New)
  using UICon::Open;
  void Open(int level);
};
