#include "core/ScreenFit.h"

float UIManager::GetDisplayResolution(int width, int height, int type) {
  struct Fit {
    int width, height;
    float pictures, models;
  };
  static constexpr Fit fits[] = {{2160, 1080, 0.8f, 65}, {2100, 900, 0.75f, 50},  {2560, 1440, 0.8f, 65},
                                 {2960, 1440, 0.8f, 65}, {3200, 1440, 0.75f, 50}, {3240, 1440, 0.75f, 50}};
  for (const Fit& fit : fits)
    if (fit.width == width && fit.height == height) return type == 0 ? fit.pictures : fit.models;
  return type == 0 ? 1 : 80;
}

void UIManager::SetSpriteScale(SceneObject& ScaleObj, float fScale) { ScaleObj.localScale = {fScale, fScale, 1}; }
void UIManager::SetMeshScale(SceneObject& ScaleObj, float fScale) { ScaleObj.localScale = {fScale, fScale, 1}; }
void UIManager::SetMeshPos(SceneObject& ScaleObj, float fScale) {
  const float y = fScale == 65 ? -125 : fScale == 50 ? -100 : -150;
  ScaleObj.setLocalPosition({0, y, ScaleObj.position().z});
}

void UIManager::GradeEffectOn(int iGrade, Widgets& GradeEffects) {
  for (Widget& effect : GradeEffects) effect.hide();
  if (iGrade >= 2 && iGrade <= 5) GradeEffects[size_t(iGrade - 2)].show();
}
