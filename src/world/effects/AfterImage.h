#pragma once
#include "engine/base/State.h"
#include "world/look/ModelLook.h"

// What is gone from the ground stays to be seen for a moment, in one tint for all, and fades.
class AfterImage : public Visible {
 public:
  static State<Color> _Color32;
  static void StartAfterImage(std::string_view sprite, Vec3 Vec3Pos, float fRamainTime = 0.5f);
  ModelLook& look() const override { return *look_; }
  Seen seen() const override { return {.foot = object().position(), .tint = _Color32.withAlpha(alpha_)}; }
  bool isDrawn() const override { return look_; }

 private:
  ModelLook* look_ = nullptr;
  float alpha_ = 0;
};
