#pragma once
#include "engine/scene/Routine.h"
#include "net/Unique.h"

class SceneObject;

// What the world asks of rooms that stand on it: each is defined there.
namespace world {
void openQuickMenu(FieldId unique);  // what can be done with this player
void closeQuickMenu();
void hitByPlayer();                  // the player's own character
bool siegeIsFought();                // of any kind
void openDeathScreen();              // the player's own character lies
void talk(int npc, FieldId unique);  // the player turns to somebody

enum class CameraAct { Leaves = 1, Comes = 2 };
// The camera tells that the player's character comes or goes; whoever waits for it goes on at its end.
RoutineHandle cameraAct(CameraAct act, SceneObject& who);
void stopCameraAct();
}  // namespace world
