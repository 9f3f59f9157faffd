#pragma once
#include "engine/media/Skeleton2D.h"
#include "engine/ui/Control.h"

// The body of a model on the canvas. Where the content brings no picture of it, an ink drawing of its job stands there;
// it breathes, steps forward when it is chosen, and leaves when the game starts.
class HeroFigure : public Component {
 public:
  void dress(int job, bool woman);
  Skeleton2D& skeleton() const { return *skeleton_; }
  void onAttached() override;
  void onAnimate(float seconds) override;

 private:
  Ref<Skeleton2D> skeleton_;
  Ref<Control> body_;
  float breath_ = 0;
};
