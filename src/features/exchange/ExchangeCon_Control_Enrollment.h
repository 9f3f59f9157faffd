#pragma once
#include "features/exchange/Trades.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UICon.h"
#include "ui/items/ItemIcon_New.h"

// How many of an item the player sells, for how much, and whether to everybody or to one who knows the password. He
// sees it all once more before it is offered.
class ExcgangeCon_Control_Enrollment : public UICon {
 public:
  enum class ClickMode { Price = 0, Count = 1, Password = 2 };
  Child<::ItemIcon_New> ItemIcon_New{this, "ItemIcon_New"}, _Special_ItemIcon{this, "_Special_ItemIcon"},
      _itemicon{this, "_itemicon"};
  WIDGETS(Text_ItemName, Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice, Input_CurCount, Input_CurPrice,
          Text_CurPrice_PerUnit, Text_Count, _Text_Explain, Image_Button, _Special_Check, _Special_Code,
          _Text_SpecialItemCnt, _MaxButton)
  WIDGETS(_control_Confirm, _Text_Name, _Text_EachPrice, _Text_Sumprice, _Text_Tax)
  Widgets Image_Mode{this, "Image_Mode", 3};
  CLICKS(ClickZero, ClickPlus, ClickMax, InputNum, ClickSpecialRegist, ClickItem)
  CLICKS_EACH(10, ClickNum)
  CLICKS_EACH(3, ClickType)
  CLICKS_EACH(2, ClickReadyRegist, ClickRegistConfirm)

  void onBuilt() override;
  void Register(Delegate__Confirm_Exchange_Register registered, uint64_t unique);
  void SetMarketPrice(const SP_TRADE_PRICE_INFO& price);
  void SetTax();
  void OnItemsChanged() override;
  void onFrame() override;  // digits of a keyboard
  void Close() override;

  void ClickType(ClickMode mode);
  void ClickNum(int digit);
  void ClickZero();
  void ClickPlus(int step);
  void ClickMax();
  void InputNum();
  void ClickSpecialRegist();
  void ClickItem();
  void ClickReadyRegist(bool bIsTryRegist);
  void ClickRegistConfirm(bool bIsOk);

 private:
  struct Amount {
    int64_t value = 0, most = 0;
  };
  Amount& edited() { return mode_ == ClickMode::Count ? count_ : price_; }
  void set(Amount& amount, int64_t value);
  void SetPassword(const std::string& code);
  double each() const { return count_.value > 0 ? double(price_.value) / double(count_.value) : 0; }
  bool inWorld() const;
  void draw();
  Delegate__Confirm_Exchange_Register registered_;
  ClickMode mode_ = ClickMode::Count;
  Amount count_, price_;
  bool fresh_ = true;  // the next digit begins anew
};
