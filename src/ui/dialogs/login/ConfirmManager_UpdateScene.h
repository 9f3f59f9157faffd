#pragma once
#include "engine/Precompiled.h"
#include "ui/dialogs/OlderDialog.h"

using Delegate_ConfirmReceive_Up = std::function<void(bool bConfirm)>;

// Notices and questions of the start-up.
class ConfirmManager_UpdateScene : public OlderDialog {
 public:
  WIDGETS(Text_Title, Text_Content, Button_Cancel)
  CLICKS(ClickConfirm, ClickCancel)

  void SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Up dele, std::string_view title);
  void SetBtn(int type);  // 0: one button
  void ClickConfirm() override;
  void ClickCancel() override { answer(Receive, false); }
  void onFrame() override;

 private:
  bool declinable() const override { return Button_Cancel.shown(); }
  Delegate_ConfirmReceive_Up Receive;
};
