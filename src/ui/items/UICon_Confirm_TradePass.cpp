#include "ui/items/UICon_Confirm_TradePass.h"

#include "engine/base/TextUnits.h"
#include "ui/Helpers.h"

WINDOW(UICon_Confirm_TradePass, UICon_Confirm_TradePass, Small, UIHigh, 0)
OPENS(Confirm_Win_TradePass, UICon_Confirm_TradePass, Open)

void UICon_Confirm_TradePass::onBuilt() {
  _TradePass_Input.onEdit([this](const std::string&) { InputPassword(); });
}
void UICon_Confirm_TradePass::Open(Delegate_Confirm_Win_TradePassExchange _delegate, const std::string&,
                                   const std::string&, uint32_t uiProductID) {
  _TradePass_Delegate = {};  // a question that this one replaces stays without an answer
  UICon::Open();
  _TradePass_Delegate = std::move(_delegate);
  _uiProductID = uiProductID;
  _TradePass_Input.setQuietly("");
  _TradePass_Input.control().focus();
  InputPassword();
}
bool UICon_Confirm_TradePass::complete() const { return u16len(_TradePass_Input.text()) == 6; }
void UICon_Confirm_TradePass::InputPassword() { usable(_Confirm_Btn, complete()); }
void UICon_Confirm_TradePass::answer(bool confirmed, const std::string& password) {
  const auto heard = std::exchange(_TradePass_Delegate, {});
  UICon::Close();
  if (heard) heard(confirmed, _uiProductID, password);
}
void UICon_Confirm_TradePass::ClickConfirm() {
  if (complete()) answer(true, _TradePass_Input.text());
}
void UICon_Confirm_TradePass::Close() { answer(false, ""); }
