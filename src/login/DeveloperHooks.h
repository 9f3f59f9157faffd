#pragma once
#include "core/Hook.h"

class SceneObject;

namespace login {
// Developers pick the game server in a window over the login's screens; it connects then. False: there is none.
inline Hook<bool(SceneObject& screens)> pickServer{"ConfirmManager_TestServer.Open"};
}  // namespace login
