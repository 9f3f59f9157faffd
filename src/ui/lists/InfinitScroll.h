#pragma once
#include "ui/lists/RecyclingList.h"

// The list that runs down the screen, in one column or several.
class InfinitScroll : public RecyclingList {
 public:
  InfinitScroll() : RecyclingList(false, ColumnCnt) {}
  int ColumnCnt = 1;

  void ScrollListSet(int dataCnt, bool fromTop);  // otherwise the view stays where it is
  void RefreshListItem() { refill(false); }
  void RefreshListItem(std::same_as<bool> auto onlyShown) { refill(onlyShown); }  // a count needs both arguments
  void RefreshListItem(int dataCount, bool onlyShown);  // another count starts at the top
  void ChangeDataCnt(int dataCnt) { ScrollListSet(dataCnt, DataCnt == 0); }

  // To build anew and stay in place:  const int line = list.SaveLine(); list.ScrollListSet(n, true);
  // list.SetLine(line);
  int SaveLine();          // the first line in sight
  void SetLine(int line);  // below 1: the top
  void ResetLine() { SetLine(0); }

 private:
  float savedOffset_ = -1;
};

// The list that runs to the right, in one row or several.
class InfinitScroll_Horizontal : public RecyclingList {
 public:
  InfinitScroll_Horizontal() : RecyclingList(true, RowCount) {}
  int RowCount = 1;
  float FListItemWidth() const { return fListItemWidth; }
  float FContent_Height() const { return ScrollView->content().width(); }

  void ScrollListSet(int dataCnt, bool = true) { build(dataCnt, true); }
  void RefreshListItem() { refill(true); }
  void ChangeDataCnt(int dataCnt) { build(dataCnt, DataCnt == 0); }
};
