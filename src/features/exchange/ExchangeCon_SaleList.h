#pragma once
#include "ui/lists/Pages.h"
#include "features/exchange/Trades.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

class ListItem_Exchange_Sale : public ListItem {
 public:
  Child<ItemIcon_New> ItemIcon{this, "ItemIcon"};
  WIDGETS(Button_MultiBuy, Obj_Checkmark, Text_Name, Text_ItemOption, _Obj_SpecialExchangeFlag, Text_TotalDia,
          Text_EachDia, Text_Time)
  CLICKS(ClickListItem, ClickMultiBuy)
  void Set(const ExchangeItemData_New& offer, bool past, bool marked);
  void ClickListItem() override;
  void ClickMultiBuy();
};

// All that is offered of one item or kind, or what it was sold for before. Several offers can be marked and bought
// together.
class ExchangeCon_SaleList : public View {
 public:
  WIDGETS(Text_ShowMode, _Obj_CurSaleList, _Obj_HistoryList, Obj_MultyBuyCheck, Image_MultyBuyButton, Text_MultyBuy)
  Widget Button_All{this, "Button_All"}, _Obj_ListNone{this, "_Obj_ListNone"};
  Rows<ListItem_Exchange_Sale> _infinitScroll{this, "_infinitScroll", {.perLine = 2}},
      _infinitScroll_Before{this, "_infinitScroll_Before", {.perLine = 2, .type = 1}};
  CLICKS(ClickBeforeList, ClickChangeShomode, ClickMultyBuyCheck, ClickMultyBuy)
  static constexpr bool fillsItsPlace = true;

  void onBuilt() override;
  void showListings(int item);
  void showRecord(int item);
  void GetExchangeListResult(const SP_Trade_ProductList& page);
  void GetIndexHistory(const SP_Trade_Index_Log_List& page);
  void remove(uint32_t product);  // it is bought, or its time is over
  const ExchangeItemData_New* find(uint32_t product) const { return offers_.find(product); }

  void mark(uint32_t product);  // or no longer
  bool isMarked(uint32_t product) const;
  void ClickMultyBuyCheck();
  void ClickMultyBuy();
  void ClickChangeShomode();
  void ClickBeforeList();

 private:
  bool join(const ExchangeItemData_New& offer);  // tells why not
  void showMarks();
  void begin(int item, bool past);
  Pages<ExchangeItemData_New, &ExchangeItemData_New::m_ProductID> offers_, past_;
  std::vector<uint32_t> marked_;
  int item_ = 0;
};
