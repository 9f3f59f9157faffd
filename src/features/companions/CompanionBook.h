#pragma once
#include "features/companions/CompanionKind.h"
#include "features/draws/CardIcon.h"
#include "ui/Helpers.h"

// A piece that an entry of the book asks for.
class CompanionBookCell : public View {
 public:
  Child<CardIcon> Icon{this, "CardIcon"};
  WIDGETS(_GradeEffect, Image_NoReg, Image_Complete)
  Vec2 ownSize() const override { return {96, 136}; }
};
class ListItem_CompanionBook : public ListItem {
 public:
  static constexpr int mostPieces = 8;
  WIDGETS(Text_Title, Image_Complete)
  Children<CompanionBookCell> Cells{this, "CompanionBookCell", mostPieces};
  Vec2 ownSize() const override { return {1220, 172}; }
};

// Sets of beasts or transformations, and what the player gains for those that he has whole.
class CompanionBook : public View {
 public:
  static constexpr bool fillsItsPlace = true;
  Widgets Text_ListType{this, "Text_ListType", 3}, Check_ListType{this, "Check_ListType", 3};
  Rows<ListItem_CompanionBook> InfinitScroll{this, "InfinitScroll"};
  WIDGETS(Text_Stat, Obj_NoneList)
  CLICKS_EACH(3, ClickListType)  // all, those that are whole, the others
  CLICKS(ClickAllability)

  void Open(const CompanionKind& kind);
  void ClickListType(int type);
  void ClickAllability();
  void SetList(int grade);  // everyGrade: all
  void draw();              // with what the player has now
  int wanted = 0;           // only entries that ask for this piece; 0: all
  void onBuilt() override;

 private:
  void fill(ListItem_CompanionBook& row, const CompanionKind::Entry& entry) const;
  bool whole(const CompanionKind::Entry& entry) const;
  OrderedMap<int, int> gained() const;
  const CompanionKind* kind_ = nullptr;
  Tabs tabs_{Text_ListType, Check_ListType};
  std::vector<CompanionKind::Entry> listed_;
  int grade_ = everyGrade;
};
