#pragma once
#include "data/PlayerEnums.h"
#include "engine/Precompiled.h"
#include "engine/content/ContentPackage.h"
#include "engine/scene/SceneObject.h"

// Animated portraits of characters.
namespace UIManager {
std::string GetCharSpineName(CharacterType characterType, int index, int Type = 0);

// Loads the portrait and hangs it below `parent`; Type 1 and 2 are its forms for equipment and status. The answer comes
// in a later frame, and only when the portrait was not there yet: otherwise it is just shown.
using Dele_GetSpine_Cor = std::function<void(const std::string& fileName, SceneObject& SpineObj)>;
void GetSpine(const std::string& fileName, SceneObject& parent, int Type, bool bPc, Dele_GetSpine_Cor Dele_AfterSpine);
void breathe(SceneObject& figure, float home, bool speaks);  // each frame; who speaks nods, and his mouth moves
Routine _GetBundle(std::string partName, std::function<void(const Asset*)> callback);

extern State<OrderedMap<std::string, Ref<SceneObject>>> dic_SpineChar;  // the last one of each name
extern State<RoutineHandle> bundleCoroutine;
}  // namespace UIManager
