#pragma once
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

// Asks for a text and hands it over as it was typed; who asked checks it. Only the right button answers.
class UICon_ConfirmWin_Input : public QuestionWindow {
 public:
  WIDGETS(Text_Title, InputField_Input)
  CLICKS(Click_LeftBtn, Click_RightBtn)
  void ConfirmWin_Input(Delegate_ConfirmReceive_Input3 dele, const std::string& strTitle,
                        const std::string& strPlaceholder);
  void Click_LeftBtn() { Close(); }
  void Click_RightBtn() { answer(Receive, nullptr, InputField_Input.text()); }

 private:
  Delegate_ConfirmReceive_Input3 Receive;
};
