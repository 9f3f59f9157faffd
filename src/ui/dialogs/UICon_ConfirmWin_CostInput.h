#pragma once
#include "data/CostType.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

// Asks for an amount of money, beside what there is of it. Who asked checks the amount.
class UICon_ConfirmWin_CostInput : public QuestionWindow {
 public:
  WIDGETS(Text_Title, Text_HoldingAmountT, Image_HoldingAmount_CostType, Text_HoldingAmount, InputField_Input,
          Obj_Explain, Text_Explain)
  CLICKS(Click_LeftBtn, Click_RightBtn)

  // A start value of 0 leaves the input empty.
  void ConfirmWin_CostInput(Delegate_ConfirmReceive_Input4 dele, const std::string& strTitle,
                            const std::string& strHoldT, uint32_t _UInt32_Hold, const std::string& strPlaceholder,
                            const std::string& strExplain, uint32_t _UInt32_Default, enum_CostType CostType);
  void ConfirmWin_CostInput(Delegate_ConfirmReceive_Input5 dele, const std::string& strTitle,
                            const std::string& strHoldT, int64_t _int64_Hold, const std::string& strPlaceholder,
                            const std::string& strExplain, int64_t _Int64_Default, enum_CostType CostType);
  void Click_LeftBtn() { Close(); }
  void Click_RightBtn();

 private:
  void askFor(const std::string& title, const std::string& holdT, int64_t hold, const std::string& placeholder,
              const std::string& explain, int64_t start, enum_CostType type);
  template <class Amount>
  bool hand(std::function<void(Amount)>& asker);

  Delegate_ConfirmReceive_Input4 Receive;
  Delegate_ConfirmReceive_Input5 Receive_i64;
};
