#pragma once
#include "core/enum_BtnType.h"
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

// Up to two lines, a value and two buttons: no on the left, yes on the right.
class MessageWindow : public QuestionWindow {
 public:
  WIDGETS(Text_Title, Text_Content1, Text_Content2, VarCon, Text_Var, Text_LeftBtn, Text_RightBtn, LeftBtn, RightBtn)
  CLICKS(Click_LeftBtn, Click_RightBtn)
  virtual void Click_LeftBtn() { answer(Receive, nullptr, false, false, 0, 0, 0, ""); }
  virtual void Click_RightBtn() { answer(Receive, nullptr, true, false, 0, 0, 0, ""); }
  std::string layoutName() const override { return "MessageWindow"; }

 protected:
  void ask(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
           const std::string& content2, const std::string& var, const std::string& title, const std::string& leftBtn,
           const std::string& rightBtn);
  Delegate_ConfirmReceive_Type1 Receive;
};
