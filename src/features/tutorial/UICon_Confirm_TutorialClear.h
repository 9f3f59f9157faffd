#pragma once
#include "engine/ui/View.h"

// Tells the newcomer that he needs no guide any more; each device once.
class UICon_Confirm_TutorialClear : public View {
 public:
  WIDGETS(TutorialEffect, Text_Content, Button_Click)
  CLICKS(ClickDisable)
  void ClickDisable();
  void onEnabled() override;
  void onDisabled() override { cancelCalls("InteractableChange"); }
  Vec2 ownSize() const override { return {}; }
};
