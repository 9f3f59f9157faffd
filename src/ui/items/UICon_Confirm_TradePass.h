#pragma once
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/UICon.h"

// The password that a seller has given to his buyer: six digits.
class UICon_Confirm_TradePass : public UICon {
 public:
  WIDGETS(_TradePass_Input, _Confirm_Btn)
  CLICKS(ClickConfirm, ClickCancel)
  using UICon::Open;
  void Open(Delegate_Confirm_Win_TradePassExchange _delegate, const std::string& var, const std::string& title,
            uint32_t uiProductID);
  void InputPassword();
  void ClickConfirm();
  void ClickCancel() { Close(); }
  void Close() override;
  void onBuilt() override;

 private:
  bool complete() const;
  void answer(bool confirmed, const std::string& password);
  Delegate_Confirm_Win_TradePassExchange _TradePass_Delegate;
  uint32_t _uiProductID = 0;
};
