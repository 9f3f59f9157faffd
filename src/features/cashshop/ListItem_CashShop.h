#pragma once
#include "features/cashshop/Products.h"
#include "ui/framework/ListItem.h"

// A product with its price, and whether this player can have it now.
class ListItem_CashShop : public ListItem {
 public:
  WIDGETS(IconContainer, Image_Sale, Text_Sale, Image_TimeBg, Text_RemainT, Btn_Detail, BonusCon, Text_Mileage,
          Text_Name, LimitBg_Con, Text_LimitCnt, Image_PriceIcon, Text_Price, Image_InActive, Go_LimitCon, Text_LimitLv)
  CLICKS(ClickListItem, ViewClick)

  virtual void show(const cashshop::Product& product, bool refused);
  void ClickListItem() override;
  void ViewClick();  // what is in it
  Vec2 ownSize() const override { return {382, 430}; }

 private:
  void showLimits(const cashshop::Product& product);
  void showPrice(const cashshop::Product& product);
  void showEnd(const cashshop::Product& product, bool refused);
  void lock(std::string_view reason);
};
