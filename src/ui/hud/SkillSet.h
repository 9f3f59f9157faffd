#pragma once
#include "ui/hud/QuickSlots.h"

// The three skills of the player's chosen set. They stay at hand while the row of items is turned to other places.
class QuickSlotUIContainer_Skill : public HudPanel, public PointerTarget {
 public:
  static constexpr int places = 3;
  Children<QuickSlotBtn> SetSkill{this, "SetSkill", places};
  void OnItemsChanged() override;
  void onFrame() override;
  bool onBeginDrag(PointerEvent& event) override { return Taps::isSwipe(event); }
  bool onEndDrag(PointerEvent& event) override;

 private:
  int shown_ = 0;
};
