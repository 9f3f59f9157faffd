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

// For developers, on a button: lays the canvas out by the safe area itself.
class SafeArea : public Component {
 public:
  Vec2 basicVec{1920, 1080};  // what layouts are drawn for
  void OnClickScreenSizeTest();
};
