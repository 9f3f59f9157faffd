#pragma once
#include "engine/ui/Pointer.h"
#include "engine/ui/View.h"
#include "startup/definitions/ModelManage.h"

// A model on a window. It breathes, turns under the finger, and runs a little when it is tapped.
class FigureStage : public View, public PointerTarget {
 public:
  WIDGETS(Raw_Texture)
  void show(MODEL_TYPE type, const std::string& model);  // an empty name: nobody
  void onBuilt() override;
  void onFrame() override;
  void onDisabled() override { Raw_Texture.hide(); }  // another stage throws away what this one shows
  bool onBeginDrag(PointerEvent&) override { return true; }
  bool onDrag(PointerEvent& drag) override;
  bool onPointerClick(PointerEvent&) override;
  Vec2 ownSize() const override { return {400, 400}; }

 private:
  MODEL_TYPE type_{};
  std::string model_;
  float turn_ = 0;          // degrees
  double runsFrom_ = -100;  // in real time
};
