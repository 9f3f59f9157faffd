#pragma once
#include "core/enum_BtnType.h"
#include "engine/ui/View.h"

// The question of the update screen, before any other screen exists.
class Confirm_Update : public View {
 public:
  using Delegate_ConfirmReceive_Update = std::function<void(bool confirmed)>;
  WIDGETS(Text_Title, Text_Content1, Text_Content2, VarCon, Text_Var, LeftBtn, RightBtn, Text_LeftBtn, Text_RightBtn)
  CLICKS(Click_LeftBtn, Click_RightBtn)

  // What is empty is not shown; "|" breaks a line. One button: the right one.
  void Confirm(enum_BtnType btnType, Delegate_ConfirmReceive_Update dele, const std::string& content1,
               const std::string& content2, const std::string& var, const std::string& title,
               const std::string& leftBtn, const std::string& rightBtn);
  void Click_LeftBtn() { answer(false); }
  void Click_RightBtn() { answer(true); }
  void Close() { hide(); }

 private:
  void answer(bool confirmed);
  Delegate_ConfirmReceive_Update Receive;
};
