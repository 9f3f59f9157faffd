#pragma once
#include "core/Hook.h"

// What the hub asks of the start-up, the login and the device's bridges.
namespace app {
inline Hook<void(std::string_view line)> SetLog{"SceneProcess.SetLog"};
inline Hook<void()> PermissionOk_FCM{"FCM.PermissionOk_FCM"};
inline Hook<void(bool on)> Notification_Set{"FCM.Notification_Set"};
}  // namespace app
