#pragma once
#include "ui/lists/Pages.h"
#include "features/exchange/Trades.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/lists/Rows.h"

class ListItem_Exchange_History : public ListItem {
 public:
  Child<ItemIcon_New> _itemicon{this, "_itemicon"};
  WIDGETS(_Text_Type, _Text_Name, _Text_Price, _Text_Each_Price, _Text_Calculate_Price, _Image_Calculate_Price,
          _Text_Time)
  CLICKS(ClickListItem)
  void Set(const ExchangeItemData_New& trade);
  void ClickListItem() override;
};

// What the player has bought and sold.
class ExchangeCon_History : public View {
 public:
  WIDGETS(_Obj_ListNone)
  Rows<ListItem_Exchange_History> _infinitScroll{this, "_infinitScroll"};
  static constexpr bool fillsItsPlace = true;
  void onBuilt() override;
  void Open();
  void Get(const SP_Trade_Sell_List& page);

 private:
  Pages<ExchangeItemData_New, &ExchangeItemData_New::m_ProductID> trades_;
  Vec2 speed_;  // the list's, when it came to its last trade
};
