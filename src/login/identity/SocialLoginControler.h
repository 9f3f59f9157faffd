#pragma once
#include "engine/ui/View.h"
#include "login/identity/AppleLoginManager.h"
#include "login/identity/FaceBookLoginManager.h"
#include "login/identity/GoogleLoginManager.h"

// The ways to sign in. Developers' builds also take the name of a test account.
class SocialLoginControler : public View {
 public:
  WIDGETS(ButtonContainer)
  Widgets Button_Social{this, "Button_Social", 4};  // Google, Apple, any test account, the default one
  CLICKS(ClickGoogle, ClickApple, ClickDefaultAccount, OnClickGuestLogin)
  Ref<::GoogleLoginManager> GoogleLoginManager;
  Ref<::FaceBookLoginManager> FaceBookLoginManager;
  Ref<::AppleLoginManager> AppleLoginManager;

  void On();
  void ConfirmRecive(bool bConfirm, int type, const std::string& name);
  void Error_ConfirmRecive(bool bConfirm);
  void OnClickGuestLogin();
  void DelayOpen();
  void LogOut_Receive(bool bConfirm);
  void ClickGoogle() { GoogleLoginManager->OnClickGoogleLogin(); }
  void ClickApple() { AppleLoginManager->OnClickSignInWithApple(); }
  void ClickDefaultAccount() { FaceBookLoginManager->OnClickFacebookLogin(); }

  void onBuilt() override;
  void onDisabled() override;

 private:
  void openDeveloperDialog();
};
