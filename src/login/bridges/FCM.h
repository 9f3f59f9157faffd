#pragma once
#include "engine/scene/Component.h"
#include "engine/services/Push.h"

// Notices from outside: whether they come at all, and which of them the game shows while it runs.
class FCM : public Component {
 public:
  static FCM& get();       // lives in all scenes
  std::string addMessage;  // what happened, for developers
  bool bPushNotificationEnabled = false, bFirstEnter = false;

  void PermissionOk_FCM();
  void InitFCM();
  void GooglePlayService_Version_Check();
  void Notification_Set(bool bSet);
  static bool PlayingAlarm_Check();  // may one show now?
  void OnTokenReceived();
  void OnMessageReceived(const Push::Message& message);
  void onDestroyed() override;

 private:
  Routine checkServices();
  Routine askPermission();
  int token_ = 0, message_ = 0;
};
