#pragma once
#include "features/companions/CompanionKind.h"
#include "features/draws/CardIcon.h"
#include "ui/Helpers.h"
#include "ui/widgets/Buttons.h"

class ListItem_Companion : public ListItem {
 public:
  Child<CardIcon> Icon{this, "CardIcon"};
  WIDGETS(Filter, Text_Cnt, Image_Selected, Image_AppearanceSelected, _obj_Badge)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {170, 240}; }
};

// All beasts or transformations by grade, and what the chosen one gives beside the one in use. While pieces are
// combined or given up the same list offers the player's spare copies; beside the book only the grades show.
class CompanionInfo : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  static constexpr size_t grades = 8, filters = 4;
  Widgets SubTab{this, "SubTab", grades}, Text_SubTab{this, "Text_SubTab", grades},
      SubTabSelected{this, "SubTabSelected", grades}, _obj_Badge_SubTab{this, "_obj_Badge_SubTab", grades};
  Rows<ListItem_Companion> _InfinitScroll{this, "_InfinitScroll", {.perLine = 3, .row = {170, 240}}};
  Children<UICheckBox> _FilterBox{this, "_FilterBox", int(filters)};
  WIDGETS(ListCon, _Obj_None_ListItem, InfoCon, _ScrollStat, Text_Name, Text_TargetJob, Text_Effect, _SinsungEffCon,
          _Text_SinsungEff, Button_Use, Text_BtnUse, Button_Engrave, Button_Sinsung)
  CLICKS_EACH(8, ClickSubTab)
  CLICKS_EACH(4, ClickFilter)
  CLICKS(ClickUse, ClickSinsung, OpenEngrave)

  enum Shows { Pieces, Copies, Book, Scraps };
  void Open(Shows what);
  void ClickSubTab(int tab);  // all, then grades 6 to 1, then those outside the grades
  void ClickFilter(int attack);
  void ClickUse();
  void ClickSinsung();
  void OpenEngrave();
  void pick(int piece);
  void draw();  // the same list with what the player has now
  int chosen() const { return chosen_; }

  BadgeManager_New::NewPieces seen;  // new ones that the list has shown, by grade
  void onBuilt() override;

 private:
  const CompanionKind& kind() const;
  std::vector<int> pieces() const;
  void fill(ListItem_Companion& row, int piece);
  void showChosen();
  void showMarks();
  void showNone();
  std::string jobs(int piece) const;
  std::string effects(int piece) const, blessings(int piece) const;

  Tabs tabs_{Text_SubTab, SubTabSelected};
  std::vector<int> listed_;
  int chosen_ = 0, filter_ = 0;
  Shows shows_ = Pieces;
  bool offersCopies() const { return shows_ == Copies || shows_ == Scraps; }
  int spare(int piece) const;
};
