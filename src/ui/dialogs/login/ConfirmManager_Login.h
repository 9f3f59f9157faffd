#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

using Delegate_ConfirmReceive_Login = std::function<void(bool bConfirm)>;

// Every question and notice while the login scene is up. Show it first, then say what it asks. It hides only after the
// answer was taken: a question that follows waits for a later frame.
class ConfirmManager_Login : public View {
 public:
  WIDGETS(Text_Title, Text_Content, Button_Cancel, Text_Confirm, Text_Fail)
  CLICKS(ClickConfirm, ClickCancel, ClickBG, Close)
  Delegate_ConfirmReceive_Login Receive;

  void SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Login dele,
                  std::string_view title = "알림", bool bCelebrate = false, std::string_view confirmBtn = "확인",
                  std::string_view failBtn = "취소");
  void SetBtn(int type);  // 0: one button
  void ClickConfirm();
  void ClickCancel();
  void ClickBG();
  void Close() { ClickBG(); }
};
