#pragma once
#include "features/draws/older/CombineCards.h"
#include "features/status/UICon_Buff.h"

// The older list of what is in force knows two tabs; talismans stand among the buffs.
class BuffListUIContainer : public UICon_Buff {
 public:
  CLICKS_EACH(2, BuffTab)
  void onBuilt() override;
  void fill() override { BuffTab(0); }
  void BuffTab(int tab) { ClickMainTab(tab); }
  std::string layoutName() const override { return "UICon_Buff"; }

 private:
  std::vector<SharedBuff> ofTab(int tab) const override;
};

// Talismans by their grades.
class BuJeogUIContainer : public View {
 public:
  static constexpr int grades = 7;
  WIDGETS(SelectGradeList, Button_Back)
  Rows<class ListItem_BuJeog> ListByGrade{this, "ListByGrade", {.perLine = 5, .row = {124, 124}}};
  CLICKS(ClickBack)
  CLICKS_EACH(grades, SelectGrade)
  int SelectedGrade = -1;  // none
  void SelectGrade(int iGrade);
  void ClickBack();  // to the grades
  void onBuilt() override;

 private:
  std::vector<int> listed_;
};

// A talisman, and the time until any can be used again.
class ListItem_BuJeog : public ListItem {
 public:
  WIDGETS(Image_BuJeog, Text_Name, Image_WholeCool)
  void SetListItem(const struct _TextData_BuJeogInfo& talisman);
  void WholeCoolTime(float fRemain, float fCool);
  Vec2 ownSize() const override { return {124, 124}; }
};

// What came of combining talismans: cards that the player turns over, one by one or all at once.
class BuJeogCombineResult : public View {
 public:
  Children<::ListItem_BuJeogCombineResult> ListItem_BuJeogCombineResult{this, "ListItem_BuJeogCombineResult", 10};
  WIDGETS(Text_ConfirmOrNext, Button_AllOpen)
  CLICKS(AllOpen, Close)
  int remainMaterialCnt = 0;  // more than three: the player can go on

  void ResultStart(const std::vector<int>& talismans);  // a card for each; 0: an empty place
  void AllOpen();
  void EachCardEnd();
  void Close();

 private:
  int resultCnt = 0;  // still to be turned over
};
