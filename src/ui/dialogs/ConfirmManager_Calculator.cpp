#include "ui/dialogs/ConfirmManager_Calculator.h"

#include "core/Items.h"
#include "core/Numbers.h"
#include "data/npcs/TextData_NPCShopInfo.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_Calculator, ConfirmManager_Calculator, Small, UIHigh, 0)

namespace {
constexpr int mostDigits = 99'999'999;

const _TextData_NPCShopInfo_New* shopRow(int index) {
  return TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New.find(index);
}
}  // namespace

void ConfirmManager_Calculator::begin(int shopRow, int most) {
  _Delegate = {};
  _Delegate_Deal = {};
  _iShopIndex = shopRow;
  _iMaxValue = most;
  Open();
  ClickReset();
}
void ConfirmManager_Calculator::Open(Confirm_Calculator dele, int iIndex, int iMaxValue) {
  begin(iIndex, iMaxValue);
  if (shopRow(iIndex)) _Delegate = std::move(dele);
}
void ConfirmManager_Calculator::Open(Confirm_Calculator_Deal dele, int iIndex, uint64_t Unique, int iMaxValue) {
  begin(iIndex, iMaxValue);
  const _TextData_NPCShopInfo_New* row = shopRow(iIndex);
  if (!row && Unique == 0) return;
  _Delegate_Deal = std::move(dele);
  _Unique = Unique;
  if (!row || row->iCashShop_LimitCnt < 1) return;
  if (const int* bought = GameMain::dic_NpcShopInfo_Limit.find(iIndex))
    _iMaxValue = std::min(iMaxValue, row->iCashShop_LimitCnt - *bought);
}

void ConfirmManager_Calculator::show(int64_t value) {
  _iDataValue = GetValueLimit(value);
  _InputField_Value = grouped(_iDataValue);
  usable(_ConfirmBtn, _iDataValue != 0);
}
void ConfirmManager_Calculator::ClickAdd(int iValue) {
  const int64_t longer = int64_t(_iDataValue) * 10 + iValue;
  show(longer > mostDigits ? _iDataValue : longer);
}
void ConfirmManager_Calculator::ClickDel() { show(_iDataValue / 10); }

void ConfirmManager_Calculator::ClickConfirm() {
  const int value = _iDataValue, row = _iShopIndex;
  if (_Delegate)
    answer(_Delegate, nullptr, row, value);
  else
    answer(_Delegate_Deal, nullptr, value, row, _Unique);
}
