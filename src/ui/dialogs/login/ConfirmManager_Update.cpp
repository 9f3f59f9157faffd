#include "ui/dialogs/login/ConfirmManager_Update.h"

#include "engine/InputState.h"

void ConfirmManager_Update::SetConfirm(float fSize, Delegate_ConfirmReceive_Update dele) {
  DownLoadContnets.show();
  LowBundleContents.hide();
  Text_Size = fmt::format("{:.1f}MB", fSize);
  Receive = std::move(dele);
}
void ConfirmManager_Update::SetConfirm(Delegate_ConfirmReceive_Update dele) {
  DownLoadContnets.hide();
  LowBundleContents.show();
  Receive = std::move(dele);
}
void ConfirmManager_Update::answer(bool yes) {
  hide();
  if (const auto receive = Receive) receive(yes);
}
void ConfirmManager_Update::onFrame() {
  if (InputState::wentDown(Key::Back)) ClickCancel();
}
