#pragma once
#include "ui/hud/HudPanel.h"
#include "ui/widgets/ExperienceBar.h"

// Who the player is and how he fares: face, level, experience, health, inner power, combat power.
class CharacterPanel : public HudPanel {
 public:
  WIDGETS(UI_SaveMode_TopUI_LeftCon, CharInfoBtn, Image_Charface, Text_Job, Text_Lv, Image_Hp, Text_Hp, Image_Shield,
          Image_Mp, Text_Mp, Text_CurrentPower, Text_UpDownValue, Text_InvenWeight, Image_InvenWeight, Text_Tendency)
  Child<SliderMoveEff_Stat> Exp{this, "Exp"};

  void OnMapEntered() override;
  void OnLevelChanged() override;
  void OnHealthChanged() override;
  void OnItemsChanged() override;
  void ActivePowerOn(int before, int now);  // counts up or down to it
  void moveTo(SceneObject& parent, float size, bool lent);
  static std::string myFace();  // its sprite; an atlas may have one of its own for women

 private:
  Routine count(int from, int to);
  RoutineHandle counting_;
  bool warned_ = false;  // of too little health, until he has recovered
};
