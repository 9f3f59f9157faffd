#include "startup/Constants.h"

#include "engine/base/Clock.h"
#include "engine/scene/Scenes.h"

uint32_t layerBit(std::string_view name) {
  const int number = Layers::number(name);
  return number < 0 ? 0 : 1u << number;
}

uint32_t Define::LAYERMASK_FIELDOBJECT() { return layerBit("PC") | layerBit("NPC") | layerBit("FieldItem"); }
uint32_t Define::LAYERMASK_TERRAIN() { return layerBit("Terrain"); }
uint32_t Define::LAYERMASK_MAP_OBJECT() { return layerBit("MapObject"); }

int64_t TimeConvert::S_i64_FirstUsedStartTime = 0;

int64_t TimeConvert::GetNowTimeMliliSecond() {
  return std::chrono::duration_cast<std::chrono::milliseconds>(Clock::now().time_since_epoch()).count();
}
float TimeConvert::realtimeSinceStartup_FromUnixEpoch() {
  const int64_t now = GetNowTimeMliliSecond();
  if (S_i64_FirstUsedStartTime == 0) S_i64_FirstUsedStartTime = now;
  return float(now - S_i64_FirstUsedStartTime) * S_i32_SecondPerMilliSecond;
}
