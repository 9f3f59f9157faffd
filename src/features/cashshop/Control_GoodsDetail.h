#pragma once
#include "features/cashshop/Contents.h"

namespace cashshop {
bool buy(const Product& product, int count);  // false: the server isn't asked, and the player knows why
}

// What a product is and costs, how many of it, and the button that buys them.
class Control_GoodsDetail : public UICon {
 public:
  WIDGETS(Text_TitleName, Text_Name, IconContainer, Text_LimitCnt, Image_Sale, Text_Sale, Text_Warning, Text_Expain,
          Go_Texts0, Count, Text_Count, Text_MyMoney, Image_PriceIcon0, Text_Price, Button_Buy)
  Rows<ListItem_GoodsDetail> InfinitScroll{this, "InfinitScroll"};
  CLICKS(CountPlus, CountMonus, CountInit, ClickBuy)

  void onBuilt() override;
  void Open(const cashshop::Product& product);
  void Close() override;
  void CountPlus(int more);
  void CountMonus();
  void CountInit();
  void ClickBuy();

 private:
  using UICon::Open;
  void showDiscount();
  void SetCnt();
  const cashshop::Product* _CSInfo = nullptr;
  int _Count = 1;
  std::vector<cashshop::Good> goods_;
};
