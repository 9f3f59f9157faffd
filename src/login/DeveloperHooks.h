#pragma once
class SceneObject;

namespace login {
// Developers pick the game server in a window over the login's screens; it connects then. False: there is none.
bool pickServer(SceneObject& screens);
}  // namespace login
