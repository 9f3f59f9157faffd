#pragma once
#include "ui/dialogs/MessageWindow.h"

// The game's question: yes or no. Closing it says no.
class UICon_ConfirmWin_Type1 : public MessageWindow {
 public:
  void ConfirmWin(enum_BtnType btnType, Delegate_ConfirmReceive_Type1 dele, const std::string& content1,
                  const std::string& content2, const std::string& var, const std::string& title,
                  const std::string& leftBtn, const std::string& rightBtn);
  void Click_LeftBtn() override { answer(Receive, "Sound_UI_Cancle", false, false, 0, 0, 0, ""); }
  void Click_RightBtn() override { answer(Receive, "Sound_UI_Confirm", true, false, 0, 0, 0, ""); }
  void Close() override { Click_LeftBtn(); }
};
