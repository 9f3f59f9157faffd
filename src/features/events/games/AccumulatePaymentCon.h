#pragma once
#include "features/events/UICon_Event.h"
#include "ui/items/ItemIcon_New.h"

struct _TextData_AccumulatePayment;

class ListItem_AccumulatePayment : public View {
 public:
  WIDGETS(_Image_Product, _Text_Payment, _Btn_Recieve, _Text_Complete, _obj_Badge)
  CLICKS(ClickRecive, ClickProduct)
  void ClickRecive();
  void ClickProduct();
  void show(const _TextData_AccumulatePayment& step, bool taken, int64_t paid);

 private:
  int step_ = 0;
};

class ListItem_AccumulatePayment_Detail : public View {
 public:
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_Text_Name)
};
class AccumulatePayment_DetailsCon : public EventPopUp {
 public:
  Children<ListItem_AccumulatePayment_Detail> _ListItem_Detail{this, "_ListItem_Detail", 8};
  void show(const _TextData_AccumulatePayment& step);
};

// More for who has paid more since it began.
class AccumulatePaymentCon : public EventPanel {
 public:
  Children<ListItem_AccumulatePayment> Steps{this, "_List_AccumulatePayment_Reward", 10};
  Child<AccumulatePayment_DetailsCon> _DetailsCon{this, "_DetailsCon"};
  WIDGETS(_Text_Period, _Text_Accumulate_Payment)
  CLICKS(ClickShop)
  void showEvent(const EventData_1& event) override;
  static constexpr bool isTimed = false;
  void ClickShop();
  void claim(int step);
};
