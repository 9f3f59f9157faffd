// Another account, or the end of this one: asked twice, typed once.
#include "core/Texts.h"
#include "engine/services/Identity.h"
#include "engine/services/Preferences.h"
#include "login/identity/Answers.h"
#include "login/identity/FirebaseAuthUser.h"
#include "login/identity/SocialLoginType.h"
#include "login/scene/LoginUIMnanger.h"
#include "login/select/SelectServerManager.h"
#include "login/session/CharacterChoice.h"
#include "ui/Helpers.h"

namespace {
void ask(const char* key, Delegate_ConfirmReceive_Login answer) {
  GameMain::LoginUIMnanger->ask(tr(key), std::move(answer));
}
SocialLoginType kindOfSignIn() { return SocialLoginType(Preferences::number("SocialLoginType")); }
}  // namespace

void SelectServerManager::AccChangeClick() {
  ask("SYSTEM.Account.ChangeAccount", [this](bool yes) { Logout_ConfirmRecive(yes); });
}
void SelectServerManager::Logout_ConfirmRecive(bool bConfirm) {
  Log::log("Logout_ConfirmRecive : {}", bConfirm ? "True" : "False");
  if (bConfirm) GameMain::Logout();
}

void SelectServerManager::ClickAccountDel() {
  ask("SYSTEM.Account.CurruntDeleteConfirm", [this](bool yes) { AccountDel1_ConfirmRecive(yes); });
}
void SelectServerManager::AccountDel1_ConfirmRecive(bool bConfirm) {
  if (bConfirm) start(NextAccountDel());
}
Routine SelectServerManager::NextAccountDel() {
  co_await nextFrame;  // the first question is still there when it is answered
  ask("SYSTEM.Account.DeleteConfirm", [this](bool yes) { AccountDel2_ConfirmRecive(yes); });
}
void SelectServerManager::AccountDel2_ConfirmRecive(bool bConfirm) {
  if (!bConfirm) return;
  Panel_AccountDelConfirm.show();
  Text_TypeThis = tr("SYSTEM.Account.DeleteCheckTyping");
  InputContainer = "";
  usable(Button_Type1_Confirm, false);
}
void SelectServerManager::InputEditEndAccountDel() {
  usable(Button_Type1_Confirm, InputContainer.text() == tr("SYSTEM.Account.DeleteCheckTyping"));
}

void SelectServerManager::ClickAccountDelConfirm() {
  if (std::exchange(bDelete, true)) return;
  GameMain::LoginUIMnanger->waitFor(LoginStep::Answer);  // nobody plays on with an account that goes
  const SocialLoginType kind = kindOfSignIn();
  if (kind == SocialLoginType::Guest)
    start(ClearAccountData(true));
  else
    start(GameMain::LoginUIMnanger->IsFirstLogin ? confirmIdentity(int(kind)) : AccountDelete());
}

void SelectServerManager::stillThere() {
  bDelete = false;
  LoginUIMnanger& scene = *GameMain::LoginUIMnanger;
  if (scene.step().wait == LoginStep::Answer) scene.waitFor(LoginStep::Nothing);  // else his line is lost meanwhile
}

// Whoever signed in by hand does so once more before his account goes.
Routine SelectServerManager::confirmIdentity(int kind) {
  Identity& identity = Services::get<Identity>();
  if (!identity.user()) {
    Log::error("AccountDel : user null");
    stillThere();
    co_return;
  }
  Identity::Credential credential{
      .provider = Identity::Provider::Apple, .scopes = {"email", "name"}, .parameters = {{"language", "ko"}}};
  const bool google = kind == int(SocialLoginType::Google), apple = kind == int(SocialLoginType::Apple);
  if (google) {
    const Later<Answer> account = Services::get<GoogleSignIn>().signIn();
    co_await account;
    if (account.get().outcome != Answer::Done) {
      Log::error("Google Sign-In failed: {}", account.get().text);
      stillThere();
      co_return;
    }
    credential = {.provider = Identity::Provider::Google, .idToken = account.get().text};
  }
  if (google || apple) {
    const Later<Answer> again = identity.reauthenticate(credential);
    co_await again;
    if (again.get().outcome != Answer::Done) {
      if (google)
        Log::error("Reauthentication failed: {}", again.get().text);
      else
        login::tellFailure(again.get(), "Reauthentication");
      stillThere();
      co_return;
    }
    Log::log("Reauthentication successful.");
  }
  co_await AccountDelete();
}

Routine SelectServerManager::AccountDelete() {
  Identity& identity = Services::get<Identity>();
  if (!identity.user()) {
    Log::error("AccountDel : user null");
    stillThere();
    co_return;
  }
  FirebaseAuthUser::expectSignOut();
  const Later<Answer> gone = identity.deleteUser();
  co_await gone;
  if (gone.get().outcome == Answer::Done) {
    co_await ClearAccountData(false);
    co_return;
  }
  login::tellFailure(gone.get(), "DeleteAsync");
  FirebaseAuthUser::expectNothing();
  stillThere();
}

Routine SelectServerManager::ClearAccountData(bool bSendServer) {
  co_await nextFrame;
  if (bSendServer) NetworkProcess::SendCharCreate(NetworkProcess::ClearAccount, 0, 0, 0, 0, "");
  bDelete = false;
  for (const char* key : {"GoServerSelect", "GoCharSelect", "TutorialClear", "AgreementCheck", "Token_JWT"})
    Preferences::remove(key);
  GameMain::Logout();
}
