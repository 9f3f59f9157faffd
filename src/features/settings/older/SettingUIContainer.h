#pragma once
#include "features/settings/older/AutoSettingContainer.h"
#include "features/settings/older/QuickSettingUIContainer.h"

// All settings, on three pages.
class SettingUIContainer : public OlderSettings {
 public:
  static constexpr int operations = 5, volumes = 3, pages = 3;
  WIDGETS(OperationAndEnvironmentContainer, InfoContainer, Button_Type1_Operation, Text_Operation)
  Widgets Text_Tab{this, "Text_Tab", pages}, TabCheckmark{this, "TabCheckmark", pages};
  WIDGETS(Text_PlayerID, Text_CharName, Text_Version, CouponInput, Button_Type1_Resources)
  Child<class AutoSettingContainer> AutoSettingContainer{this, "AutoSettingContainer"};
  Widgets Image_Checkmark_Order{this, "Image_Checkmark_Order", operations},
      Image_Inactive{this, "Image_Inactive", operations};
  Widgets Text_Per_Environment{this, "Text_Per_Environment", volumes},
      Slider_Environment{this, "Slider_Environment", volumes}, Image_Inactive_Vol{this, "Image_Inactive_Vol", volumes},
      TabCheckmark_OnOff{this, "TabCheckmark_OnOff", volumes};
  CLICKS(Tab_AutoSetting, Tab_OperationAndEnvironment, Tab_Info, ClickResourcesLoad, ClickCoupon, ClickCafe, ComingSoon)
  CLICKS_EACH(operations + 1, ClickOperation)
  CLICKS_EACH(volumes, Environment_SoundOnOff)
  CLICKS_EACH(2, ClickLogout)

  void onBuilt() override;
  void fill() override { Tab_AutoSetting(); }
  void OnItemsChanged() override { AutoSettingContainer->SetPortionCnt(); }
  void Tab_AutoSetting();
  void Tab_OperationAndEnvironment();
  void Tab_Info();

  void SetOperation();
  void ClickOperation(int shift);  // 0: all together; then each of them
  void SetEnvironment();
  void Environment_SoundOnOff(int arr);
  void Environment_SliderUpdateOrEnd(int arr);

  void ClickResourcesLoad();  // opens pictures that windows would wait for
  void CouponStringCheck();   // codes may be pasted with their dashes
  void ClickCoupon();
  void ClickLogout(int bCharSelect);
  void ClickCafe();  // the players' forum
  void ComingSoon() { informOf("SYSTEM.ERROR.Ready"); }

 private:
  void showPage(int page);
};
