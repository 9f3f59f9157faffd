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

// Picture and sound; on a desktop its window too.
class SettingCon_Environment : public SettingPanel {
 public:
  SettingCon_Environment();
  Widgets Button_ScreenMode{this, "Button_ScreenMode", 3}, Button_Vsync{this, "Button_Vsync", 2},
      Button_FPS{this, "Button_FPS", 2};
  WIDGETS(OnlyPCOptions0, Res_Dropdown, BlockedDropDown, Text_BlockedDropDown)
  CLICKS(OnResDropdownChanged)
  CLICKS_EACH(3, SetScreenMode)
  CLICKS_EACH(2, OnVsyncButtonClicked)
  void onBuilt() override;
  void show() override;
  void SetScreenMode(int button);
  void OnVsyncButtonClicked(int button);
  void OnResDropdownChanged();
};

// Parts of the picture that developers leave out, to see what they cost. It lasts as long as the program runs.
class SettingCon_Test : public View {
 public:
  SettingCon_Test();
  void onEnabled() override { show(); }
  void show();
  Vec2 ownSize() const override { return {}; }

 private:
  std::deque<Widgets> buttons_;
};
