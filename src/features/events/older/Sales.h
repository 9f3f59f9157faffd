#pragma once
#include "features/cashshop/Products.h"
#include "ui/Helpers.h"

// What the older event screen has of the cash shop.

class ListItem_Event_DiscountSales : public ListItem {
 public:
  WIDGETS(Text_Name, Image_Icon, Text_RemainT, Text_Price, Image_PriceIcon, Text_Sale)
  void show(const cashshop::Product& product);
  void ClickListItem() override;
  Vec2 ownSize() const override { return {1100, 120}; }
};
class DiscountSalesCon : public UICon {
 public:
  Rows<class ListItem_Event_DiscountSales> ListItem_Event_DiscountSales{this, "ListItem_Event_DiscountSales"};
  static std::vector<int> sales();  // products that cost less until a known time
  void onBuilt() override;
  void fill() override;

 private:
  std::vector<int> sales_;
};

class FirstPaymentCon : public UICon {
 public:
  CLICKS(ClickGoShop)
  static bool hasPaid();
  void ClickGoShop();
};
