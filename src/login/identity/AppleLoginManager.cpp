#include "login/identity/AppleLoginManager.h"

#include "core/AppHooks.h"
#include "core/Hub.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Cipher.h"
#include "engine/services/Http.h"
#include "engine/services/Identity.h"
#include "engine/services/Json.h"
#include "engine/services/Preferences.h"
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

std::string AppleLoginManager::GenerateRandomString(int length) {
  constexpr std::string_view alphabet = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";
  std::string text;
  while (int(text.size()) < length)
    for (const char byte : Cipher::randomBytes(16))
      if (uint8_t(byte) < alphabet.size() && int(text.size()) < length) text += alphabet[uint8_t(byte)];
  return text;
}
std::string AppleLoginManager::GenerateSHA256NonceFromRawNonce(const std::string& rawNonce) {
  return Cipher::hex(Cipher::sha256(rawNonce));
}

void AppleLoginManager::OnClickSignInWithApple() {
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  login.waitFor(LoginStep::Answer);
  get<SocialLoginControler>()->ButtonContainer.hide();
  signIn_.stop();
  if (!Services::get<AppleSignIn>().supported()) {
    signIn_ = login.start(provider());
    return;
  }
  app::SetLog("AppleLoginManager/OnClickSignInWithApple()");
  signIn_ = login.start(native());
}

Routine AppleLoginManager::native() {
  const Ref<LoginUIMnanger> login = GameMain::LoginUIMnanger;
  const std::string rawNonce = GenerateRandomString(32), hashed = GenerateSHA256NonceFromRawNonce(rawNonce);
  const Later<AppleSignIn::Tokens> apple = Services::get<AppleSignIn>().signIn(hashed);
  co_await apple;
  const AppleSignIn::Tokens tokens = apple.get();
  if (tokens.answer.outcome != Answer::Done) {
    login->SetLog("AppleLoginManager/the sign-in on the device failed");
    backToSignIn();
    co_return;
  }
  const Identity::Credential credential{.provider = Identity::Provider::Apple,
                                        .idToken = tokens.answer.text,
                                        .nonce = rawNonce,
                                        .authorizationCode = tokens.authorizationCode};
  const Later<Answer> identity = Services::get<Identity>().signIn(credential);
  co_await identity;
  if (!signedIn(identity.get(), "SignInWithCredentialAsync")) {
    backToSignIn();
    co_return;
  }
  if (const auto user = Services::get<Identity>().user()) {
    app::SetLog("AppleLoginManager/FirebaseLogin Success DisplayName : " + user->name);
    app::SetLog("AppleLoginManager/FirebaseLogin Success UserId : " + user->id);
  }
  login->QarvoLogin(SocialLoginType::Apple);
  GameMain::SetAppleLogin(tokens.authorizationCode);
}

Routine AppleLoginManager::provider() {
  const Ref<LoginUIMnanger> login = GameMain::LoginUIMnanger;
  const Identity::Credential credential{
      .provider = Identity::Provider::Apple, .scopes = {"email", "name"}, .parameters = {{"language", "ko"}}};
  const Later<Answer> identity = Services::get<Identity>().signIn(credential);
  co_await identity;
  if (signedIn(identity.get(), "SignInWithProviderAsync"))
    login->QarvoLogin(SocialLoginType::Apple);
  else
    backToSignIn();
}

void GameMain::SetAppleLogin(const std::string& authorizationCode) { instance->start(AppleLogin(authorizationCode)); }

Routine GameMain::AppleLogin(std::string authorizationCode) {
  co_await nextFrame;
  const std::string* secret = TextDataHolder::GetTextData_Define().find("SecretKey");
  const BuildSettings& build = BuildSettings::current();
  if (!secret || build.appleTokenAddress.empty()) co_return;
  const Http::Form form{{"client_id", build.appleServiceId},
                        {"client_secret", *secret},
                        {"grant_type", "authorization_code"},
                        {"code", authorizationCode}};
  const Http::Transfer request = Http::post(build.appleTokenAddress, form);
  co_await request;
  const Json reply = Json::parse(request.get().text);
  if (request.get().error.empty() && reply.has("refresh_token"))
    Preferences::set("AccessKey", reply["refresh_token"].text());
}
