#pragma once
#include "core/Hook.h"

// What the hub asks of the start-up, the login, the session and the device's bridges.
namespace app {
void writeLog(std::string_view line);
inline Hook<void(std::string_view line)> SetLog{"SceneProcess.SetLog", writeLog};  // of the start, with the time since

inline Hook<void()> ResetLock{"NetworkProcess.ResetLock"};  // features may send again

// Through black and back, `seconds` in all.
inline Hook<void(float seconds, std::function<void()> dark, std::function<void()> brightens)> StartFadeOutAndIn{
    "FadeInOutManager.StartFadeOutAndIn"};

// A window with one button, "확인"; answers when it is pressed.
using Answer = std::function<void(bool confirmed)>;
inline Hook<void(const std::string& text, Answer answer)> tell{"UIManager.ConfirmWin_Type1"};

void quit();
inline Hook<void()> ForceQuit{"PCQuitManager.ForceQuit", quit};

inline Hook<void()> PermissionOk_FCM{"FCM.PermissionOk_FCM"};
inline Hook<void(bool on)> Notification_Set{"FCM.Notification_Set"};
}  // namespace app
