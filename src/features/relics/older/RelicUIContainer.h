#pragma once
#include "features/relics/RelicDetailCon.h"
#include "features/relics/RelicOblationCon.h"
#include "features/relics/older/RelicEffects.h"
#include "features/relics/older/RelicRestoreEffectCon.h"

class RelicTabButton : public ListItem {  // a group of relics
 public:
  WIDGETS(Text_Name)
  Ref<SceneObject> Badge;
  void onBuilt() override;
  void ClickListItem() override;
  Vec2 ownSize() const override { return {300, 72}; }
};
class RelicInnerTab : public RelicTabButton {  // one of them
 public:
  void ClickListItem() override;
};

// The relics by groups, with the parts of the chosen one.
class RelicRegistCon : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Rows<RelicTabButton> TabButtonList{this, "TabButtonList", {.size = {210, 700}}};
  Rows<RelicInnerTab> InnerTabButtonList{this, "InnerTabButtonList", {.size = {250, 700}}};
  Child<RelicDetailCon> Detail{this, "RelicContents", {770, 700}};
  Child<RelicCollectionCon> StatCon{this, "StatCon", {520, 700}};
  Child<RelicRestoreEffectCon> EffectCon{this, "EffectCon", {520, 700}};
  Child<RelicLockObject> LockObject{this, "LockObject"};  // both lie over the relic
  Child<RelicRestoreResult> RestoreResult{this, "RestoreResult"};

  void SelectTab(int group);
  void SelectInnerTab(int relic);
  void SetStat();  // what all have brought
  void SetSelectRelicParts(int part);
  void SetRestoreResult(int part, RelicResult result);  // on its slot
  void TabUpdate();
  void UpdateReleic();
  void onBuilt() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  std::vector<int> groups_, relics_;
  int relic_ = 0, part_ = 0, listening_ = 0;
  bool locked() const;  // the player's level is too low for it
};

class RelicRuleInfo : public UICon {
 public:
  Widget Text_Info{this, "Text_Info"};
  CLICKS_EACH(2, InfoTab)
  void fill() override { InfoTab(0); }
  void InfoTab(int tab);  // of the relics, of what restores them
};

// The older screen of the relics: looks at them, and offers tributes up.
class RelicUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum RelicMainTab { Regist, Oblation };
  Widgets Text_MainTab{this, "Text_MainTab", 2};
  WIDGETS(Text_RelicEnergy, Image_Badge_RelicRegistTab, Image_Badge_RelicOblationTab)
  Child<RelicEff> Stars{this, "Stars"};
  Child<RelicRegistCon> RegistCon{this, "RegistCon"};
  Child<RelicOblationCon> OblationCon{this, "OblationCon"};
  CLICKS_EACH(2, ClickMainTab)
  CLICKS(RuleInfoButtonClick)

  void ClickMainTab(int tab);
  void RuleInfoButtonClick();
  void fill() override;
  void onEnabled() override;
  void onDisabled() override;

 private:
  void draw();
  Tabs tabs_{Text_MainTab};
  int listening_ = 0;
};
