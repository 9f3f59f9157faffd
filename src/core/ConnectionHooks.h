#pragma once
#include "core/AppHooks.h"

// What the connection to the game server asks of the screens.
namespace connection {
inline Hook<void()> ResetLock{"NetworkProcess.ResetLock"};
inline Hook<void(double milliseconds)> Ping{"NetworkProcess.Ping"};  // how long the server took to answer
inline Hook<void(bool shown)> ReConnectLoading{"UIManager.ReConnectLoading"};
inline Hook<void()> showLostOnLogin{"LoginUIMnanger.Panel_Confirm_DisConnect"};  // only while the login shows
// A window with one button, in front of everything.
inline Hook<void(const std::string& text, app::Answer answer)> tell{
    "UIManager.ConfirmWin_ConnectType",
    [](const std::string& text, app::Answer answer) { app::tell(text, std::move(answer)); }};
}  // namespace connection
