#pragma once
#include "engine/ui/Pointer.h"
#include "ui/hud/HudPanel.h"

class Clickable;

// The stick under the left thumb. It begins wherever in its field the finger comes down.
class JoystickPanel : public HudPanel, public PointerTarget {
 public:
  WIDGETS(Ring, Knob)
  void onBuilt() override;
  void onDestroyed() override;
  void onDisabled() override { letGo(); }
  void OnMapEntered() override { letGo(); }
  // Who has just drunk or mounted runs on as soon as the answer is there.
  void onFrame() override { Pointer::takeOver(object()); }
  bool onPointerDown(PointerEvent& event) override;
  bool onBeginDrag(PointerEvent& event) override;
  bool onDrag(PointerEvent& event) override;
  bool onPointerUp(PointerEvent&) override;

 private:
  void begin(Vec2 finger);
  void follow(Vec2 finger);
  void letGo();
  std::optional<int> finger_;
  Vec2 middle_;  // pixels
};

// Whom the player has chosen, and how much health is left.
class TargetPanel : public HudPanel {
 public:
  WIDGETS(Target, Text_TargetName, Image_TargetHp, Text_TargetHp)
  CLICKS(ClickNextTarget)
  void onFrame() override;
  void ClickNextTarget();

 private:
  Ref<Clickable> shown_;
  int health_ = -1;
};
