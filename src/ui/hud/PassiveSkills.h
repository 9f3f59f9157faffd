#pragma once
#include "engine/ui/Pointer.h"
#include "engine/ui/Taps.h"
#include "ui/hud/HudPanel.h"

// What the player's passive skills give him, a page for each of his three sets. A sideways swipe asks for the next set;
// the panel is there as soon as one of them holds a skill.
class QuickSlotUIContainer_PassiveSkill : public HudPanel, public PointerTarget {
 public:
  static constexpr int sets = 3;
  WIDGETS(Text_PassiveSkillOption)
  Widgets PassiveDot{this, "PassiveDot", sets};
  void onBuilt() override;
  void OnItemsChanged() override;
  bool onBeginDrag(PointerEvent& event) override { return Taps::isSwipe(event); }
  bool onEndDrag(PointerEvent& event) override;

 private:
  int shown_ = 0;
};
