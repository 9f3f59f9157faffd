#pragma once
#include "ui/framework/UICon.h"

// A small window that comes up over whatever is going on. It sounds softer than a screen.
class PopUp : public UICon {
 public:
  void OpenSound() override { Play_Sound("Sound_UI_Open"); }
};
