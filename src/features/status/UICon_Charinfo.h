#pragma once
#include "features/inventory/UICon_EquipMent.h"
#include "features/status/UICon_StatInfo.h"
#include "ui/Helpers.h"

// A base stat, and the points that the player places on it.
class ListItem_Stat : public View {
 public:
  WIDGETS(_StatText, _StatValueText, _MinusButtonImage, _PlusButtonImage, _MaxButtonImage)
  CLICKS(ClickMinusButton, ClickPlusButton, ClickMaxButton)
  int _CharacterStat = 0;
  void SetStat(int stat, int origin, int placed);
  void SetButtonActive(bool minus, bool plus);
  void ClickMinusButton();
  void ClickPlusButton();
  void ClickMaxButton();
  Vec2 ownSize() const override { return {736, 90}; }
};

// Who the player's character is, and how strong.
class UICon_Charinfo : public UICon {
 public:
  WIDGETS(Text_Hp, Text_Mp, Image_Hp, Image_Shield, Image_Mp, Text_BonusStat, _Image_StatCancel, _Image_StatApply)
  WIDGETS(Text_Stat, Text_StatExp, Image_ExpGauge)  // his level, and how far it is to the next
  Widgets Texts_Profile{this, "Texts_Profile", 6};
  Widgets Text_DetailStatTab{this, "Text_DetailStatTab", 3}, Img_MainTabSelected{this, "Img_MainTabSelected", 3};
  Child<UICon_EquipMent> _Rect_EquipMent{this, "_Rect_EquipMent"};
  Child<UICon_StatInfo> StatCon{this, "StatCon"};
  Children<ListItem_Stat> _StatList{this, "_StatList", 6};
  CLICKS(ClickResetButton, ClickApplyButton)
  CLICKS_EACH(3, Set_StatCon)

  void OpenBy(uint64_t, int, bool) override;  // again: closes it
  void fill() override;
  void OnItemsChanged() override;
  void UpdateInfo(bool bUpStat);  // bUpStat: the placed points are in the balance now
  void SetCharInfoHp_Mp();

  void Set_StatCon(int tab);
  void StatMinus(int stat) { place(stat, -1); }
  void StatPlus(int stat) { place(stat, 1); }
  void StatMax(int stat);
  void ClickResetButton();
  void ClickApplyButton();
  void onFrame() override { SetCharInfoHp_Mp(); }

 private:
  int used() const;  // points that are placed
  void place(int stat, int points);
  void showStats();
  void showProfile();
  UICon_StatInfo::Stats _AddStats{};
  Tabs details_{Text_DetailStatTab, Img_MainTabSelected};
};
