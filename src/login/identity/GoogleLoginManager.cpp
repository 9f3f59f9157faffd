#include "login/identity/GoogleLoginManager.h"

#include "engine/services/Identity.h"
#include "login/identity/Answers.h"
#include "login/identity/SocialLoginControler.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/BuildSettings.h"

namespace {
using login::signedIn;
void backToSignIn() {
  if (GameMain::LoginUIMnanger) GameMain::LoginUIMnanger->LoginProcessStart();
}
}  // namespace

void GoogleLoginManager::onAttached() { webClientId = BuildSettings::current().googleClientId; }

const std::string& GoogleLoginManager::GetConfiguration() const {
  Log::log("WedClientID : {}", webClientId);
  return webClientId;
}

void GoogleLoginManager::OnClickGoogleLogin() {
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  login.waitFor(LoginStep::Answer);
  login.SetLog("GoogleLoginManager/GoogleLoginBtnOnClick()");
  get<SocialLoginControler>()->ButtonContainer.hide();
  GoogleSignIn& google = Services::get<GoogleSignIn>();
  if (!google.configured()) google.configure(GetConfiguration());
  signIn_.stop();
  signIn_ = login.start(signIn());  // the panel hides meanwhile
}

Routine GoogleLoginManager::signIn() {
  const Ref<LoginUIMnanger> login = GameMain::LoginUIMnanger;
  const Later<Answer> google = Services::get<GoogleSignIn>().signIn();
  co_await google;
  const Answer account = google.get();
  login->SetLog(fmt::format("GoogleLoginManager/OnAuthenticationFinished() : {}",
                            account.outcome == Answer::Failed ? "True" : "False"));
  if (account.outcome != Answer::Done) {
    const bool cancelled = account.outcome == Answer::Cancelled;
    login->SetLog(cancelled              ? "GoogleLoginManager/Canceled"
                  : account.text.empty() ? "GoogleLoginManager/Got Unexpected Exception?!?"
                                         : "GoogleLoginManager/Got Error: " + account.text);
    backToSignIn();
    co_return;
  }
  login->SetLog("GoogleLoginManager/Google SignIn Success");

  const Identity::Credential credential{.provider = Identity::Provider::Google, .idToken = account.text};
  const Later<Answer> identity = Services::get<Identity>().signIn(credential);
  co_await identity;
  if (!signedIn(identity.get(), "SignInWithCredentialAsync")) {
    backToSignIn();
    co_return;
  }
  if (const auto user = Services::get<Identity>().user())
    Log::log("User signed in successfully: {} / {}", user->id, user->id);
  login->QarvoLogin(SocialLoginType::Google);
}
