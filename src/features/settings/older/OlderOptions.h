#pragma once
#include "features/settings/OptionRows.h"

// An option as the older screens show it. It is a field of today's settings.
struct OlderOption {
  const char* name;
  SettingField field;
  int page;                                     // of AutoSettingContainer
  std::vector<const char*> values = onOrOff();  // their text keys

  static std::vector<const char*> onOrOff() { return {"SYSTEM.BASIC.OFF", "SYSTEM.BASIC.ON"}; }
};
enum class QuickSetting {
  HP,
  MP,
  BUFF,
  SAVINGMODE,
  MANNERMODE,
  ITEMGAIN,
  USEPAD,
  PKMODE,
  QUESTNPCFIRSTTARGET,
  SAVINGMODECANCEL_BYPK,
  EQUIPITEMAUTOGET,
  CONSUMITEMAUTOGET,
  ETCITEMAUTOGET,
  BUFF_USE_TARGET,
  RECOVERYAUTOGET,
  BROADCAST,
  NORMAL_ATTACK,
  RELIC,
  Count
};

class ListItem_Setting : public View {
 public:
  WIDGETS(Text_Name)
  Widgets Button_Option{this, "Button_Option", 4};
  CLICKS_EACH(4, ClickOption)
  QuickSetting option = QuickSetting::HP;

  void SetOption();
  void ClickOption(int value);
  void ClickOnOff();  // the next value
  int value() const;
  Vec2 ownSize() const override { return {760, 90}; }
};

// How the player is told that somebody hits him.
class ListItem_Setting_HitAlarm : public View {
 public:
  WIDGETS(Text_Hit_Sound, Text_Hit_Vibration, Slider_Term, Text_Term)
  CLICKS(Click_Hit_Sound, Click_Hit_Vibration)
  void onBuilt() override;
  void show();
  void Click_Hit_Sound();
  void Click_Hit_Vibration();
  Vec2 ownSize() const override { return {760, 200}; }
};

// What the character does by himself, and from when on he drinks his potions.
class AutoSettingContainer : public SettingPanel {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr int pages = 3;  // potions and skills; what he picks up; all else
  AutoSettingContainer();
  WIDGETS(Text_PortionCnt_Hp, Text_PortionCnt_Mp)
  Widgets Text_InnerTab{this, "Text_InnerTab", pages};
  Children<class ListItem_Setting> ListItem_Setting{this, "ListItem_Setting", int(QuickSetting::Count), {1130, 64}};
  Child<class ListItem_Setting_HitAlarm> ListItem_Setting_HitAlarm{this, "ListItem_Setting_HitAlarm"};
  CLICKS_EACH(pages, ClickInnerTab)

  void onBuilt() override;
  void show() override;
  void Open() { ClickInnerTab(0); }
  void ClickInnerTab(int tab);
  void SetPortionCnt();

 private:
  Tabs tabs_{Text_InnerTab};
};
