#pragma once
#include "features/cashshop/UICon_CashShop.h"

// The older cash shop shows two recommended products above the others, and a page of transfers while one can be had.
class CashShopUIContainer : public UICon_CashShop {
 public:
  static constexpr bool coversAll = true;
  static constexpr int transfers = 8;  // its tab
  Children<ListItem_CashShop> Foverite_ListItem_CashShop{this, "Foverite_ListItem_CashShop", 2};
  WIDGETS(ServerChangeTab)
  CLICKS(ComingSoon)
  CLICKS_EACH(transfers + 1, CashShopTab)

  void fill() override;
  void SetFavorite();
  void CashShopTab(int tab);
  void SetServerTab(bool sold);
  void ComingSoon();
};
