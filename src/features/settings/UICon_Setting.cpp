#include "features/settings/UICon_Setting.h"

#include "login/account/SaveSetting.h"

SCREEN(UICon_Setting, UICon_Setting, Full, UIMiddle, 0)

void UICon_Setting::fill() {
  Button_MainTab[4].hide();  // only code leads there
  ClickMainTab(0);
}

void UICon_Setting::ClickMainTab(int tab) {
  constexpr int environment = 2;  // is sent whenever he leaves it
  const bool leaves = tabs.picked() == environment;
  if (tab < 0 || tab > 4 || !tabs.pick(tab)) return;
  if (leaves) NetworkMain::SaveSetting();
  SettingCon_Control->object().setActive(tab == 0);
  SettingCon_Alarm->object().setActive(tab == 1);
  SettingCon_Environment->object().setActive(tab == 2);
  SettingCon_Account->object().setActive(tab == 3);
  SettingCon_Test->object().setActive(tab == 4);
  if (tab == 0) SettingCon_Control->Open();
  if (tab == 1) SettingCon_Alarm->Open();
  if (tab == 3) SettingCon_Account->Open();
}

void UICon_Setting::Close() {
  if (activeSelf()) {
    NetworkMain::SaveSetting();
    ClickMainTab(0);  // he leaves the page, too; opening it anew leaves none
  }
  UICon::Close();
}
