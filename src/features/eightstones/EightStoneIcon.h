#pragma once
#include "ui/lists/Rows.h"

// A stone's picture in its grade's frame.
class EightStoneIcon : public View {
 public:
  WIDGETS(Image_GradeBack, ClassAniController, Image_EightStone)
  int stone = 0;
  void SetIcon(int id);  // one that nobody knows: nothing
  void InitIcon() { SetIcon(0); }
  Vec2 ownSize() const override { return {124, 124}; }
};

class ListItem_EightStone : public ListItem {
 public:
  Child<::EightStoneIcon> Icon{this, "EightStoneIcon"};
  WIDGETS(Text_Cnt, Text_Name, Image_NameBG, iEquip, Filter, _obj_Badge_Parent_ListItem_EightStone)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {118, 154}; }
};
