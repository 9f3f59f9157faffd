#pragma once
#include "features/settings/SettingCon_Account.h"
#include "features/settings/SettingCon_Control.h"
#include "features/settings/SettingCon_Others.h"

// The player's settings. All hold at once; the server gets them when he closes them.
class UICon_Setting : public UICon {
 public:
  Widgets Button_MainTab{this, "Button_MainTab", 5}, Text_MainTab{this, "Text_MainTab", 5},
      Img_MainTabSelected{this, "Img_MainTabSelected", 5};
  Child<::SettingCon_Control> SettingCon_Control{this, "SettingCon_Control"};
  Child<::SettingCon_Alarm> SettingCon_Alarm{this, "SettingCon_Alarm"};
  Child<::SettingCon_Environment> SettingCon_Environment{this, "SettingCon_Environment"};
  Child<::SettingCon_Account> SettingCon_Account{this, "SettingCon_Account"};
  Child<::SettingCon_Test> SettingCon_Test{this, "SettingCon_Test"};
  CLICKS_EACH(5, ClickMainTab)

  void fill() override;
  void ClickMainTab(int tab);
  void Close() override;

 private:
  Tabs tabs{Text_MainTab, Img_MainTabSelected};
};
