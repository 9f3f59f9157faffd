#pragma once
#include "ui/framework/UICon.h"

// A part of a screen that opens with its tab, whose touch has sounded already.
class TabPanel : public UICon {
 public:
  void OpenSound() override {}
};
