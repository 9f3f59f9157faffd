#pragma once
#include "engine/ui/View.h"

// Lies over everything and takes all taps while an answer is outstanding.
class BusyOverlay : public View {
 public:
  WIDGETS(Image_LoadingSpriteAnim, Text_Lock)
  bool bLoading = false;
  bool SetText = true;

  void UIStartLoading();
  void SpriteAnimOn();
  void UIEndLoading();
  std::string layoutName() const override { return "UILoadingControler"; }
  void onAttached() override;
};
using UILoadingControler = BusyOverlay;
