#pragma once
#include "engine/services/Device.h"
#include "engine/ui/Canvas.h"

// Keeps a panel clear of notches and rounded corners.
class SafeAreaFilter : public Component {
 public:
  void ApplySafeArea();
  void onAttached() override { ApplySafeArea(); }
  void onFrame() override;

 private:
  Vec2 fittedSize_;
  Device::Insets fittedInsets_;
};
