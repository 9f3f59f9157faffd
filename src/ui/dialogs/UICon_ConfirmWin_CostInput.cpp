#include "ui/dialogs/UICon_ConfirmWin_CostInput.h"

#include <charconv>

#include "core/Costs.h"
#include "core/Numbers.h"
#include "core/Texts.h"
#include "ui/Toasts.h"
#include "ui/framework/UIManager.h"

WINDOW(UICon_Confirm_CostInput, UICon_ConfirmWin_CostInput, Small, UIHigh, 0)

void UICon_ConfirmWin_CostInput::askFor(const std::string& title, const std::string& holdT, int64_t hold,
                                        const std::string& placeholder, const std::string& explain, int64_t start,
                                        enum_CostType type) {
  Open();
  Text_Title = title;
  Text_HoldingAmountT = holdT;
  Image_HoldingAmount_CostType.sprite(UIManager::GetCostIconStr(type));
  Text_HoldingAmount = grouped(hold);
  InputField_Input.placeholder(placeholder);
  InputField_Input = start ? std::to_string(start) : "";
  InputField_Input.control().proposed = start != 0;
  showValue(Obj_Explain, Text_Explain, explain);
  Receive = {};
  Receive_i64 = {};
}
void UICon_ConfirmWin_CostInput::ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4 dele, const std::string& strTitle,
                                                      const std::string& strHoldT, uint32_t _UInt32_Hold,
                                                      const std::string& strPlaceholder, const std::string& strExplain,
                                                      uint32_t _UInt32_Default, enum_CostType CostType) {
  askFor(strTitle, strHoldT, _UInt32_Hold, strPlaceholder, strExplain, _UInt32_Default, CostType);
  Receive = std::move(dele);
}
void UICon_ConfirmWin_CostInput::ConfirmWin_CostInput(Delegate_ConfirmReceive_Input5 dele, const std::string& strTitle,
                                                      const std::string& strHoldT, int64_t _int64_Hold,
                                                      const std::string& strPlaceholder, const std::string& strExplain,
                                                      int64_t _Int64_Default, enum_CostType CostType) {
  askFor(strTitle, strHoldT, _int64_Hold, strPlaceholder, strExplain, _Int64_Default, CostType);
  Receive_i64 = std::move(dele);
}

// False when the text is no amount or the asker failed: then the question still stands.
template <class Amount>
bool UICon_ConfirmWin_CostInput::hand(std::function<void(Amount)>& asker) {
  const std::string& text = InputField_Input.text();
  Amount amount = 0;
  if (std::from_chars(text.data(), text.data() + text.size(), amount).ec != std::errc()) return false;
  const auto tell = std::exchange(asker, {});
  if (guarded("handing over an amount", [&] { tell(amount); })) return true;
  asker = tell;
  return false;
}
void UICon_ConfirmWin_CostInput::Click_RightBtn() {
  const std::string& text = InputField_Input.text();
  if ((!Receive && !Receive_i64) || text.find_first_not_of("0123456789") != std::string::npos) return;
  if (Receive ? hand(Receive) : hand(Receive_i64)) {
    if (!Receive && !Receive_i64) Close();
  } else {
    toast(tr("UI.COST.INPUT.ERROR.MSG.1"));
  }
}
