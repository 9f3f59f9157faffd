#pragma once
#include <functional>

#include "engine/base/State.h"
#include "engine/scene/Routine.h"

class SceneObject;

// The field's camera glides to somebody and stays with him, without the main screen, until it is sent back. How it
// moves is the content's: one record for each action (CameraActionInfo).
namespace UIManager {
extern State<bool> _bCamera_Action;  // it isn't back yet
// `talk` is called on the way, or at once where there is no such action. Wait for the handle's end.
RoutineHandle CameraActCo(int iActionIndex, SceneObject& who, std::function<void()> talk = {});
void StopCameraAction();  // everything as it was, at once
}  // namespace UIManager
