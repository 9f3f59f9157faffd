#include "login/bridges/FCM.h"

#include "core/AppHooks.h"
#include "core/ServerTime.h"
#include "core/Settings.h"
#include "core/Texts.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Preferences.h"
#include "ui/dialogs/Openers.h"
#include "ui/framework/UIManager.h"

namespace {
constexpr const char* setting = "PushSettingKey";
// Seen messages; the prefix keeps a sender from touching the game's own settings.
std::string seenKey(const std::string& id) { return "PushSeen_" + id; }
}  // namespace

void app::PermissionOk_FCM() { FCM::get().PermissionOk_FCM(); }
void app::Notification_Set(bool on) { FCM::get().Notification_Set(on); }

FCM& FCM::get() {
  if (const Ref<FCM> there = Scenes::findComponent<FCM>()) return *there;
  SceneObject& object = SceneObject::create("FCM");
  Scenes::keep(object);
  return object.add<FCM>();
}
void FCM::onDestroyed() {
  Services::get<Push>().onToken.stop(token_);
  Services::get<Push>().onMessage.stop(message_);
}

void FCM::PermissionOk_FCM() {
  InitFCM();
  GooglePlayService_Version_Check();
}

void FCM::InitFCM() {
  bPushNotificationEnabled = Preferences::number(setting, 1) == 1;
  if (!bPushNotificationEnabled) return Log::log("Push notification disabled. Token registration skipped.");
  Push& push = Services::get<Push>();
  push.registerDevice(true);
  if (token_ == 0) {
    token_ = push.onToken.add([this](const std::string&) { OnTokenReceived(); });
    message_ = push.onMessage.add([this](const Push::Message& message) { OnMessageReceived(message); });
  }
  if (!std::exchange(bFirstEnter, true)) Notification_Set(true);
}

void FCM::GooglePlayService_Version_Check() { start(checkServices()); }
Routine FCM::checkServices() {
  const Later<Answer> services = Services::get<Push>().checkServices();
  co_await services;
  if (services.get().outcome == Answer::Done) {
    addMessage += "파이어 베이스 앱 초기화 완료 \n";
  } else {
    Log::error("Could not resolve all Firebase dependencies: {}", services.get().text);
    addMessage += "Could not resolve all Firebase dependencies";
  }
}

void FCM::Notification_Set(bool bSet) {
  bPushNotificationEnabled = bSet;
  Preferences::set(setting, int(bSet));
  Preferences::save();
  if (bSet) {
    start(askPermission());
    return;
  }
  Services::get<Push>().registerDevice(false);
  Log::log("Push notification disabled. Token unregistered.");
}
Routine FCM::askPermission() {
  const Later<Answer> permission = Services::get<Push>().requestPermission();
  co_await permission;
  if (permission.get().outcome != Answer::Done) {
    Log::log("Firebase token registration failed: {}", permission.get().text);
    co_return;
  }
  Log::log("Firebase token registration successful.");
  InitFCM();
}

bool FCM::PlayingAlarm_Check() {
  if (!GameMain::settingsReceived) return true;  // the player's wishes aren't known yet
  if (!Setting::PushNotices) {
    Log::log("PushSettingCheck Push Off");
    return false;
  }
  if (Setting::PushAtNight) return true;
  const auto now = GameMain::GetDateTime_ByLocal(GameMain::GetTImestampNowRealTime()).time_since_epoch();
  const auto hour = std::chrono::floor<std::chrono::hours>(now).count() % 24;
  if (hour >= 8 && hour <= 20) return true;
  Log::log("PushSettingCheck NightPush Off");
  return false;
}

void FCM::OnTokenReceived() {
  Log::log("a new push token has come");
  addMessage += "a new push token has come\n";
}

void FCM::OnMessageReceived(const Push::Message& message) {
  if (!PlayingAlarm_Check()) return;
  Log::log("Received a new message from: {}", message.sender);
  addMessage += "Received a new message from: " + message.sender + "\n";
  if (Preferences::number(seenKey(message.id)) == 1) return;
  Preferences::set(seenKey(message.id), 1);
  if (UIManager::instance && message.notice)
    UIManager::ConfirmWin_Push(tr("UI.Notification.Title"), message.notice->title, message.notice->body);
}
