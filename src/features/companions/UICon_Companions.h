#pragma once
#include "features/companions/CompanionBook.h"
#include "features/companions/CompanionInfo.h"
#include "features/companions/Control_SuhoGrow_Restart.h"
#include "features/companions/Control_Transform_Engrave.h"
#include "features/companions/Control_AppearanceCon.h"
#include "features/companions/Synthesis.h"
#include "features/draws/redraws/RedrawPanel.h"
#include "ui/Helpers.h"

// The player's beasts, or his transformations: calls them and combines their copies.
class UICon_Companions : public UICon {
 public:
  enum Tab { Info, Synthesis, Redraws, Collection, Scraps, tabCount };  // beasts alone can be given up
  explicit UICon_Companions(GachaType type) : kind(companionKind(type)) {}
  const CompanionKind& kind;

  const int tabs = kind.type == GachaType::SUHO ? tabCount : Scraps;
  Widgets Text_MainTab{this, "Text_MainTab", tabs}, image_SelectedMainTab{this, "image_SelectedMainTab", tabs};
  WIDGETS(Text_Power, Text_BujeokCnt, Check_Hide, _obj_Badge_Combine, _obj_Badge_Redraw)
  Child<CompanionInfo> InfoCombine{this, "CompanionInfo"};
  Child<Control_AppearanceCon> Appearance{this, "Control_AppearanceCon"};
  Child<CompanionBook> Book{this, "CompanionBook"};
  Child<RedrawPanel> RedrawCon{this, "RedrawCon"};
  CLICKS_EACH(5, ClickMainTab)
  CLICKS(ClickSuhoSettingCheck)
  virtual SynthesisPanel& synthesis() = 0;
  virtual Control_SuhoGrow_Restart* scraps() { return nullptr; }
  virtual int charm() const { return kind.charm; }  // whose count shows

  void fill() override;
  void Close() override;
  void ClickMainTab(int tab);
  void ClickSuhoSettingCheck();  // hides it on the map, or shows it again
  void OnBadges() override;
  void OnItemsChanged() override;
  void onBuilt() override;

 private:
  void showSetting();
  Tabs tabs_{Text_MainTab, image_SelectedMainTab};
};

class UICon_Suho : public UICon_Companions {
 public:
  UICon_Suho() : UICon_Companions(GachaType::SUHO) {}
  Child<SuhoSynthesisCon> SynthesisCon{this, "SynthesisCon"};
  Child<Control_SuhoGrow_Restart> ScrapCon{this, "Control_SuhoGrow_Restart"};
  SynthesisPanel& synthesis() override { return *SynthesisCon; }
  Control_SuhoGrow_Restart* scraps() override { return ScrapCon.get(); }
};
class UICon_Transform : public UICon_Companions {
 public:
  UICon_Transform() : UICon_Companions(GachaType::TRANSFORM) {}
  Child<TransformSynthesisCon> SynthesisCon{this, "SynthesisCon"};
  Child<Control_Transform_Engrave> Engrave{this, "Control_Transform_Engrave"};
  SynthesisPanel& synthesis() override { return *SynthesisCon; }
  void fill() override;
  void OnItemsChanged() override;
};
