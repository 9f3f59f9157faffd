#include "login/identity/FirebaseAuthUser.h"

#include "core/AppHooks.h"
#include "core/Hub.h"
#include "engine/scene/Scenes.h"
#include "login/scene/LoginUIMnanger.h"
#include "startup/FlowHooks.h"
#include "ui/framework/UIManager.h"

namespace {
State<bool> ownSignOut = freshPerRun;
}

void FirebaseAuthUser::watch() {
  if (Scenes::findComponent<FirebaseAuthUser>()) return;
  SceneObject& object = SceneObject::create("FirebaseAuthUser");
  object.add<FirebaseAuthUser>();
  Scenes::keep(object);
}
void FirebaseAuthUser::expectSignOut() { ownSignOut = Services::get<Identity>().user().has_value(); }

void FirebaseAuthUser::expectNothing() { ownSignOut = false; }

void FirebaseAuthUser::onCreated() {
  Log::log("Setting up Firebase Auth");
  listener_ = Services::get<Identity>().onChange.add([this] { AuthStateChanged(); });
  callLater("_AuthStateChanged", 1, [this] { _AuthStateChanged(); });
}
void FirebaseAuthUser::onDestroyed() { Services::get<Identity>().onChange.stop(listener_); }

void FirebaseAuthUser::AuthStateChanged() {
  const std::optional<Identity::User> now = Services::get<Identity>().user();
  if (now == user) return;
  const bool signedOut = user && !now;
  user = now;
  if (now) return Log::log("Signed in {}", now->id);
  if (!signedOut || std::exchange(ownSignOut, false) || !GameMain::instance) return;

  flow::disconnect();
  flow::lockPlayer();
  constexpr const char* text = "로그아웃 되었습니다.";
  const auto answer = [this](bool yes) { Logout_ConfirmRecive(yes); };
  if (GameMain::LoginUIMnanger && GameMain::LoginUIMnanger->activeSelf())
    GameMain::LoginUIMnanger->tell(text, answer);
  else if (UIManager::instance && UIManager::instance->activeSelf())
    app::tell(text, answer);
}

void FirebaseAuthUser::Logout_ConfirmRecive(bool) { GameMain::Logout(); }
