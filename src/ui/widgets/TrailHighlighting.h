#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/Control.h"

// A chain of small squares that runs around a place on the screen, so that the player looks there. Those of one group
// march in step.
class TrailHighlighting : public Component {
 public:
  int nMaxElement = 5;
  Vec2 elementSize{10, 10};
  Vec2 area;           // zero: its own object's
  float fSpeed = 160;  // units a second
  int nGroup = -1;     // -1: none
  Color color{1, 0.87f, 0.45f, 1};

  void OnHighLight() { show(); }
  void OffHighLight() { hide(); }
  void ChangeColor(Color color);
  void onEnabled() override;
  void onFrame() override;
  float travelled() const { return head; }

 private:
  Vec2 at(float way) const;  // from the upper left corner, clockwise
  std::vector<Ref<Control>> ElementArry;
  float head = 0;
};
