#pragma once
#include "engine/ui/Pointer.h"
#include "engine/ui/View.h"
#include "startup/definitions/ModelManage.h"
#include "world/look/FigureSheets.h"
#include "world/look/Pose.h"

// A model on a window. It moves when it comes and when it is tapped, and turns under the finger.
class FigureStage : public View, public PointerTarget {
 public:
  WIDGETS(Raw_Texture)
  void show(MODEL_TYPE type, const std::string& model);  // an empty name: nobody
  // As it is seen now, in degrees, or as it will come.
  float turned() const { return side_ < 0 ? turn_ : float(side_) * 360 / figureSides; }
  bool moves() const { return motion_.act != Act::Stand; }
  void onBuilt() override;
  void onFrame() override;
  void onDisabled() override { Raw_Texture.hide(); }  // another stage throws away what this one shows
  bool onBeginDrag(PointerEvent&) override { return true; }
  bool onDrag(PointerEvent& drag) override;
  bool onPointerClick(PointerEvent&) override;
  Vec2 ownSize() const override { return {400, 400}; }

 private:
  void idle();
  MODEL_TYPE type_{};
  std::string model_;
  float turn_ = 0;    // degrees
  int side_ = -1;     // that shows
  float middle_ = 0;  // from there to its feet, in the drawing's pixels
  struct {
    Act act = Act::Stand;
    double from = 0, length = 1;  // part of it, and seconds
  } motion_;
  double began_ = 0, tapped_ = -100;  // in real time; 0: it waits for its drawings
};
