#pragma once
#include "features/settings/OptionRows.h"

// Of what the player wants to be told, in the game and by the device.
class SettingCon_Alarm : public SettingPanel {
 public:
  SettingCon_Alarm();
  Widgets Text_SubTab{this, "Text_SubTab", 2}, SubTabSelected{this, "SubTabSelected", 2}, SubCon{this, "SubCon", 2};
  CLICKS_EACH(2, ClickSubTab)
  void Open() { ClickSubTab(0); }
  void ClickSubTab(int tab) { tabs.pick(tab); }

 private:
  Tabs tabs{Text_SubTab, SubTabSelected, {&SubCon[0], &SubCon[1]}};
};

// Picture and sound.
class SettingCon_Environment : public SettingPanel {
 public:
  SettingCon_Environment();
};
