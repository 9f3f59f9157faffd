#include "core/Hub.h"

#include "core/AppHooks.h"
#include "core/ConnectionNotices.h"
#include "core/PlayerState.h"
#include "core/ScreenHooks.h"
#include "core/Texts.h"
#include "engine/Engine.h"
#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"
#include "net/Handler.h"
#include "net/session/LoginScene.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/dialogs/login/ConfirmManager_Login.h"
#include "ui/framework/UIManager.h"
#include "world/sound/SoundService.h"

State<Ref<Hub>> GameMain::instance = freshPerRun;
State<bool> GameMain::bPaused = freshPerRun;

void GameMain::build() {
  if (instance) return;
  SceneObject::create("GameMain").add<Hub>();
  showConnectionNotices();
}

void Hub::onCreated() {
  if (GameMain::instance) return object().destroy();  // the first one stays
  GameMain::instance = this;
  Scenes::keep(object());
  if (const Ref<SceneObject> camera = Scenes::find("MainCamera_Login")) Scenes::keep(*camera);
  net::releaseLocks = [] { UIManager::UILock_Off(); };
  GameMain::SetVolume();
  Engine::onFocus([](bool focused) { GameMain::bPaused = !focused; });
}

void Hub::onFrame() { GameMain::m_LogoutLimit = std::max(GameMain::m_LogoutLimit - Clock::frameTime(), 0.0f); }

bool GameMain::IsPause() { return bPaused; }

void GameMain::OnScreenRotaion() {
  if (UIManager::CheckUIActive(enum_UICon::UICon_BossArea_Develop)) screen::updateBossMap();
}

void GameMain::ConfirmRecive_LogOut(bool bConfirm) {
  Log::log("ConfirmRecive : {}", bConfirm ? "True" : "False");
  if (bConfirm) GameMain::Logout();
}

void GameMain::InvokeOpenOfflineSuccesMessage() {
  instance->callLater("OpenOfflineSuccesMessage", 0.5, OpenOfflineSuccesMessage);
}

void GameMain::OpenOfflineSuccesMessage() {
  const bool inGame = UIManager::instance && UIManager::instance->activeSelf();
  if (inGame) {
    UIManager::UIClose(enum_UICon::UICon_Confirm_Type1);  // the lost line has said the same
    for (const Ref<SceneObject>& over : {UIManager::ExitMessage, UIManager::TransparentScreen})
      if (over) over->hide();  // he leaves, whatever he would answer or waits for
    return UIManager::ConfirmWin_OfflineMode_Alarm(
        enum_BtnType::OneBtn, [](bool confirmed, auto&&...) { DisConnect_ConfirmRecive(confirmed); },
        tr("SYSTEM.START.OFFLINEMODE.STATE"), "", "", "알림", "확인", "취소");
  }
  const Ref<ConfirmManager_Login> window = Scenes::findComponent<ConfirmManager_Login>();
  if (!window) return Log::error("offlineMode ConfirmWindow Error");
  window->show();
  window->SetConfirm(0, "오프라인모드가 시작되어 클라이언트를 종료합니다.", DisConnect_ConfirmRecive);
}

void GameMain::DisConnect_ConfirmRecive(bool bConfirm) {
  Log::log("SelectChar_ConfirmRecive : {}", bConfirm ? "True" : "False");
  instance->callLater("QuitApplication", 3, QuitApplication);
}

void GameMain::QuitApplication() { app::ForceQuit(); }
