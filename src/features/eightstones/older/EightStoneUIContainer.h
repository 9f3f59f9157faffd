#pragma once
#include "features/eightstones/older/EightStoneCombineCon.h"
#include "features/eightstones/older/EightStoneConfirmation.h"
#include "features/eightstones/older/EightStoneRegistCon.h"
#include "ui/framework/BackKey.h"

class ListItem_ESHold : public ListItem {
 public:
  Child<::EightStoneIcon> EightStoneIcon{this, "EightStoneIcon"};
  WIDGETS(Text_Cnt, Image_Badge, Image_Selected)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {124, 124}; }
};

// The older screen of the eight stones. The player wears what he has, combines it, and keeps or changes rare ones.
class EightStoneUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  enum EightStoneUIType { Regist, Combine, Confirmation, mainTabs };
  static constexpr int everyGrade = 6, gradeTabs = 7;

  Widgets Text_Tab{this, "Text_Tab", mainTabs}, Checkmarks{this, "Checkmarks", mainTabs};
  Widgets Text_GradeTab{this, "Text_GradeTab", gradeTabs}, Image_Active{this, "Image_Active", gradeTabs},
      Image_Badge_GradeTab{this, "Image_Badge_GradeTab", gradeTabs};
  WIDGETS(HoldCon, Obj_NoneHold, Image_Badge_RegistTab, m_ConfirmBadge)
  Rows<::ListItem_ESHold> ListItem_ESHold{this, "ListItem_ESHold", {.perLine = 4, .row = {124, 124}}};
  Child<EightStoneRegistCon> RegistCon{this, "RegistCon"};
  Child<EightStoneCombineCon> CombineCon{this, "CombineCon"};
  Child<EightStoneConfirmation> ConfirmationCon{this, "ConfirmationCon"};
  CLICKS_EACH(mainTabs, ClickTab)
  CLICKS_EACH(gradeTabs, SetEightStoneList)
  BACK_KEY(leave())

  void fill() override;
  void ClickTab(int tab);
  void SetEightStoneList(int grade);  // from its top
  void HoldListItemClick(int stone);
  void showHeld();       // what is left of them
  void WaitsToBeKept();  // a rare one that was combined: his last look at the others doesn't count
  int CurGradeTab() const { return gradeTabs_.picked(); }

  void onBuilt() override;
  void OnItemsChanged() override;
  void OnBadges() override;

 private:
  int UIType() const { return tabs_.picked(); }
  int atHand(int stone) const;
  std::vector<int> stones() const;
  void SetListItem_Hold(::ListItem_ESHold& row, int stone) const;
  void HoldingsChanged();
  void leave();  // by himself: no stone is new any more
  Tabs tabs_{Text_Tab, Checkmarks}, gradeTabs_{Text_GradeTab, Image_Active};
  std::vector<int> listed_;
  bool redrawsSeen_ = false;
};
