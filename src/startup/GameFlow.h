#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Routine.h"

namespace GameMain {
Routine FadeLogout();  // into the dark and back to the login
}  // namespace GameMain
