#pragma once
#include "engine/Precompiled.h"

// What the hub asks of the start-up, the login, the session and the device's bridges.
namespace app {
void SetLog(std::string_view line);  // of the start, with the time since
void ResetLock();                    // features may send again

// Through black and back, `seconds` in all.
void StartFadeOutAndIn(float seconds, std::function<void()> dark, std::function<void()> brightens);

// A window with one button, "확인"; answers when it is pressed.
using Answer = std::function<void(bool confirmed)>;
void tell(const std::string& text, Answer answer);

void ForceQuit();

void PermissionOk_FCM();
void Notification_Set(bool on);
}  // namespace app
