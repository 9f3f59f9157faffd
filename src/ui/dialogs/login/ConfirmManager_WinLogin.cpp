#include "ui/dialogs/login/ConfirmManager_WinLogin.h"
#include "world/sound/SoundService.h"

void ConfirmManager_WinLogin::Open(LOGIN_TYPE LoginType) {
  _LoginType = LoginType;
  Text_Title = LoginType == LOGIN_TYPE::GOOGLE ? "Google Login" : "Apple Login";
  InputID = "";
  InputPassward = "";
}

void ConfirmManager_WinLogin::ClickConfirm() {
  std::string id = InputID.text();
  if (id.find('@') == std::string::npos) id += "@" + mailDomain;
  if (signIn) signIn(_LoginType, id, InputPassward.text());
  InputPassward = "";
  GameMain::SoundEffect("Sound_UI_Confirm", false, true);
  hide();
}
void ConfirmManager_WinLogin::ClickCancel() {
  InputPassward = "";
  GameMain::SoundEffect("Sound_UI_Cancle", false, true);
  hide();
}
