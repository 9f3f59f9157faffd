#include "login/identity/FaceBookLoginManager.h"

#include "engine/services/Preferences.h"
#include "login/identity/SocialLoginControler.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/BuildSettings.h"

void FaceBookLoginManager::OnClickFacebookLogin() {
  const BuildSettings& build = BuildSettings::current();
  if (build.testTokens.empty()) return;
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  login.waitFor(LoginStep::Answer);
  login.SetLog("FaceBookLoginManager/OnClickFacebookLogin()");
  get<SocialLoginControler>()->ButtonContainer.hide();
  Preferences::set("Token_JWT",
                   build.testTokens[std::min(size_t(build.defaultTestToken), build.testTokens.size() - 1)]);
  login.LoginOKGameStart();
}
