#pragma once
#include "engine/Precompiled.h"
#include "engine/scene/SceneObject.h"

// What the loaded map keeps by name.
namespace GameMain {
extern State<OrderedMap<std::string, Ref<SceneObject>>> dic_WeatherEff;  // rain, snow, leaves
extern State<OrderedMap<std::string, Ref<SceneObject>>> dic_MapInfoControl;
}  // namespace GameMain
