#include "ui/dialogs/login/ConfirmManager_WinLogin.h"

#include "ui/dialogs/login/DialogSound.h"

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
  playDialogSound("Sound_UI_Confirm");
  hide();
}
void ConfirmManager_WinLogin::ClickCancel() {
  InputPassward = "";
  playDialogSound("Sound_UI_Cancle");
  hide();
}
