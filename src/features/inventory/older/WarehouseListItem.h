#pragma once
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/ListItem.h"
#include "ui/items/SmallCells.h"

// What is stored, with what it costs to take it out.
class WarehouseListItem : public ListItem {
 public:
  static constexpr int fee = 500;  // a line, in coins
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Image_InActive, Image_Selected)
  Widget Text_Name{this, "Text_Name", Widget::Optional}, Text_Coin{this, "Text_Coin", Widget::Optional};
  CLICKS(ClickListItem, ClickInfo)
  uint64_t KeyUnique = 0;  // 0: an empty place
  void SetListItem(const ItemLiveData_New* item, bool bInActive);
  void ClickListItem() override;
  void ClickInfo();  // all about it
  Vec2 ownSize() const override { return {640, 132}; }
};
// The same by its picture alone.
class WarehouseGridItem : public WarehouseListItem {
 public:
  Vec2 ownSize() const override { return {124, 124}; }
};

// What is to change places.
class WarehouseDealListItem : public NpcShopDealListItem {
 public:
  WIDGETS(Image_Selected)
};
