#include "core/Account.h"

State<std::string> GameMain::CharJWT = freshPerAccount;
State<bool> GameMain::_IsManagerAcc = freshPerAccount, GameMain::_bAccountSMS = freshPerAccount;
