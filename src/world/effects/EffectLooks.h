#pragma once
#include <string_view>

#include "engine/scene/Scenes.h"

// What an effect looks like is a function under its name, which builds it while it is still hidden:
//   EFFECT("EFF_LVUP") { sparks(effect, 40, gold); }
// Tables name hundreds of them: an unknown one looks like its family, the longest name here that it begins with.
using BuildEffect = void (*)(SceneObject& effect);
struct EffectDefinition {
  EffectDefinition(const char* name, BuildEffect build);
};
#define EFFECT(name)                                                                                   \
  static void SCENE_JOIN(buildEffect, __LINE__)(SceneObject & effect);                                 \
  static const EffectDefinition SCENE_JOIN(effect, __LINE__){name, SCENE_JOIN(buildEffect, __LINE__)}; \
  static void SCENE_JOIN(buildEffect, __LINE__)(SceneObject & effect)

BuildEffect effectLook(std::string_view name);  // none: not even its family is known
std::vector<std::string> effectNames();
