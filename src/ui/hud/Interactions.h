#pragma once
#include "ui/hud/HudPanel.h"

class Clickable;

class Interact_Button : public View {
 public:
  WIDGETS(_Image, _Bottom_Text)
  // Too few: it hides. It has moved when they have become more or fewer.
  void offer(const std::vector<Clickable*>& near, size_t place, bool hasMoved);
  void Interact();  // talks to him, or picks it up
  void onBuilt() override;

 private:
  Ref<Clickable> with_;
};

// Close to the thumb: the traders that the player stands by, and what lies there for him. Not while he fights.
class Interact_Button_ManageMent : public HudPanel {
 public:
  Children<::Interact_Button> Interact_Button{this, "Interact_Button", 3};
  void onBuilt() override;
  void onFrame() override;

 private:
  Vec2 place_;  // as the layout says
  double next_ = 0, picksUp_ = 0;
  size_t offered_ = 0;
};
