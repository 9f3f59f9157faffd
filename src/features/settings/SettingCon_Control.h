#pragma once
#include "features/settings/OptionRows.h"

// One kind of opponent, at its place in the order in which automatic battle chooses.
class ListItem_Setting_Targeting : public View {
 public:
  WIDGETS(Text_Order, Text_Kind, Button_Off, Button_On, Button_Up, Button_Down)
  CLICKS_EACH(2, ClickOnOff, ClickUpDown)
  void ClickOnOff(int on);
  void ClickUpDown(int up);
  void show(int place, int kind);
  Vec2 ownSize() const override { return {1600, 104}; }

 private:
  int place_ = 0, kind_ = 0;
};

// How the character is steered, and what he does by himself.
class SettingCon_Control : public SettingPanel {
 public:
  SettingCon_Control();
  Widgets Text_SubTab{this, "Text_SubTab", 5}, SubTab{this, "SubTab", 5}, SubTabSelected{this, "SubTabSelected", 5},
      SubCon{this, "SubCon", 5};
  Widgets Button_MiniMapRange{this, "Button_MiniMapRange", 4},
      Button_HitAlarm_Reapeat{this, "Button_HitAlarm_Reapeat", 2},
      Text_HitAlarm_Reapeat{this, "Text_HitAlarm_Reapeat", 2};
  Widgets Button_KeyGuideEnable{this, "Button_KeyGuideEnable", 2};
  WIDGETS(Slider_HitAlarm_Reapeat_Time, Text_HitAlarm_Reapeat_Time_Value)
  Children<ListItem_Setting_Targeting> Targets{this, "ListItem_Setting_Targeting", 6};
  CLICKS_EACH(5, ClickSubTab)
  CLICKS_EACH(4, ClickMiniMapRange)
  CLICKS_EACH(2, OnClickKeyGuideEnable)
  CLICKS(ClickSaveMode, Click_HitAlarm_Vibration, Click_HitAlarm_Sound, OnClickOpenKeySettingUI)

  void onBuilt() override;
  void show() override;
  void Open() { ClickSubTab(0); }
  void ClickSubTab(int tab) { tabs.pick(tab); }
  void ClickMiniMapRange(int setting);
  void ClickSaveMode();
  void Click_HitAlarm_Vibration();
  void Click_HitAlarm_Sound();
  void OnClickKeyGuideEnable(int button);
  void OnClickOpenKeySettingUI();
  void move(int place, int by);  // a kind of opponent, among the six

 private:
  void nameRanges();
  Tabs tabs{Text_SubTab, SubTabSelected, {&SubCon[0], &SubCon[1], &SubCon[2], &SubCon[3], &SubCon[4]}};
};
