#pragma once
#include "engine/ui/View.h"
#include "features/settings/older/OlderOptions.h"

// One option, with a button for each of its values. Those of the potions also tell from when on he drinks them.
class ListItem_Setting : public View {
 public:
  WIDGETS(Text_Name, Threshold, Slider, Text_Per, Image_InActive)
  Widgets Button_Type1_Option{this, "Button_Type1_Option", 4};
  CLICKS(SliderUpdate)
  CLICKS_EACH(4, ClickOption)

  void use(const OlderOption& its);
  void SetOption();
  void SetSliderPer(uint32_t per);
  void ClickOption(int value);
  void SliderUpdate();
  void onEnabled() override;
  void onFrame() override;

 private:
  uint32_t percent() const { return its_->percent ? uint32_t(*its_->percent) : 0; }
  const OlderOption* its_ = nullptr;
  int option = -1;  // these two show
  uint32_t uPer = 0;
};

// How the player is told that somebody hits him.
class ListItem_Setting_HitAlarm : public View {
 public:
  WIDGETS(Button_Type1_Hit_Sound, Text_Hit_Sound, Button_Type1_Hit_Vibration, Text_Hit_Vibration, Slider_Term,
          Text_Term)
  CLICKS(Click_Hit_Sound, Click_Hit_Vibration, HitAlarm_SliderUpdateOrEnd)

  void SetOption_Sound();
  void SetOption_Vibration();
  void SetHitAlarmSlider();
  void Click_Hit_Sound();
  void Click_Hit_Vibration();
  void HitAlarm_SliderUpdateOrEnd();
  void onEnabled() override;
};
