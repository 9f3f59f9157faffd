#pragma once
#include "net/session/LoginScene.h"

namespace GameMain {
// A service of the device fails: the program begins anew, or ends.
void FB_Google_Error();
void AppRestart_ConfirmReceive(bool bConfirm);
bool FirebaseKey_Check();
bool GoogleKey_Check();
}  // namespace GameMain
