#pragma once
#include "engine/Precompiled.h"

namespace GameMain {
void GoCharSelect();  // to the characters of the same server
void GoServerSelect();
void Logout();
extern State<bool> forgetAccount;  // the next login scene begins without anything of the last account

// A service of the device fails: the program begins anew, or ends.
void FB_Google_Error();
void AppRestart_ConfirmReceive(bool bConfirm);
bool FirebaseKey_Check();
bool GoogleKey_Check();
}  // namespace GameMain
