#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

using Delegate_ConfirmReceive_Up = std::function<void(bool bConfirm)>;

// Notices and questions of the start-up.
class ConfirmManager_UpdateScene : public View {
 public:
  WIDGETS(Text_Title, Text_Content, Button_Cancel)
  CLICKS(ClickConfirm, ClickCancel)
  Delegate_ConfirmReceive_Up Receive;

  void SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Up dele, std::string_view title);
  void SetBtn(int type);  // 0: one button
  void ClickConfirm();
  void ClickCancel();
};
