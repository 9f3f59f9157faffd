#pragma once
#include "ui/dialogs/Answers.h"
#include "ui/dialogs/QuestionWindow.h"

// A question with a box to tick, mostly "don't ask again". The back key closes it without an answer.
class UICon_Confirm_Check : public QuestionWindow {
 public:
  WIDGETS(Text_Title, Text_Content, Text_CheckBox_Title, Text_AcceptBtn, obj_CheckBox)
  CLICKS(Click_LeftBtn, Click_RightBtn, Click_CheckBox)

  // What is empty stays as the last question had it.
  void Confirm(Delegate_Confirm_Check dele, const std::string& title, const std::string& content,
               const std::string& checkText, const std::string& btnText, bool bCheck);
  void Click_LeftBtn() { answer(receive, "Sound_UI_Cancle", false, obj_CheckBox.shown()); }
  void Click_RightBtn() { answer(receive, "Sound_UI_Check", true, obj_CheckBox.shown()); }
  void Click_CheckBox() { tick(obj_CheckBox); }
  void OpenSound() override { UICon::OpenSound(); }

 private:
  Delegate_Confirm_Check receive;
};
