#pragma once
#include "engine/ui/View.h"

// Two panels of which one shows.
class Panel_Main : public View {
 public:
  WIDGETS(_Panel_Main, _Panel_InnerMain)
  CLICKS(InnerMainOpen, InnerMainClose)

  void InnerMainOpen() { showInner(true); }
  void InnerMainClose() { showInner(false); }

 private:
  void showInner(bool inner) {
    _Panel_Main.shown(!inner);
    _Panel_InnerMain.shown(inner);
  }
};
