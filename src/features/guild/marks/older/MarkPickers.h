#pragma once
#include "features/guild/marks/ReadyMarks.h"

// Another mark for the guild, of those that stand ready.
class Control_MunpaMark : public UICon {
 public:
  ReadyMarks list_ListItem_Munpa_Mark{this, "list_ListItem_Munpa_Mark"};
  CLICKS(ClickConfirm)
  void onBuilt() override;
  void fill() override { list_ListItem_Munpa_Mark.pickFirst(); }
  void MarkSelect(int mark);
  void ClickConfirm();
  void Close() override;

 private:
  int iMunpaMark = 0;
};

// The guild marks of the oldest content: a number and a picture each.
class ListItem_MunpaMark : public ListItem {
 public:
  WIDGETS(Image_Mark, Text_MarkName)
  void ClickListItem() override;
};
class MunpaMarkSelectContainer : public UICon {
 public:
  Rows<ListItem_MunpaMark> GridLayoutGroup{this, "GridLayoutGroup", {.perLine = 4, .row = {200, 190}}};
  WIDGETS(Obj_NoneList)
  CLICKS(ClickCancel, ClickConfirm)
  void onBuilt() override;
  void fill() override { SetMark(); }
  void SetMark();
  void MarkSelect(int mark);
  void ClickCancel() { Close(); }
  void ClickConfirm() { Close(); }  // whoever has opened it asks for SelectMIDX
  int SelectMIDX = 0;

 private:
  std::vector<int> marks_;
};
