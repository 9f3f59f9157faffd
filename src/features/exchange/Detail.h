#pragma once
#include "engine/ui/View.h"
#include "features/exchange/Trades.h"
#include "ui/items/enum_UICon_Item_DetailOpenType.h"

// An offer in the item's detail, with the prices of its kind.
class ItemDetailCon_ExchangeCon : public View {
 public:
  WIDGETS(Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice, BuyPrice, Text_NowBuyPrice, Text_LimitTime,
          Button_Compare)
  CLICKS(ClickCompareItem)
  static constexpr bool fillsItsPlace = true;
  void Open(int item, const ExchangeItemData_New* offer);
  void SetMarketPrice(const SP_TRADE_PRICE_INFO& price);
  void ClickCompareItem();

 private:
  int item_ = 0;
};

namespace exchange {
void openDetail(const ExchangeItemData_New& offer, enum_UICon_Item_DetailOpenType type);
void showPrice(const SP_TRADE_PRICE_INFO& price);  // to whoever asked
}  // namespace exchange
