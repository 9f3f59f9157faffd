#pragma once
#include "engine/Precompiled.h"
#include "ui/dialogs/OlderDialog.h"

using Delegate_ConfirmReceive_Login = std::function<void(bool bConfirm)>;

// Every question and notice while the login scene is up. Show it first, then say what it asks.
class ConfirmManager_Login : public OlderDialog {
 public:
  WIDGETS(Text_Title, Text_Content, Button_Cancel, Text_Confirm, Text_Fail)
  CLICKS(ClickConfirm, ClickCancel, ClickBG, Close)

  void SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Login dele,
                  std::string_view title = "알림", bool bCelebrate = false, std::string_view confirmBtn = "확인",
                  std::string_view failBtn = "취소");
  void SetBtn(int type);  // 0: one button
  void ClickConfirm() override;
  void ClickCancel() override;

 private:
  bool declinable() const override { return Button_Cancel.shown(); }
  Delegate_ConfirmReceive_Login Receive;
};
