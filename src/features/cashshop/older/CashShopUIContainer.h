#pragma once
#include "features/cashshop/UICon_CashShop.h"

// The older cash shop. What it recommends is the newer one's first page.
class CashShopUIContainer : public UICon_CashShop {
 public:
  static constexpr bool coversAll = true;
  static constexpr int transfers = 8;  // its tab
  CLICKS(ComingSoon)
  CLICKS_EACH(transfers + 1, CashShopTab)

  void fill() override;
  void offer(const cashshop::Product& product) override;
  void CashShopTab(int tab);
  void SetServerTab(bool sold);
  void ComingSoon();
  std::string layoutName() const override { return "UICon_CashShop"; }
};

namespace NetworkMain {
void SendServerMoveList();
}
