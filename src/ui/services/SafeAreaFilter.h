#pragma once
#include "engine/ui/Canvas.h"

// Keeps a panel clear of notches and rounded corners.
class SafeAreaFilter : public Component {
 public:
  void ApplySafeArea();
  void onAttached() override { ApplySafeArea(); }
  void onFrame() override;

 private:
  Vec2 fittedSize_;
  int fittedLeft_ = 0, fittedRight_ = 0;
};
