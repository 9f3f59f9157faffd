#pragma once
#include "features/relics/RelicOblationCon.h"
#include "features/relics/older/RelicRegistCon.h"
#include "ui/framework/BackKey.h"

// What the relics are, and what restores them.
class RelicRuleInfo : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Widgets Text_RuleTab{this, "Text_RuleTab", 2}, InfoCon_Tab{this, "InfoCon_Tab", 2};
  WIDGETS(InfoText)
  CLICKS_EACH(2, InfoTab)
  BACK_KEY(hide())
  void InfoTab(int tab);
  void onEnabled() override { InfoTab(0); }

 private:
  Tabs tabs_{Text_RuleTab, InfoCon_Tab};
};

// The older screen of the relics: the player looks at them, and offers tributes up.
class RelicUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum RelicMainTab { Regist, Oblation, mainTabs };
  Widgets Text_MainTab{this, "Text_MainTab", mainTabs}, Checkmark_Main{this, "Checkmark_Main", mainTabs};
  WIDGETS(RelicEnergyText, Image_Badge_RelicRegistTab, Image_Badge_RelicOblationTab)
  Child<RelicEff> Stars{this, "RelicEff"};
  Child<RelicRegistCon> RegistCon{this, "RegistCon"};
  Child<RelicOblationCon> OblationCon{this, "OblationCon"};
  Child<RelicRuleInfo> RelicRuleInfoObject{this, "RelicRuleInfoObject"};
  CLICKS_EACH(mainTabs, ClickMainTab)
  CLICKS(RuleInfoButtonClick)
  BACK_KEY(leave())

  void ClickMainTab(int tab);
  void RuleInfoButtonClick() { RelicRuleInfoObject->show(); }
  void fill() override;
  void OnItemsChanged() override;
  void onBuilt() override;
  void onEnabled() override;

 private:
  void draw();
  void leave();  // by himself: tributes that he has been shown are no longer new
  Tabs tabs_{Text_MainTab, Checkmark_Main};
  std::vector<int> seenTributes_;  // new ones that the player has been shown
};
