#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/ListItem.h"

struct _TextData_NPCShopInfo_New;

// A trader's product, with its name and price. What the player has had enough of takes no taps.
class NpcShopListItem : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  Widget Text_Name{this, "Text_Name", Widget::Optional}, Image_Coin{this, "Image_Coin", Widget::Optional},
      Text_Price{this, "Text_Price", Widget::Optional};
  WIDGETS(Image_Limit, Text_Limit)
  CLICKS(ClickListItem, ClickInfo)

  void SetShopListItem(const _TextData_NPCShopInfo_New& product, int64_t price);
  void SetLimit(int taken, int most);  // most 0: as many as he likes
  void ClickListItem() override;
  void ClickInfo();  // all about the item
  Vec2 ownSize() const override { return {598, 132}; }

 private:
  std::string name_;
};

// The same by its picture alone.
class NpcShopListItem_Inven : public NpcShopListItem {
 public:
  Vec2 ownSize() const override { return {124, 124}; }
};
