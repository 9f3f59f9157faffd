#pragma once
#include "features/exchange/UICon_Exchange.h"

// The older market lists all offers of a kind at once. It shows the bill of a sale, and asks for a price in its own
// way.
class ExchangeUIContainer : public UICon_Exchange {
 public:
  static constexpr bool coversAll = true;
  Shown ofKind(SearchMainTab_New category, int detailType) const override;
  void askPrice(uint64_t item, const Delegate__Confirm_Exchange_Register& answer) override;
  void beforeCollecting(uint32_t product, const std::function<void()>& collect) override;
  std::string layoutName() const override { return "UICon_Exchange"; }
};
