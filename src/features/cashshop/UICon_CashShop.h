#pragma once
#include "features/cashshop/Control_GoodsDetail.h"
#include "features/cashshop/Control_ServerChange.h"
#include "features/cashshop/Control_Storage.h"
#include "features/cashshop/ListItem_CashShop.h"

class ListItem_CashShopSubTab : public ListItem {
 public:
  WIDGETS(Text_SubTab, Go_SubTabImg)
  CLICKS(ClickListItem)
  void ClickListItem() override;
  Vec2 ownSize() const override { return {176, 84}; }
};
// Tells whom to ask, and shows what a purchase was agreed on.
class Control_Withdraw : public UICon {
 public:
  CLICKS(ClickAgreement)
  void ClickAgreement();
};

// The cash shop: products by main and sub tabs; a tap on one asks the server, whose answer opens the purchase panel.
// Asked for by its key, the shop opens when the server has told its state.
class UICon_CashShop : public UICon {
 public:
  WIDGETS(_MileageText, _Badge_Storage)
  Widgets Text_MainTab{this, "Text_MainTab", 9}, Go_MainTabImg{this, "Go_MainTabImg", 9},
      Badge_MainTap{this, "Badge_MainTap", 9};
  Rows<ListItem_CashShopSubTab, InfinitScroll_Horizontal> SubTabs{this, "SubTabs", {.row = {176, 84}}};
  Rows<ListItem_CashShop> CashShop_ItemList{this, "CashShop_ItemList", {.perLine = 4, .row = {382, 430}}};
  Child<::Control_Storage> Control_Storage{this, "Control_Storage"};
  Child<::Control_GoodsDetail> Control_GoodsDetail{this, "Control_GoodsDetail"};
  Child<::Control_GoodsView> Control_GoodsView{this, "Control_GoodsView"};
  Child<::Control_ViewDetailComponent> Control_ViewDetailComponent{this, "Control_ViewDetailComponent"};
  Child<Control_ViewDetailReward> Control_ClickViewDetails{this, "Control_ClickViewDetails"};
  Child<::Control_Withdraw> Control_Withdraw{this, "Control_Withdraw"};
  Child<::Control_ServerChange> Control_ServerChange{this, "Control_ServerChange"};
  CLICKS(ClickMainTab, ClickGoldTab, ClickLockerOpen, ClickWithdraw, ClickRateInfo)

  void OpenBy(uint64_t, int, bool) override { Server_Open(); }
  void Server_Open();
  void fill() override;
  void Close() override;
  void onBuilt() override;

  void ClickMainTab(int tab);
  void ClickSubTab(int tab);  // its place in the main tab
  void ClickGoldTab();
  void ClickWantCashItemOutCashShop(int product);  // shows it among the others
  void ClickLockerOpen();
  void ClickWithdraw();
  void ClickRateInfo();

  void choose(int product);  // for its purchase, or for the conditions of a transfer
  void askForPurchase(int product);
  void CashConfirm(int result);                                                         // can it be bought?
  void offer(const cashshop::Product& product) { Control_GoodsDetail->Open(product); }  // how many?
  void showServers(const SP_ServerMoveInfo& servers);
  void showContents(int product);
  void bought(const cashshop::Product& product);
  void limitsChanged() { CashShop_ItemList.refresh(); }
  void showMileage();
  void Storage_BadgeUpdate();  // the storage has changed

 private:
  void selectTab(int tab);
  void SetTabBadges();
  void closePanels();
  int maintab = 0, subtab = 0, CSIDX = 0;
  std::vector<int> _SubTabList;
  std::vector<const cashshop::Product*> products_;
  std::set<int> list_CancelCashItem;  // the server doesn't sell them any more
  bool badgesSet_ = false;
};
