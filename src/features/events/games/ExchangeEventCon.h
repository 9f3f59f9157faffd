#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

class ListItem_Event_Exchange : public View {
 public:
  Child<ItemIcon_New> Icon{this, "ItemIcon_New"};
  WIDGETS(Text_Limit, Button_Type1_Buy, Text_Price, Image_Goods, Obj_Complete)
  CLICKS(ClickBuy)
  void ClickBuy();
  void show(const EventData_3& ware, const EventData_1& event);

 private:
  int ware_ = 0;
};

// What an event's own money buys, each so many times.
class ExchangeEventCon : public EventPanel {
 public:
  Children<ListItem_Event_Exchange> Wares{this, "list_ListItem_Event_Exchange", 20};
  Child<ItemIcon_New> Item_Goods{this, "Item_Goods"};
  WIDGETS(Text_EventPeriod, Text_GoodsCnt)
  void showEvent(const EventData_1& event) override;
  std::string GetExplain() override;
  void ClickExchange(int ware);
};
