#pragma once
#include "features/eightstones/EightStoneIcon.h"
#include "ui/Helpers.h"
#include "ui/badges/GrowthBadges.h"

// The stones of one colour by grade, with the chosen one in detail. While stones are combined the same list offers the
// player's spare copies.
class Control_EightStoneInfo_Combine : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t grades = 6;
  Widgets Image_Page{this, "Image_Page", 2}, Text_Page{this, "Text_Page", 2};
  Widgets Text_SubTab{this, "Text_SubTab", grades}, SubTabSelected{this, "SubTabSelected", grades},
      _obj_Badge_SubTab{this, "_obj_Badge_SubTab", grades};
  Rows<::ListItem_EightStone> ListItem_EightStone{this, "ListItem_EightStone", {.perLine = 4, .row = {118, 154}}};
  Widgets Effect_GradeBg{this, "Effect_GradeBg", 4}, Text_EightStoneEffs{this, "Text_EightStoneEffs", 8},
      Text_SetNum{this, "Text_SetNum", 8}, Text_EightStoneDetailEff{this, "Text_EightStoneDetailEff", 3};
  WIDGETS(_obj_Badge_Black_Badge, _obj_Badge_White_Badge, _Obj_NoneList, AllOption, InfoCon, Image_EightStoneBig,
          Text_EightStoneName, Text_EightStoneSetEff, EightStone_Sets, Text_SetHeading, Button_Equiment,
          Text_BtnEquiment, Panel_Lock, Text_Lock, Button_DequipAll)
  CLICKS_EACH(6, _ClickSubTab)
  CLICKS(OnClickBlack, OnClickWhite, ClickEightStone, OnClickClose, AutoEquiment, AutoRelease)

  void Open(bool combines);
  void _ClickSubTab(int tab);  // all, then grades 5 to 1
  void OnClickBlack();
  void OnClickWhite();
  void ClickListItem(int stone);  // again: wears it, or takes it off
  void ClickEightStone();
  void OnClickClose();
  void AutoEquiment();  // empties the page, then puts the best stone of the list into each place
  void AutoRelease();   // empties the page
  bool working() const { return Panel_Lock.shown(); }
  int chosen() const { return chosen_; }  // 0: none
  void draw();

  BadgeManager_New::NewPieces seen;  // new ones that the list has shown, by grade
  void onBuilt() override;
  void onDisabled() override;

 private:
  std::vector<int> stones() const;
  void fill(::ListItem_EightStone& row, int stone);
  void showChosen();
  void FindSetItem(int iSetIndex, int iType);
  void showMarks();
  void LockOn(const std::string& strNotice);
  void LockOff();
  std::vector<int> best() const;  // of the list, one for each place
  Routine emptyPage(bool refills);
  Routine oneByOne(std::vector<int> stones, bool wears);

  Tabs tabs_{Text_SubTab, SubTabSelected};
  std::vector<int> listed_;
  int chosen_ = 0;
  bool combines_ = false;
};
