#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Routine.h"

// Out of the field, and the watch over a map that doesn't get ready.
namespace GameMain {
Routine FadeLogout();           // into the dark and back to the login
Routine loopCheck();            // 15 seconds after its start the game goes on without the map's missing objects
extern State<int> timer;        // its seconds; who starts it sets 0
extern State<bool> bIsPlaying;  // it runs
}  // namespace GameMain
