#pragma once
#include "ui/framework/PopUp.h"
#include "ui/items/ItemIcon_New.h"

// Uses several of an item at once.
class UICon_Confirm_ItemQtx_Use : public PopUp {
 public:
  Child<::ItemIcon_New> ItemIcon_New{this, "ItemIcon_New"};
  WIDGETS(Text_ItemName, Text_ItemGrade, Text_CurValue, slider)
  CLICKS(ClickPlus, ClickMax, Request_ItemUse)
  using UICon::Open;
  void Open(uint64_t uniuqe, const ItemLiveData_New& itemLiveData_New);
  void ClickPlus(int Num) { set(int64_t(iCurValue) + Num); }
  void ClickMax() { set(held()); }
  void Request_ItemUse();
  void onBuilt() override;

 protected:
  virtual int held() const;  // so many can be used at once
  void set(int64_t count);
  int iCurValue = 1;
  uint64_t ulItemUnique = 0;
};
