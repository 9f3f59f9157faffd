#include "login/identity/SocialLoginControler.h"

#include "core/AppHooks.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Preferences.h"
#include "login/identity/SocialLoginType.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/scene/Vovadu_login_title_Controler.h"
#include "login/select/LoginCharView.h"
#include "startup/BuildSettings.h"
#include "startup/EndpointUrls.h"
#include "startup/SceneProcess.h"
#include "ui/dialogs/login/ConfirmManager_Request.h"

namespace {
// "test1" to "test108"; 0 for anything else.
int testAccount(std::string_view name) {
  constexpr std::string_view prefix = "test";
  if (!name.starts_with(prefix)) return 0;
  const std::string digits(name.substr(prefix.size()));
  if (digits.empty() || digits.size() > 3 || digits[0] == '0' || digits.find_first_not_of("0123456789") != digits.npos)
    return 0;
  const int number = std::atoi(digits.c_str());
  return number <= 108 ? number : 0;
}
}  // namespace

void SocialLoginControler::onBuilt() {
  GoogleLoginManager = object().need<::GoogleLoginManager>();
  FaceBookLoginManager = object().need<::FaceBookLoginManager>();
  AppleLoginManager = object().need<::AppleLoginManager>();
}

void SocialLoginControler::openDeveloperDialog() {
  ConfirmManager_Request& dialog = *GameMain::LoginUIMnanger->ConfirmManager_Request;
  dialog.show();
  const auto answer = [this](bool yes, int type, const std::string& name) { ConfirmRecive(yes, type, name); };
  dialog.SetConfirm(1, "임시 로그인", "ID를 입력해주세요.", answer, Preferences::text("tempLoginID"));
  dialog.Button_Type1_Cancel.hide();
}

void SocialLoginControler::On() {
  ButtonContainer.hide();
  if (GameMain::LoginUIMnanger->LoginCharView->activeInScene()) return;
  const bool developers = DEFINE_URL::select_server != 0;
  if (!developers) {
    ButtonContainer.show();
    for (size_t i = 0; i < Button_Social.size(); ++i) Button_Social[i].shown(i < 2);
  }
  if (developers || TextDataHolder::GetTextData_Define().isOn("CastleTest")) {
    Button_Social[3].show();
    openDeveloperDialog();
  }
}

void SocialLoginControler::OnClickGuestLogin() {
  ButtonContainer.hide();
  openDeveloperDialog();
}

void SocialLoginControler::ConfirmRecive(bool, int, const std::string& name) {
  const int number = testAccount(name);
  if (number == 0 || BuildSettings::current().testTokens.empty())
    return GameMain::LoginUIMnanger->tell("존재하지 않는 ID입니다.", [this](bool yes) { Error_ConfirmRecive(yes); });
  const std::vector<std::string>& tokens = BuildSettings::current().testTokens;
  Preferences::set("tempLoginID", name);
  Preferences::set("SocialLoginType", int(SocialLoginType::Guest));
  Preferences::set("Token_JWT", tokens[std::min(size_t(number), tokens.size()) - 1]);
  GameMain::LoginUIMnanger->LoginOKGameStart();
}
void SocialLoginControler::Error_ConfirmRecive(bool bConfirm) {
  Log::log("Error_ConfirmRecive : {}", bConfirm ? "True" : "False");
  On();
}

// --- the player left the title: does he mean to go?

void SocialLoginControler::onDisabled() {
  if (!activeSelf() || !GameMain::LoginUIMnanger || object().dying()) return;
  callLater("DelayOpen", 0.1, [this] { DelayOpen(); });
}
void SocialLoginControler::DelayOpen() {
  GameMain::LoginUIMnanger->ask("게임을 종료하시겠습니까?", [this](bool yes) { LogOut_Receive(yes); });
}
void SocialLoginControler::LogOut_Receive(bool bConfirm) {
  if (bConfirm) return app::ForceQuit();
  GameMain::LoginUIMnanger->Vovadu_login_title->show();
  show();
  On();
}
