#include "login/identity/UICon_Confirm_Security.h"

#include "core/Account.h"
#include "core/Texts.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "engine/services/Device.h"
#include "engine/services/Http.h"
#include "engine/services/Json.h"
#include "engine/services/Preferences.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectCharManager.h"
#include "login/session/CharacterChoice.h"
#include "login/session/Login.h"
#include "net/Handler.h"
#include "net/NetworkMain.h"
#include "startup/EndpointUrls.h"
#include "ui/Helpers.h"
#include "ui/dialogs/FeatureWindows.h"

WINDOW(UICon_Confirm_Security, UICon_Confirm_Security, Small, UIHigh, 0)

namespace {
constexpr float codeHolds = 180;
constexpr Color ticked{1, 0.9f, 0.35f, 1}, unticked{0.8f, 0.8f, 0.8f, 1};

const net::Reply onSMS(+[](const SP_REQUEST_ACCOUNT_SMS& reply) {
  NetworkProcess::ReceiveAccountSMS(reply.i32Result);
});

std::optional<int> resultOf(const Http::Reply& reply) {  // none: nobody has answered, he may ask again
  const std::string failure = reply.failure();
  if (failure.empty()) return Json::parse(reply.text)["result"].integer();
  Log::log("{}", failure);
  return {};
}

bool loginShows() { return GameMain::LoginUIMnanger && GameMain::LoginUIMnanger->activeSelf(); }
const Attach inTheGame(UIManager::askSecurity.fill,
                       [](UICon& window, std::string device, std::string token, SocialLoginType kind, int where) {
                         dynamic_cast<UICon_Confirm_Security&>(window).Open(device, token, kind, SecurityType(where));
                       });
}  // namespace

// --- a step

void Securitys::onBuilt() {
  Input_PhoneNumber.onEdit([this](const std::string&) { InputFieldCheck(); });
  Input_MessageCode.onEdit([this](const std::string&) { InputFieldCheck(); });
}
void Securitys::onEnabled() {
  if (_Type == SecurityConfirm_Type::Second) usable(Button_Next, false);
}
CertificationScreen& Securitys::screen() const { return above<CertificationScreen>(*this); }

void Securitys::CheckBox() {
  if (_Type != SecurityConfirm_Type::Second) return;
  bCheckBox = !bCheckBox;
  CheckBoxActive(bCheckBox);
}
void Securitys::CheckBoxActive(bool bActive) {
  Image_CheckBox.shown(bActive);
  Text_CheckBox.textColor(bActive ? ticked : unticked);
  usable(Button_Next, bActive);
}

void Securitys::Next() {
  if (_Type == SecurityConfirm_Type::Third) {
    if (u16len(Input_MessageCode.text()) > 4 && !check_.running()) check_ = start(MessageCheck());
    return;
  }
  auto& steps = screen().Confirm;
  hide();
  if (size_t(iArr) + 1 < steps.size()) steps[size_t(iArr) + 1].show();
}

void Securitys::InputFieldCheck() {
  Button_Request.interactable(Input_PhoneNumber.control().characterLimit >= 11 && !MessageCon.shown());
  Button_Next.interactable(Input_MessageCode.control().characterLimit > 5);
}

void Securitys::ClickRequest() {
  const std::string number = Input_PhoneNumber.text();
  const bool callable = u16len(number) > 2 && !number.starts_with("070") && !number.starts_with("050");
  if (!callable) return screen().tell("UI.SECURITYS.ERROR.MSG.6");
  if (!request_.running()) request_ = start(Request());  // a second tap sends no second code
}

Routine Securitys::Request() {
  CertificationScreen& its = screen();
  const Http::Form form{{"phone_number", Input_PhoneNumber.text()},
                        {"device_id", its.Device_ID},
                        {"gtoken", its.token()},
                        {"osversion", Services::get<Device>().facts().system},
                        {"os", "ANDROID"}};
  const Http::Transfer request = Http::post(its.requestAddress(), form);
  co_await request;
  const std::optional<int> result = resultOf(request.get());
  if (!result) co_return;
  if (*result != 0) {
    its.requestRefused(*result);
    co_return;
  }
  CodeConActive(true);
  fLimitTime = codeHolds;
  timer_.stop();
  timer_ = start(Request_LimitTimer());
}

Routine Securitys::Request_LimitTimer() {
  const double began = Clock::realTime();  // it goes on while he reads the code in another app
  for (; fLimitTime > 0; fLimitTime = codeHolds - float(std::round(Clock::realTime() - began))) {
    const int left = int(fLimitTime);
    Text_LimitTime = tr("UI.Confirm.Security.Left.Time") + " : 0" + std::to_string(left / 60) +
                     tr("UI.Confirm.Security.Minute") + std::to_string(left % 60) + tr("UI.Confirm.Security.Second");
    co_await seconds(1);
  }
  Cancel();
}

Routine Securitys::MessageCheck() {
  CertificationScreen& its = screen();
  Http::Form form{
      {"phone_number", Input_PhoneNumber.text()}, {"certify_id", Input_MessageCode.text()}, {"gtoken", its.token()}};
  if (its.SocialLoginType != SocialLoginType::None) form.push_back({"loginType", nameOf(its.SocialLoginType)});
  const Http::Transfer request = Http::post(its.checkAddress(), form);
  co_await request;
  if (const std::optional<int> result = resultOf(request.get())) its.checked(*result);
}

void Securitys::CodeConActive(bool bActive) {
  Button_Request.interactable(!bActive);
  Input_PhoneNumber.interactable(!bActive);
  for (Widget* part : {&LimitCon, &MessageCon, &Input_MessageCode, &Text_LimitTime}) part->shown(bActive);
}

void Securitys::reset() {
  timer_.stop();
  fLimitTime = codeHolds;
  CodeConActive(false);
  Input_PhoneNumber = "";
  Input_MessageCode = "";
}
void Securitys::Cancel() {
  reset();
  screen().Close(true);
}
void Securitys::Return() {
  reset();
  screen().Return();
}

// --- the screen

void CertificationScreen::onBuilt() {
  for (size_t i = 0; i < Confirm.size(); ++i) {
    Confirm[i]._Type = SecurityConfirm_Type(i);
    Confirm[i].iArr = int(i);
    Confirm[i].Consent.shown(Confirm[i]._Type == SecurityConfirm_Type::Second);
    Confirm[i].Phone.shown(Confirm[i]._Type == SecurityConfirm_Type::Third);
    Confirm[i].CodeConActive(false);
    Confirm[i].hide();
  }
}

void CertificationScreen::Open(const std::string& _DeviceID, const std::string& _FirebaseToken,
                               ::SocialLoginType _SocialLoginType, ::SecurityType _SecurityType) {
  UICon::Open();
  Device_ID = _DeviceID;
  FirebaseToken = _FirebaseToken;
  SocialLoginType = _SocialLoginType;
  SecurityType = _SecurityType;
  Confirm[1].show();
}

void CertificationScreen::Close() {
  for (size_t i = 0; i < Confirm.size(); ++i) {
    Securitys& step = Confirm[i];
    step.iArr = int(i);
    step.bCheckBox = true;
    step.CheckBox();
    step.CodeConActive(false);
    step.Input_PhoneNumber = "";
    step.Input_MessageCode = "";
    step.hide();
  }
  UICon::Close();
}

// --- of the account

const std::string& UICon_Confirm_Security::requestAddress() const { return DEFINE_URL::device_security_url; }
const std::string& UICon_Confirm_Security::checkAddress() const { return DEFINE_URL::device_security_message_url; }
// Empty at the login: the game server gives it later.
std::string UICon_Confirm_Security::token() const { return GameMain::CharJWT; }
void UICon_Confirm_Security::tell(const char* key) {
  loginShows() ? GameMain::LoginUIMnanger->tell(tr(key)) : toast(tr(key));
}

void UICon_Confirm_Security::requestRefused(int result) {
  if (result == 1) {
    tell("UI.SECURITYS.ERROR.MSG.3");
    Log::log("Firebase 인증 오류 입니다.");
  } else if (result == 2) {
    tell("UI.SECURITYS.ERROR.MSG.4");
    Log::log("문자 전송 오류입니다.");
  } else {
    Log::log("알 수 없는 오류입니다.{}", result);
  }
}

void UICon_Confirm_Security::checked(int result) {
  if (result != 0) {
    if (result >= 1 && result <= 5) return tell(("UI.SECURITYS.ERROR.MSG." + std::to_string(result)).c_str());
    return Log::log("인증에 실패하였습니다.");
  }
  if (SecurityType == ::SecurityType::GameScene) {
    toastGood(tr("UI.SECURITYS.Device.Complete"));
    return NetworkMain::SendRequestAccountSMS();  // its answer closes this
  }
  Close();
  const auto goOn = [](bool) { GameMain::LoginUIMnanger->LoginOKGameStart(); };
  GameMain::LoginUIMnanger->tell(tr("UI.SECURITYS.Device.Complete"), goOn);
}

// At the login nothing else is on the screen: the sign-in begins anew, and asks again.
void UICon_Confirm_Security::left() {
  if (SecurityType != ::SecurityType::GameScene && loginShows()) GameMain::LoginUIMnanger->LoginProcessStart();
}

void NetworkMain::SendRequestAccountSMS() {
  Log::log("CP_REQUEST_ACCOUNT_SMS");
  SendPacket(CP_REQUEST_ACCOUNT_SMS{});
  UIManager::UILock_On(UILock::None);
}
void NetworkProcess::ReceiveAccountSMS(int iResult) {
  GameMain::_bAccountSMS = iResult == 1;
  if (UIManager::CheckUIActive(enum_UICon::UICon_Confirm_Security))
    UIManager::UIClose(enum_UICon::UICon_Confirm_Security);
}

// --- before a character is made

const std::string& UICon_Confirm_Security_CharacterCreate::requestAddress() const {
  return DEFINE_URL::device_character_create_security_url;
}
const std::string& UICon_Confirm_Security_CharacterCreate::checkAddress() const {
  return DEFINE_URL::device_character_create_security_message_url;
}
std::string UICon_Confirm_Security_CharacterCreate::token() const { return Preferences::text("Token_JWT"); }

void UICon_Confirm_Security_CharacterCreate::tell(const char* key) {
  const auto note = [](bool yes) { Log::log("SelectChar_ConfirmRecive : {}", yes ? "True" : "False"); };
  GameMain::LoginUIMnanger->tell(tr(key), note);
}

void UICon_Confirm_Security_CharacterCreate::left() {
  LoginUIMnanger& login = *GameMain::LoginUIMnanger;
  const LoginStep::Screen below = login.step().screen;  // who came out of the queue has nothing else before him
  if (below != LoginStep::Servers && below != LoginStep::Characters) login.SelectCharManager->GoBackServerSelect();
}

void UICon_Confirm_Security_CharacterCreate::requestRefused(int result) {
  static const char* const lines[] = {"전화번호 형식 오류", "블럭된 전화번호",          "계정 갯수 제한",
                                      "1분 후 재요청",      "캐릭 생성 제한 갯수 초과", "문자 전송 오류입니다."};
  if (result < 1 || result > 6) return Log::log("알 수 없는 오류입니다.{}", result);
  tell(("UI.CHARACTERSECURITYS.ERROR.MSG." + std::to_string(result)).c_str());
  Log::log("{}", lines[result - 1]);
}

void UICon_Confirm_Security_CharacterCreate::checked(int result) {
  if (result == 1 || result == 2 || result == 4 || result == 5)
    return tell(("UI.SECURITYS.ERROR.MSG." + std::to_string(result)).c_str());
  if (result != 0) return Log::log("인증에 실패하였습니다.");
  tell("UI.SECURITYS.Device.Complete");
  SelectCharManager& characters = *GameMain::LoginUIMnanger->SelectCharManager;
  characters.activeInScene() ? characters.MoveCharacterCreate() : NetworkProcess::MoveCharacterCreate();
  Close();
}
