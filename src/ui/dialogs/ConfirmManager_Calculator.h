#pragma once
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

// A keypad that asks how many: to buy, sell or move. Closing it answers nothing.
class ConfirmManager_Calculator : public QuestionWindow {
 public:
  WIDGETS(_InputField_Value, _ConfirmBtn)
  CLICKS_EACH(10, ClickAdd)
  CLICKS(ClickDel, ClickReset, ClickMax, ClickPlus, ClickConfirm)

  using UICon::Open;
  void Open(Confirm_Calculator dele, int iIndex, int iMaxValue);  // iIndex: what the shop sells
  void Open(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iMaxValue);
  void ClickAdd(int iValue);  // a digit
  void ClickDel();
  void ClickReset() { show(0); }
  void ClickMax() { show(_iMaxValue); }
  void ClickPlus(int iValue) { show(int64_t(_iDataValue) + iValue); }
  void ClickConfirm();
  int GetValueLimit(int64_t iValue) const { return int(std::clamp<int64_t>(iValue, 0, std::max(_iMaxValue, 0))); }

 private:
  void begin(int shopRow, int most);
  void show(int64_t value);
  Confirm_Calculator _Delegate;
  Confirm_Calculator_Deal _Delegate_Deal;
  int _iShopIndex = 0, _iDataValue = 0, _iMaxValue = 2'000'000'000;
  uint64_t _Unique = 0;
};
