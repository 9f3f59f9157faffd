#pragma once
#include "engine/ui/Widget.h"

// Draws and crafting show models and effects whose size depends on the device's screen.
namespace UIManager {
float GetDisplayResolution(int width, int height, int type);  // type 0: the scale of pictures, else the size of models
void SetSpriteScale(SceneObject& ScaleObj, float fScale);
void SetMeshScale(SceneObject& ScaleObj, float fScale);
void SetMeshPos(SceneObject& ScaleObj, float fScale);
void GradeEffectOn(int iGrade, Widgets& GradeEffects);  // the glow of the grades 2 to 5
}  // namespace UIManager
