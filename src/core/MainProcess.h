#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/Routine.h"

// From the connection into the world, and what runs on each of its maps.
namespace GameMain {
Routine MainProcess();  // connects; over once the player stands in the world
Routine ConnectZone();

// After each map load. What runs while the player is on a map starts anew.
Routine MapLoadEnd();
Routine MapEnter();
void MapStart();
Routine ZonePlay();
void GameMainLoop();

void MapLoadProcess();  // the same behind a fade through black
void Recive_FadeOutEnd();
void Recive_FadeInStart();

// Waits are plain values, so none is kept for its next use.
inline Wait GetWaitForSeconds(float fWantTime) { return seconds(fWantTime); }
inline void ReturnWaitTime(float, const Wait&) {}

extern State<bool> bInit;      // the HUD is set up since the character's entry into the world
extern State<bool> bGameLoop;  // cleared, what runs on a map ends by itself
extern State<RoutineHandle> _ZonPlayCo;
extern State<int> ZonePlayTime;  // how often it started, less how often it ended by itself
}  // namespace GameMain
