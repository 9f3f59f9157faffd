#include "core/Settings.h"

State<std::array<uint32_t, 8>> GameMain::uSettings = freshPerAccount;
State<bool> GameMain::settingsReceived = freshPerAccount;
