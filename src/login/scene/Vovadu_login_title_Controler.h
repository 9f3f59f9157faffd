#pragma once
#include "engine/ui/View.h"

class AgreementUIContainer;
class PermissionUIContainer;
class SocialLoginControler;

// The title, and what a new player meets on it: permissions, terms, sign-in.
class Vovadu_login_title_Controler : public View {
 public:
  WIDGETS(Image_Title, Line, Text_Version)
  float fTitleWait = 0.2f, fBtnWait = 0.4f;  // seconds from one step to the next
  Ref<::SocialLoginControler> SocialLoginControler;
  Ref<::AgreementUIContainer> AgreementUIContainer;
  Ref<::PermissionUIContainer> PermissionUIContainer;

  void LoginProcessStart();
  void AllOff();  // nothing of it shows, nothing of it comes any more
  void TitleOn();
  void PermissionCheck();
  void PermissionOK(float fWait);
  void AgreementCheck();
  void AgreementOK();
  void OnSocialLoginControler();

  void onBuilt() override;

 private:
  void next(float wait, const char* step, void (Vovadu_login_title_Controler::*call)());
};
