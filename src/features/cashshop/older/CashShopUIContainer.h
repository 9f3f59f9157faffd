#pragma once
#include "features/cashshop/ListItem_CashShop.h"
#include "features/cashshop/older/CashShopLockerUIContainer.h"
#include "features/cashshop/older/ServerChangeUIContainer.h"
#include "ui/Helpers.h"

class ListItem_CashShopGroup : public ListItem_CashShop {
 public:
  void show(const cashshop::Product& product, bool refused) override;  // its contents stand in today's shop alone
  void ClickListItem() override;
  std::string layoutName() const override { return "ListItem_CashShop"; }
};

// The older cash shop: two products that it recommends, and two in a line by its tabs. A tap on one asks the server;
// then the player says how many. On the last tab he takes his character to another server, while that is sold.
class CashShopUIContainer : public UICon {
 public:
  static constexpr bool coversAll = true;
  static constexpr int tabs = 9, transfers = 8;
  WIDGETS(Badge_Storage, Button_Reload)
  Widgets Text_Tab{this, "Text_Tab", tabs}, TabCheckmark{this, "TabCheckmark", tabs},
      Badge_Tab{this, "Badge_Tab", tabs};
  Children<class ListItem_CashShopGroup> Foverite_ListItem_CashShop{this, "Foverite_ListItem_CashShop", 2};
  Rows<class ListItem_CashShopGroup> ListItem_CashShopGroup{
      this, "ListItem_CashShopGroup", {.perLine = 2, .row = {382, 430}}};
  Child<class CashShopLockerUIContainer> CashShopLockerUIContainer{this, "CashShopLockerUIContainer"};
  Child<ServerChangeUIContainer> ServerChangeUI{this, "ServerChangeUI"};
  CLICKS(ClickLockerOpen, ClickDetail, ComingSoon, ReloadServerList)
  CLICKS_EACH(tabs, CashShopTab)

  void onBuilt() override;
  void fill() override;
  void Close() override;
  void onFrame() override;
  void OnInfo();          // discounts and limits have come
  void CashShopUpdate();  // asks for them anew
  void CashShopTab(int tab);
  using UICon::ClickListItem;
  void ClickListItem(int product);
  void ClickLockerOpen() { CashShopLockerUIContainer->Open(); }
  void ClickDetail();  // how likely each draw is
  void ComingSoon();

  // --- what the server says
  void CashConfirm(int result);  // can it be bought?
  void BuyCashShopResult(const cashshop::Product& product);
  void showStorage();
  void SetServerTab(bool sold);
  void SetServerList(const SP_ServerMoveInfo& list);
  void ReloadServerList();

 private:
  void SetFavorite();
  void refresh();
  void offer(const cashshop::Product& product);
  std::vector<const cashshop::Product*> favorites_, listed_;
  std::set<int> list_CancelCashItem;  // the server doesn't sell them any more
  bool draws_ = false;                // the draw screen shows
  int CSIDX = 0;                      // the product that was tapped
};

namespace NetworkMain {
void SendServerMoveList();
}
