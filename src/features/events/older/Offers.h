#pragma once
#include "core/Events.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/UICon.h"
#include "ui/lists/Rows.h"

// What the older event screen has of the cash shop.
namespace GameMain {
extern State<std::vector<EventData_1>> list_Event_DiscountSales;  // iVar1: the product, iVar2: percent off
extern State<int> FirstPayment;                                   // 1: the player has paid once
}  // namespace GameMain

// A step of a growth package: it is paid out at once, or at a level.
class ListItem_WelcomePackage : public ListItem {
 public:
  WIDGETS(Text_Title, Text_Progress, Image_InActive)
  Widget Button_Type1_Reward{this, "Button_Reward"};
  Children<class ItemIcon> ItemIcon{this, "ItemIcon", 3};
  CLICKS(ClickReward)
  void show(const EventData_1& package, int key, int place);
  void ClickReward();
  Vec2 ownSize() const override { return {1100, 130}; }
};

class WelcomePackageCon : public UICon {
 public:
  WIDGETS(BackgroundImage, Title_Text, Text_EventPeriod)
  Rows<ListItem_WelcomePackage> ScrollRect_Package{this, "ScrollRect_Package"};
  CLICKS(ClickGoShop)
  void onBuilt() override;
  bool SetWelcomePackage(uint32_t package);  // false: there is none now
  void fill() override;
  void ClickReward(int step);
  void ClickGoShop();

 private:
  const EventData_1* record() const { return GameMain::dic_EventGrowPackage.find(package_); }
  uint32_t package_ = 0;
  std::vector<int> steps_;
};

class ListItem_Event_DiscountSales : public View {
 public:
  WIDGETS(Text_Name, Image_Icon, Text_RemainT, Text_Price, Image_PriceIcon, Text_Sale)
  CLICKS(ClickListItem)
  void show(const EventData_1& sale);
  void ClickListItem();
  Vec2 ownSize() const override { return {1100, 110}; }

 private:
  int CashShopTab = 0;
};
class DiscountSalesCon : public UICon {
 public:
  Children<class ListItem_Event_DiscountSales> ListItem_Event_DiscountSales{this, "ListItem_Event_DiscountSales", 6};
  void fill() override;
};

class FirstPaymentCon : public UICon {
 public:
  CLICKS(ClickGoShop)
  void fill() override;
  void ClickGoShop();
};
