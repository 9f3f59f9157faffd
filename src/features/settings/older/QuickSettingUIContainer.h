#pragma once
#include "features/settings/older/OlderOptions.h"
#include "ui/framework/UICon.h"
#include "ui/hud/QuickSlots.h"

// Their changes hold at once; the server gets them when they close.
class OlderSettings : public UICon {
 public:
  static constexpr bool coversAll = true;
  void Close() override;

 protected:
  static void informOf(const char* why);  // a text's key
};

// The few settings that matter while the character hunts by himself.
class QuickSettingUIContainer : public OlderSettings {
 public:
  static constexpr int options = 15;
  WIDGETS(Image_Portion_HP, Text_PortionCnt_Hp, Slider_HP, Text_Per_Hp, Image_Portion_MP, Text_PortionCnt_Mp, Slider_MP,
          Text_Per_Mp, QuickSlotUIParent_Setting, Button_QuickSlotInit, Text_OnOff_QuickSlotInit, Text_ClientVersion)
  Widgets Text_Option{this, "Text_Option", options}, Button_OnOff{this, "Button_OnOff", options},
      Text_OnOff{this, "Text_OnOff", options}, Image_InActive{this, "Image_InActive", 2};
  Child<QuickSlotRow_All> QuickSlots{this, "QuickSlots"};
  Widgets Image_Release{this, "Image_Release", QuickSlotRow::columns};
  CLICKS(SliderHpUpdate, SliderMpUpdate, ClickOnOff, ClickOnOff2, ClickQuickSlotInit, ClickSaveMode, ComingSoon)
  CLICKS_EACH(QuickSlotRow::columns, ClickRelease)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void onFrame() override;
  void OnItemsChanged() override;
  void SetPortionCnt();
  void SetOnOff(int onoff, int arr);
  void SliderHpUpdate();
  void SliderMpUpdate();
  void SliderHpEnd();  // these two when the finger leaves it
  void SliderMpEnd();
  void ClickOnOff(QuickSetting_Option option);
  void ClickOnOff2(QuickSetting_Option2 option);
  void ClickQuickSlotInit() { SetQuickSlotInitbState(!bQuickSlotRelease); }
  void SetQuickSlotInitbState(bool bState);  // shows the quick slots: a tap takes out what lies there
  void ClickRelease(int column);
  void ClickSaveMode() { Close(); }
  void ComingSoon() { informOf("SYSTEM.ERROR.Wait.2"); }

 private:
  std::array<int, options> shown_{};
  bool bQuickSlotRelease = false;
};
