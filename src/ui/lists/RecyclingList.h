#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/ScrollView.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

// A list of any length in a few rows: those in sight and some beyond. A row that has left the view is filled anew for
// the other end. Entries run in lines of `perLine`; a vertical list stacks its lines, a horizontal one sets them side
// by side.
class RecyclingList : public Component {
 public:
  Ref<::UICon> UICon;  // its SetListItem fills the rows, unless `fill` does
  Ref<::ScrollView> ScrollView;
  int Type = 0;  // tells the screen's lists apart
  float fSpacing = 15, fPadTop = 0, fPadBot = 0;
  bool bCheck = false;                            // switched off: nothing is built or filled
  bool wideRows = false;                          // in one line: as wide or high as the list, also when that changes
  std::vector<Ref<ListItem>> list_ListItem;       // the rows, as they were made
  int DataCnt = 0;                                // entries
  int dataArr = 0;                                // the last entry that has a row
  int full_line = 0;                              // lines
  float fListItemWidth = 0, fListItemHeight = 0;  // of a row; 0: no row was made yet

  std::function<ListItem&(SceneObject& content, int number)> makeRow;
  std::function<void(ListItem& row, int index)> fill;

  int GetDataCnt() const { return DataCnt; }
  // The chosen entry by its row's key: its mark stays with it, however the list scrolls and its rows are used again.
  void choose(std::optional<int64_t> key);
  std::optional<int64_t> chosen() const { return chosen_; }
  ListItem* rowOf(int index) const;    // the row that shows this entry; none when it lies far out of sight
  void InfinitScrollOnValueChanged();  // the view moved: rows follow
  bool Go_ScrollView_Align_For_WantDataCount(int index, bool CheckOverDataCount = false);  // into the view's middle
  int i32Go_ScrollView_Align_For_WantDataCount = 0;  // the entry that a layout's button leads to
  bool Go_ScrollView_Align_For_WantDataCount() {
    return Go_ScrollView_Align_For_WantDataCount(i32Go_ScrollView_Align_For_WantDataCount);
  }
  void ViewPortHitCheck(ListItem& row);  // scrolls just far enough to see it

  void CheckBase();  // writes what is wrong with the layout to the log
  void LayoutCheck();
  void ToomuchListItemCheck();

  void onAttached() override;

 protected:
  RecyclingList(bool horizontal, int& perLine) : horizontal_(horizontal), perLine_(perLine) {}
  void build(int count, bool fromStart);  // with another count of entries
  void makeRows();                        // as many as the view needs
  void widenRows();
  void refill(bool onlyShown);  // the same entries with their present data
  struct Margins {
    float start, end, side;
  };
  virtual Margins margins() const;                                 // around all entries
  virtual void fit(SceneObject&) {}                                // a new row
  virtual void emptied(ListItem& row) { row.DeSelectListItem(); }  // before it is hidden
  float offset() const;                                            // of the view, along the list
  void setOffset(float offset);
  float lineLength() const { return horizontal_ ? fListItemWidth : fListItemHeight; }
  float linePitch() const { return lineLength() + fSpacing; }

 private:
  SceneObject& content() const { return ScrollView->content(); }
  float windowLength() const;
  float lineStart(int line) const;
  void place(SceneObject& row, int entry) const;
  void bindFrom(int firstLine);
  void fillRow(size_t row, int entry, bool fresh);
  void emptyRow(size_t row);

  const bool horizontal_;
  int& perLine_;
  int firstLine_ = 0;
  float beside_ = 0;          // what the list is higher than its rows
  std::vector<int> entryOf_;  // for each row, -1: none
  std::optional<int64_t> chosen_;
};
