#pragma once
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

// A place of a collection, filled, to be filled now, or neither. A tap lets the player give what he has for it.
class ListItem_Book_EachItem : public View {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_Complete, Image_NoReg, _obj_Badge)
  CLICKS(ClickListItem)
  int place = 0;

  void show(int place);
  void ClickListItem();
  Vec2 ownSize() const override { return {116, 164}; }
};

// A collection, wherever it is listed.
class ListItem_Book_Item : public ListItem {
 public:
  WIDGETS(Text_Title, Image_Complete, EndBlocker, _Button_AllRegist, Button_RewardItem)
  Children<class ListItem_Book_EachItem> ListItem_Book_EachItem{this, "ListItem_Book_EachItem", 8};
  CLICKS(ClickAllRegist, ClickRewardButton)

  void show(int collection, bool withButtons);
  void tellThings();  // that it gives, in place of their button
  void ClickAllRegist();
  void ClickRewardButton();
  Vec2 ownSize() const override { return {1104, 172}; }

 private:
  void title(const std::string& name, const std::vector<std::string>& gives);
};
