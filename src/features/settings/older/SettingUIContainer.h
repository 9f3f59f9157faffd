#pragma once
#include "features/settings/SettingCon_Account.h"
#include "features/settings/SettingCon_Others.h"
#include "features/settings/older/OlderOptions.h"

// Their changes hold at once; the server gets them when they close.
class OlderSettings : public UICon {
 public:
  static constexpr bool coversAll = true;
  void Close() override;
};

// The few settings that matter while the character hunts by himself.
class QuickSettingUIContainer : public OlderSettings {
 public:
  static constexpr int slots = 20;
  WIDGETS(Text_ClientVersion)
  Widget Text_OnOff_QuickSlotInit{this, "Text_QuickSlotInit"};
  Widgets Text_Release{this, "Text_Release", slots};
  Child<class AutoSettingContainer> AutoSettingContainer{this, "AutoSettingContainer"};
  CLICKS(ClickQuickSlotInit, ClickSaveMode, ComingSoon)
  CLICKS_EACH(slots, ClickRelease)
  void fill() override;
  void OnItemsChanged() override { AutoSettingContainer->SetPortionCnt(); }
  void OnSkillsChanged(bool) override { SetQuickSlotInitbState(bQuickSlotRelease); }
  void ClickQuickSlotInit() { SetQuickSlotInitbState(!bQuickSlotRelease); }
  void SetQuickSlotInitbState(bool bState);  // shows the items of the quick slots, to be taken out with a tap
  void ClickRelease(int slot);
  void ClickSaveMode();
  void ComingSoon();

 private:
  bool bQuickSlotRelease = false;
};

// A page of the newer screen, over all the room that this one has.
template <class Page>
struct Whole : Page {
  static constexpr bool fillsItsPlace = true;
  std::string layoutName() const override { return readableTypeName(typeid(Page)); }
};

class OlderAccount : public Whole<::SettingCon_Account> {
  void refuse(const std::string& why) override;
};

class SettingUIContainer : public OlderSettings {
 public:
  static constexpr int operations = 5;
  WIDGETS(Text_PlayerID, Button_Cafe)
  Widgets Text_Tab{this, "Text_Tab", 4};
  Widgets Button_Operation{this, "Button_Operation", operations + 1};  // the first: all together
  Child<class AutoSettingContainer> AutoSettingContainer{this, "AutoSettingContainer"};
  Child<Whole<class SettingCon_Environment>> SettingCon_Environment{this, "SettingCon_Environment"};
  Child<OlderAccount> SettingCon_Account{this, "SettingCon_Account"};
  CLICKS(ClickCafe)
  CLICKS_EACH(4, ClickTab)
  CLICKS_EACH(operations + 1, ClickOperation)

  void onBuilt() override;
  void fill() override;
  void OnItemsChanged() override { AutoSettingContainer->SetPortionCnt(); }
  void ClickTab(int tab);
  void ClickOperation(int shift);  // 0: all together; then each of them
  void SetOperation();
  void ClickCafe();  // the players' forum

 private:
  Tabs tabs_{Text_Tab};
};
