// Out of the world or the login: back to the characters, to the servers, or out of the account.
#include "login/account/Returns.h"

#include "core/Account.h"
#include "core/AppHooks.h"
#include "core/Hub.h"
#include "core/Texts.h"
#include "data/settings/TextData_Define.h"
#include "engine/services/Device.h"
#include "engine/services/Identity.h"
#include "engine/services/Preferences.h"
#include "login/identity/FirebaseAuthUser.h"
#include "login/identity/SocialLoginType.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/GameFlow.h"

namespace {
State<RoutineHandle> leaving = freshPerRun;
void leave() {  // once, however often it is asked for
  if (!leaving.running()) leaving = GameMain::instance->start(GameMain::FadeLogout());
}
}  // namespace

void GameMain::GoCharSelect() {
  Preferences::set("GoCharSelect", 1);
  leave();
}
void GameMain::GoServerSelect() {
  Preferences::set("GoServerSelect", 1);
  CharJWT.clear();  // its session would lead back to the same server's map, and past the others
  leave();
}

// Nothing of the account may meet the next one: neither on the device nor in the running game. Apple's key alone stays:
// the account's tie to Apple is ended with it, also when the account is gone.
void GameMain::Logout() {
  const auto kind = SocialLoginType(Preferences::number("SocialLoginType"));
  if (kind == SocialLoginType::Google || kind == SocialLoginType::Apple || kind == SocialLoginType::FaceBook) {
    FirebaseAuthUser::expectSignOut();
    Services::get<Identity>().signOut();
    if (kind != SocialLoginType::FaceBook) Services::get<GoogleSignIn>().signOut();
  }
  Preferences::set("Token_JWT", "");
  Preferences::set("DeviceUID", " ");
  for (const char* key : {"SocialLoginType", "GoCharSelect", "GoServerSelect"}) Preferences::remove(key);
  CharJWT.clear();
  leave();
}

// --- when a service of the device fails

void GameMain::FB_Google_Error() {
  if (!TextDataHolder::GetTextData_Define().has("AppRestart")) return app::ForceQuit();
  GameMain::LoginUIMnanger->tell(tr("SYSTEM.ERROR.Null"), AppRestart_ConfirmReceive);
}
void GameMain::AppRestart_ConfirmReceive(bool bConfirm) {
  if (bConfirm) Services::get<Device>().restart();
}
bool GameMain::FirebaseKey_Check() { return Services::get<Identity>().available(); }
bool GameMain::GoogleKey_Check() { return Services::get<GoogleSignIn>().available(); }
