#include "core/Settings.h"

State<Array<uint32_t, 8>> GameMain::uSettings = freshPerAccount;
State<bool> GameMain::settingsReceived = freshPerAccount;
