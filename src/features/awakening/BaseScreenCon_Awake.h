#pragma once
#include "features/awakening/Awakening.h"
#include "ui/hud/HudPanel.h"

// On the main screen: takes the awakened looks of a weapon class, or gives them back.
class BaseScreenCon_Awake : public HudPanel {
 public:
  static constexpr size_t buttons = awakening::classes + 1;  // the first one ends it
  Widgets _Image_Cool{this, "_Image_Cool", buttons}, _Text_RemainTime{this, "_Text_RemainTime", buttons},
      _Go_ActiveEff{this, "_Go_ActiveEff", buttons};
  CLICKS(OnClick)

  void ClickIcon();  // opens and closes
  void Open();
  void Close();
  void OnClick(int weaponClass);
  void OnAwakeSuccess(int weaponClass);  // 0: it is over
  void OnWorldEntered() override;
  void OnMapEntered() override { hide(); }
  void onFrame() override;
  void onEnabled() override { showSets(false); }
  void onDisabled() override { showSets(true); }

 private:
  void showSets(bool shown) const;  // of equipment and skills, which lie there otherwise
  void SetUI_RemainTime();
  void SetUI_RemainCoolTime();
  double openSoundAt_ = -100, timesAt_ = 0;
};

// Its button, there for whoever can awaken.
class AwakeButton : public HudPanel {
 public:
  WIDGETS(Button_QuickAwake, Sets)
  CLICKS(Click_AwakeInfo)
  void Click_AwakeInfo();
  void OnMapEntered() override;
};

namespace BaseScreenUI {
void showAwakeButton();
}
