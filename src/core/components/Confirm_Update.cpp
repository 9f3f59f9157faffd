#include "core/components/Confirm_Update.h"

#include "engine/base/TextUnits.h"

void Confirm_Update::Confirm(enum_BtnType btnType, Delegate_ConfirmReceive_Update dele, const std::string& content1,
                             const std::string& content2, const std::string& var, const std::string& title,
                             const std::string& leftBtn, const std::string& rightBtn) {
  show();
  Text_Title = title;
  Text_Content1 = replaced(content1, "|", "\n");
  Text_Content1.shown(!content1.empty());
  Text_Content2 = replaced(content2, "|", "\n");
  Text_Content2.shown(!content2.empty());
  Text_Var = var;
  VarCon.shown(!var.empty());
  Text_LeftBtn = leftBtn;
  Text_RightBtn = rightBtn;
  LeftBtn.shown(btnType == enum_BtnType::TwoBtn);
  RightBtn.shown(btnType != enum_BtnType::NoBtn);
  Receive = std::move(dele);
}

void Confirm_Update::answer(bool confirmed) {
  if (!Receive) return;
  const auto receive = Receive;  // the answer may ask the next question
  Close();
  receive(confirmed);
}
