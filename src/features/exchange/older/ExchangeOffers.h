#pragma once
#include "features/exchange/Trades.h"
#include "features/inventory/older/ItemIcon.h"
#include "ui/framework/ListItem.h"

// What the older market tells of any offer.
class ExchangeOffer : public ListItem {
 public:
  Child<::ItemIcon> ItemIcon{this, "ItemIcon"};
  WIDGETS(Text_Name, Text_Cnt, Text_Job, Text_TotalDia, Text_EachDia, Text_Time)

 protected:
  void SetListItem(const ExchangeItemData_New& offer);
};

// Somebody's, while it lasts.
class ListItem_Exchange_Search : public ExchangeOffer {
 public:
  CLICKS(ClickListItem)
  void Set(const ExchangeItemData_New& offer);
  void ClickListItem() override;
};

// The player's own, with what he can do about it.
class ListItem_Exchange_MyRegist : public ExchangeOffer {
 public:
  WIDGETS(Button_Type1_MyRegist, Text_BtnMyRegist)
  CLICKS(ClickMyRegist)
  void Set(const ExchangeItemData_New& offer);
  void ClickMyRegist();
};
