#include "login/scene/Vovadu_login_title_Controler.h"

#include "engine/scene/Tween.h"
#include "engine/services/Permissions.h"
#include "engine/services/Preferences.h"
#include "login/identity/SocialLoginControler.h"
#include "login/scene/AgreementUIContainer.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/PermissionUIContainer.h"
#include "startup/SceneProcess.h"

void Vovadu_login_title_Controler::onBuilt() {
  SocialLoginControler = object().descendant("SocialLoginControler")->need<::SocialLoginControler>();
  AgreementUIContainer = object().descendant("AgreementUIContainer")->need<::AgreementUIContainer>();
  PermissionUIContainer = object().descendant("PermissionUIContainer")->need<::PermissionUIContainer>();
  AllOff();
}

void Vovadu_login_title_Controler::next(float wait, const char* step, void (Vovadu_login_title_Controler::*call)()) {
  callLater(step, wait, [this, call] { (this->*call)(); });
}

void Vovadu_login_title_Controler::AllOff() {
  cancelAllCalls();
  Image_Title.hide();
  SocialLoginControler->hide();
  PermissionUIContainer->hide();
  AgreementUIContainer->hide();
}

void Vovadu_login_title_Controler::LoginProcessStart() {
  GameMain::LoginUIMnanger->IsFirstLogin = true;
  AllOff();
  next(fTitleWait, "TitleOn", &Vovadu_login_title_Controler::TitleOn);
}

void Vovadu_login_title_Controler::TitleOn() {
  show();
  Image_Title.show();
  tween(Image_Title.object(), 0, 1, 0.8, [this](float written) {
    Image_Title.alpha(written);
    Line.fill(written);
  });
  if (GameMain::sceneProcess) Text_Version = GameMain::sceneProcess->GetVersionString();
  const Permissions& permissions = Services::get<Permissions>();
  bool granted = true;
  for (const auto& one : ::PermissionUIContainer::needed()) granted &= permissions.granted(one.permission);
  if (granted) return PermissionOK(fBtnWait);
  next(fBtnWait, "PermissionCheck", &Vovadu_login_title_Controler::PermissionCheck);
}

void Vovadu_login_title_Controler::PermissionCheck() { PermissionUIContainer->show(); }
void Vovadu_login_title_Controler::PermissionOK(float fWait) {
  PermissionUIContainer->hide();
  if (Preferences::has("AgreementCheck"))
    next(fWait, "OnSocialLoginControler", &Vovadu_login_title_Controler::OnSocialLoginControler);
  else
    next(fWait, "AgreementCheck", &Vovadu_login_title_Controler::AgreementCheck);
}

void Vovadu_login_title_Controler::AgreementCheck() {
  AgreementUIContainer->show();
  AgreementUIContainer->Open();
}
void Vovadu_login_title_Controler::AgreementOK() {
  AgreementUIContainer->hide();
  Preferences::set("AgreementCheck", 1);
  next(fTitleWait, "OnSocialLoginControler", &Vovadu_login_title_Controler::OnSocialLoginControler);
}

void Vovadu_login_title_Controler::OnSocialLoginControler() {
  if (GameMain::LoginUIMnanger->step().screen != LoginStep::SignIn) return;
  SocialLoginControler->show();
  SocialLoginControler->On();
}
