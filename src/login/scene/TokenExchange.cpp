// From a sign-in with the identity service to the account token that the game server takes.
#include <cmath>

#include "core/AppHooks.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Cipher.h"
#include "engine/services/Device.h"
#include "engine/services/Http.h"
#include "engine/services/Identity.h"
#include "engine/services/Json.h"
#include "engine/services/Preferences.h"
#include "login/identity/UICon_Confirm_Security.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"

using std::chrono::system_clock;

namespace {
void quit(bool confirmed) {
  Log::log("SelectChar_ConfirmRecive : {}", confirmed ? "True" : "False");
  app::ForceQuit();
}

// A token that the identity service made, or what it said instead.
bool succeeded(const Answer& answer, std::string_view what) {
  if (answer.outcome == Answer::Cancelled) Log::error("{} was canceled.", what);
  if (answer.outcome == Answer::Failed) Log::error("{} encountered an error: {}", what, answer.text);
  return answer.outcome == Answer::Done;
}
}  // namespace

void LoginUIMnanger::QarvoLogin(SocialLoginType socialLoginType) {
  SetLog("socialLoginType : " + nameOf(socialLoginType));
  waitFor(LoginStep::Answer);
  signIn_.stop();  // a second tap doesn't exchange twice
  signIn_ = start(identityToken(socialLoginType));
}

Routine LoginUIMnanger::identityToken(SocialLoginType kind) {
  co_await seconds(0.5);
  Identity& identity = Services::get<Identity>();
  const std::optional<Identity::User> user = identity.user();
  SetLog("_QarvoLogin/auth.CurrentUser : " + (user ? user->id : ""));
  if (!user) {
    Log::error("the identity token: nobody is signed in");
    LoginProcessStart();
    co_return;
  }
  const Later<Answer> token = identity.freshToken();
  co_await token;
  if (!succeeded(token.get(), "the identity token")) {
    LoginProcessStart();
    co_return;
  }
  SetLog("_QarvoLogin/the identity token has come");
  co_await GetToken(kind, token.get().text, user->id);
}

Routine LoginUIMnanger::GetToken(SocialLoginType socialLoginType, std::string idToken, std::string UserId) {
  signInFailed_ = false;
  SetLog("SocialLoginType : " + nameOf(socialLoginType));
  SetLog("UserID  : " + UserId);
  Http::Form form{{"gtoken", idToken}, {"userId", UserId}, {"device_id", GetDeviceUID()}};
  const std::string kind = nameOf(socialLoginType);
  if (socialLoginType != SocialLoginType::None && !kind.empty()) form.push_back({"loginType", kind});
  form.push_back({"os", "ANDROID"});
  SetLog("Login GetToken! - " + DEFINE_URL::strVerifyTokenURL);
  const Http::Transfer request = Http::post(DEFINE_URL::strVerifyTokenURL, form);
  co_await request;

  const auto again = [this](bool yes) { LoginProcessStart_ConfirmRecive(yes); };
  if (const std::string failure = request.get().failure(); !failure.empty()) {
    tell("서버에 접속할수 없습니다.", again);
    SetLog("LoginUIMnanger/GetToken - ERROR : " + failure);
    co_return;
  }
  const Json reply = Json::parse(request.get().text);
  const int result = reply["result"].number(-1);
  switch (result) {
    case 0:
      keepToken(reply["acc_jwt"].text(), socialLoginType);
      goOnWithToken();
      break;
    case 2: tell("서버 점검중입니다 - 2.", quit); break;
    case 3: tell("계정 생성이 제한된 IP입니다.", quit); break;
    case 4: tell("접근이 제한된 IP입니다.", quit); break;
    case 10:
      keepToken(reply["acc_jwt"].text(), socialLoginType);
      if (GameMain::sceneProcess && GameMain::sceneProcess->IOSReview) {
        goOnWithToken();
        break;
      }
      strDeviceGToken = idToken;
      enum_SocialLoginType = socialLoginType;
      ask("기기 인증이 필요합니다. \n 인증을 하시겠습니까?", [this](bool yes) { DeviceSecurity(yes); });
      break;
    default: tell(fmt::format("실패하였습니다. : {}", result), again);
  }
}

void LoginUIMnanger::keepToken(const std::string& token, SocialLoginType kind) {
  Preferences::set("Token_JWT", token);
  Preferences::set("SocialLoginType", int(kind));
}

// With a device whose clock is wrong every token is over at once: then the player hears of it.
void LoginUIMnanger::goOnWithToken() {
  if (JWTExpCheck()) {
    expiredTokens_ = 0;
    SetLog("LoginOKGameStart");
    return LoginOKGameStart();
  }
  SetLog("LoginProcessStart");
  if (++expiredTokens_ == 1) return LoginProcessStart();
  tell("로그인 유효 시간이 지났습니다.\n기기의 날짜와 시간을 확인해 주세요.",
       [this](bool yes) { LoginProcessStart_ConfirmRecive(yes); });
}

bool LoginUIMnanger::JWTExpCheck() const {
  const std::string token = Preferences::text("Token_JWT");
  const auto parts = split(token, ".");
  const auto payload = parts.size() == 3 ? Cipher::fromBase64Url(parts[1]) : std::nullopt;
  const std::optional<int> exp = payload ? Json::parse(*payload)["exp"].integer() : std::nullopt;
  if (!exp) {
    SetLog("Invalid token!");
    return false;
  }
  const int now = GetTimestamp();
  SetLog(fmt::format("LoginUIMnanger/JWTExpCheck - GetTimestamp : {}", now));
  SetLog(fmt::format("LoginUIMnanger/JWTExpCheck - exp : {}", *exp));
  return now < *exp;
}

int LoginUIMnanger::GetTimestamp() { return GetTimestamp(Clock::now()); }
int LoginUIMnanger::GetTimestamp(system_clock::time_point dateTime) {
  return int(std::nearbyint(std::chrono::duration<double>(dateTime.time_since_epoch()).count()));
}

std::string LoginUIMnanger::GetDeviceUID() {
  const std::string known = Preferences::text("DeviceUID", " ");
  if (known != " ") return known;
  const std::string device = replaced(Services::get<Device>().facts().id, " - ", " ");
  Preferences::set("DeviceUID", device);
  Preferences::save();
  return device;
}

void LoginUIMnanger::SetMarketing(bool bmark) {
  Device& device = Services::get<Device>();
  if (bmark && device.facts().platform == Platform::Android) strPhoneNum = device.phoneNumber().value_or("");
}

// --- certification of the device

void LoginUIMnanger::DeviceSecurity(bool bConfirm) {
  if (!bConfirm) return app::ForceQuit();
  waitFor(LoginStep::Nothing);
  _Confirm_Security->show();
  _Confirm_Security->Open(GetDeviceUID(), strDeviceGToken, enum_SocialLoginType, SecurityType::LoginBefore);
}
void LoginUIMnanger::SecurityCharacterCreate() {
  _Confirm_Security_CharacterCreate->show();
  _Confirm_Security_CharacterCreate->Open(GetDeviceUID(), strDeviceGToken, enum_SocialLoginType,
                                          SecurityType::LoginBefore);
}
