#pragma once
#include "features/companions/CompanionBook.h"
#include "features/companions/CompanionInfo.h"
#include "features/companions/Control_AppearanceCon.h"
#include "features/companions/Synthesis.h"
#include "features/draws/redraws/RedrawPanel.h"
#include "ui/Helpers.h"

// The player's beasts, or his transformations: calls them and combines their copies.
class UICon_Companions : public UICon {
 public:
  enum Tab { Info, Synthesis, Redraws, Collection, tabCount };
  explicit UICon_Companions(GachaType type) : kind(companionKind(type)) {}
  const CompanionKind& kind;

  Widgets Text_MainTab{this, "Text_MainTab", tabCount}, image_SelectedMainTab{this, "image_SelectedMainTab", tabCount};
  WIDGETS(Text_Power, Text_BujeokCnt, Check_Hide, _obj_Badge_Combine, _obj_Badge_Redraw)
  Child<CompanionInfo> InfoCombine{this, "CompanionInfo"};
  Child<Control_AppearanceCon> Appearance{this, "Control_AppearanceCon"};
  Child<CompanionBook> Book{this, "CompanionBook"};
  Child<RedrawPanel> RedrawCon{this, "RedrawCon"};
  CLICKS_EACH(4, ClickMainTab)
  CLICKS(ClickSuhoSettingCheck)
  virtual SynthesisPanel& synthesis() = 0;

  void fill() override;
  void Close() override;
  void ClickMainTab(int tab);
  void ClickSuhoSettingCheck();  // hides it on the map, or shows it again
  void OnBadges() override;
  void OnItemsChanged() override;
  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  void showPower();
  void showSetting();
  Tabs tabs_{Text_MainTab, image_SelectedMainTab};
  int companions_ = 0, power_ = 0, settings_ = 0;
};

class UICon_Suho : public UICon_Companions {
 public:
  UICon_Suho() : UICon_Companions(GachaType::SUHO) {}
  Child<SuhoSynthesisCon> SynthesisCon{this, "SynthesisCon"};
  SynthesisPanel& synthesis() override { return *SynthesisCon; }
};
class UICon_Transform : public UICon_Companions {
 public:
  UICon_Transform() : UICon_Companions(GachaType::TRANSFORM) {}
  Child<TransformSynthesisCon> SynthesisCon{this, "SynthesisCon"};
  SynthesisPanel& synthesis() override { return *SynthesisCon; }
};
