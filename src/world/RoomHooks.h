#pragma once
#include "core/Hook.h"
#include "engine/scene/Routine.h"

class SceneObject;

// What the world asks of rooms that stand on it. Each says at start how it is done, with `Attach`.
namespace world {
void openQuickMenu(uint32_t unique);  // what can be done with this player
void closeQuickMenu();
inline Hook<void()> hitByPlayer{"UIManager.CheckSaveModeCancel_ByPK"};  // the player's own character
inline Hook<bool()> siegeIsFought{"GameMain.CastleProcess"};  // of any kind
void openDeathScreen();                                       // the player's own character lies
void talk(int npc, uint32_t unique);                          // the player turns to somebody

enum class CameraAct { Leaves = 1, Comes = 2 };
// The camera tells that the player's character comes or goes; whoever waits for it goes on at its end.
RoutineHandle cameraAct(CameraAct act, SceneObject& who);
void stopCameraAct();
}  // namespace world
