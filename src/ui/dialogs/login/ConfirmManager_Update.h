#pragma once
#include "engine/Precompiled.h"
#include "engine/ui/View.h"

using Delegate_ConfirmReceive_Update = std::function<void(bool confirm)>;

// Asks before a large download, or, without a size, whether a device with little memory takes the smaller content.
class ConfirmManager_Update : public View {
 public:
  WIDGETS(DownLoadContnets, LowBundleContents, Text_Size)
  CLICKS(ClickConfirm, ClickCancel)
  Delegate_ConfirmReceive_Update Receive;

  void SetConfirm(float fSize, Delegate_ConfirmReceive_Update dele);  // in MB
  void SetConfirm(Delegate_ConfirmReceive_Update dele);
  void ClickConfirm() { answer(true); }
  void ClickCancel() { answer(false); }
  void onFrame() override;

 private:
  void answer(bool yes);
};
