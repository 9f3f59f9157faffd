#pragma once
#include "engine/scene/SceneObject.h"

// A short flash over what was touched, from a few that are used in turn.
namespace UIClickEffManager {
void UIEffect(SceneObject& target);
void UIEffect_Circle(SceneObject& target);
}  // namespace UIClickEffManager
