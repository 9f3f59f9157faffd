#include "ui/dialogs/login/ConfirmManager_Login.h"
#include "world/sound/SoundService.h"

void ConfirmManager_Login::SetConfirm(int btnType, std::string_view content, Delegate_ConfirmReceive_Login dele,
                                      std::string_view title, bool, std::string_view confirmBtn,
                                      std::string_view failBtn) {
  newQuestion();
  Text_Title = title;
  Text_Content = content;
  Text_Confirm = confirmBtn;
  Text_Fail = failBtn;
  SetBtn(btnType);
  Receive = std::move(dele);
}
void ConfirmManager_Login::SetBtn(int type) { Button_Cancel.shown(type != 0); }

void ConfirmManager_Login::ClickConfirm() {
  answer(Receive, true);
  GameMain::SoundEffect("Sound_UI_Confirm", false, true);
}
void ConfirmManager_Login::ClickCancel() {
  answer(Receive, false);
  GameMain::SoundEffect("Sound_UI_Cancle", false, true);
}
