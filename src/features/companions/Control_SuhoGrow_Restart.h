#pragma once
#include "features/companions/CompanionKind.h"
#include "features/draws/CardIcon.h"
#include "ui/lists/Rows.h"

// Copies of a beast that are to be given up; a tap takes one back.
class ListItem_Suho : public ListItem {
 public:
  Child<CardIcon> Icon{this, "CardIcon"};
  WIDGETS(Text_Cnt)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  std::string layoutName() const override { return "ListItem_Companion"; }
  Vec2 ownSize() const override { return {170, 240}; }
};

// Gives up copies of beasts for experience and items. The list beside it offers them; one of each always stays.
class Control_SuhoGrow_Restart : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t mostBeasts = 50;  // in one order
  Rows<ListItem_Suho> ListItem_Suhos{this, "ListItem_Suhos", {.perLine = 5, .row = {170, 240}}};
  WIDGETS(_Obj_None, _Image_Scrap)
  CLICKS(AutoAdd, ClickShowRestartRewardExpect)

  int grade = everyGrade;         // of the list
  std::function<void()> changed;  // it shows other copies now
  void Open();
  void reset();
  void AddList(int beast);
  void MinusList(int beast);
  void AutoAdd();  // all that can be spared of the listed grade
  void ClickShowRestartRewardExpect();
  int spare(int beast) const;
  void onBuilt() override;

 private:
  void ClickRestar();
  void draw();
  OrderedMap<int, int> counts_;  // copies by beast, as they came
};
