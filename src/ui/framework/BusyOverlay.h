#pragma once
#include "engine/ui/View.h"

// Lies over everything and takes all taps while an answer is outstanding: unseen, but for a sign when that takes long.
class BusyOverlay : public View {
 public:
  WIDGETS(Image_LoadingSpriteAnim)
  Widgets Dot{this, "Dot", 3};
  bool bLoading = false;

  void UIStartLoading();
  void SpriteAnimOn();
  void UIEndLoading();
  std::string layoutName() const override { return "UILoadingControler"; }
  void onAttached() override;
  void onFrame() override;

 private:
  float waiting_ = 0;  // seconds since the sign came
};
using UILoadingControler = BusyOverlay;

namespace UIManager {
bool waitsFor(int request);  // the player does, behind the cover
}
