#pragma once
#include "features/draws/redraws/RedrawPanel.h"
#include "features/zodiac/ZodiacEffectCon.h"
#include "features/zodiac/ZodiacSettingCon.h"
#include "features/zodiac/ZodiacStones.h"
#include "features/zodiac/ZodiacSynthesisCon.h"
#include "ui/badges/GrowthBadges.h"
#include "ui/framework/BackKey.h"

class ListItem_ZodiacStone : public ListItem {
 public:
  Child<ZodiacStoneIcon> Icon{this, "ZodiacStoneIcon"};
  WIDGETS(Img_None, Filter, Text_StoneCount, _obj_Badge_Parent_ListItem_ZodiacStone)
  Vec2 ownSize() const override { return {144, 144}; }
};

// The player's zodiac stones: he sets one for each sign, combines copies, and draws rare ones anew.
class UICon_ZodiacStone : public UICon {
 public:
  enum Enum_Zodiac { Change, Synthesis, Confirm, tabCount };
  static constexpr size_t grades = 8;  // the last one has no stones
  Widgets Text_MainTab{this, "Text_MainTab", tabCount}, Obj_MainTabSelected{this, "Obj_MainTabSelected", tabCount};
  Widgets SubTab{this, "SubTab", grades}, Text_SubTab{this, "Text_SubTab", grades},
      Obj_SubTabSelected{this, "Obj_SubTabSelected", grades};
  Rows<ListItem_ZodiacStone> infinitScroll{this, "infinitScroll", {.perLine = 3, .row = {144, 144}}};
  WIDGETS(SubTabCon, InvenCon, EffectCon, Eff_Active, Obj_NoneList, _Text_Power, _obj_BadgeParent_MainTab_Info,
          _obj_BadgeParent_MainTab_Redraw)
  Child<ZodiacEffectCon> InfoCon{this, "InfoCon"};
  Child<ZodiacSettingCon> SettingCon{this, "SettingCon"};
  Child<ZodiacSynthesisCon> SynthesisCon{this, "SynthesisCon"};
  Child<RedrawPanel> RedrawCon{this, "RedrawCon"};
  CLICKS_EACH(3, ClickMainTab)
  CLICKS_EACH(7, ClickSubTab)
  CLICKS(DequipAll, Click_ChangeGahoButton, CloseGaho)
  BACK_KEY(ClickClose())

  void fill() override;
  void Close() override;  // death and another map don't wait
  void ClickClose();
  void ClickMainTab(int tab);
  void ClickSubTab(int tab);              // all, then grades 6 to 1
  void ClickIcon(ZodiacStoneIcon& icon);  // a second tap sets the stone, or takes it out
  void DequipAll();
  void Click_ChangeGahoButton();
  void CloseGaho();
  void draw();                                                // with what the player has now
  void showSet(const std::vector<int>& fresh, bool blessed);  // places with another stone than before
  void OnBadges() override;
  void onBuilt() override;

 private:
  bool combines() const { return tabs_.picked() == Synthesis; }
  std::vector<int> stones() const;
  void fill(ListItem_ZodiacStone& row, int stone);
  void choose(int stone, bool inPlace);  // 0: none, and what all give together shows
  void showTab(int tab);
  Tabs tabs_{Text_MainTab, Obj_MainTabSelected}, grades_{Text_SubTab, Obj_SubTabSelected};
  std::vector<int> listed_;
  int chosen_ = 0;
  bool chosenInPlace_ = false;  // where it was tapped
  int tappedInto_ = -1;         // the place that a second tap fills: it shines
  BadgeManager_New::NewPieces seen_;
};
