#pragma once
#include "features/exchange/Trades.h"
#include "features/inventory/older/ItemIcon.h"

// An offer to buy, or an item of the player's to be offered.
class ExchangeDetailUIContainer : public View {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, Text_Explain, PriceCon, Text_TotalDia, Text_EachDia, Text_ExchangeBtn)
  CLICKS(ClickExchangeBtn, Close)

  void onBuilt() override;
  void DetailOpen(uint64_t unique);                    // of the player's
  void DetailOpen(const ExchangeItemData_New* offer);  // none: it is gone
  void ClickExchangeBtn();
  void Close() { object().hide(); }
  Vec2 ownSize() const override { return {560, 600}; }

 private:
  void SetDetail(const ItemLiveData_New& item, uint32_t price);
  void ExchangeRegist(uint64_t unique, int cnt, int price);
  uint64_t unique_ = 0;               // to be offered
  uint32_t product_ = 0, price_ = 0;  // to be bought
};
