#pragma once
#include "net/Unique.h"
#include "startup/definitions/EffectData.h"
#include "startup/definitions/MapInfo.h"

class Character;
class SceneObject;

namespace GameMain {
// Shows on `target` what `who` has done to him, after the effect's own delay and this one, if both are still there.
void MakeEffect(const EffectData& effect, FieldId who, FieldId target, float delay = 0,
                std::function<void(SceneObject&)> then = {});
// Over the part of the map where he stands; it goes along with him.
void Set_WeatherEff(std::string_view effName, enum_Weather weatherType, Character& effPos);
}  // namespace GameMain
