#pragma once
#include <cstdint>

#include "engine/base/Math.h"
#include "engine/scene/Component.h"

// Delays, sizes and layer masks that several rooms share.
namespace Define {
inline constexpr Wait HoldingUIHoldTime = seconds(1), FadeDelay = seconds(0.9), SpeechFadeDelay = seconds(2),
                      SpriteRemoveDelay = seconds(60), UnloadSoundDelay = seconds(300),
                      UnloadResourceDelay = seconds(60), ModelRemoveDelay = seconds(10),
                      EffectRemoveDelay = seconds(10), SpineRemoveDelay = seconds(10),
                      UnloadMapObjectDelay = seconds(10), WaitLockTime = seconds(0.5), SkillAnimationDelay = seconds(1),
                      IdleAnimationDelay = seconds(3);
inline constexpr Vec2 DefaultIconSize{80, 80}, DefaultIconCenter{0.5f, 0.5f}, SpeechPosition{-70, 65};

// One bit for each layer, by the names of the scenes.
uint32_t LAYERMASK_FIELDOBJECT();
uint32_t LAYERMASK_TERRAIN();
uint32_t LAYERMASK_MAP_OBJECT();
}  // namespace Define

// 0 when there is no layer of this name.
uint32_t layerBit(std::string_view name);

// The clock of the buffs: it goes on while the game is stopped.
namespace TimeConvert {
inline constexpr int S_i32_MillisPerSecond = 1000;
inline constexpr float S_i32_SecondPerMilliSecond = 0.001f;
extern int64_t S_i64_FirstUsedStartTime;  // 0: not read yet
int64_t GetNowTimeMliliSecond();
float realtimeSinceStartup_FromUnixEpoch();  // seconds since the clock was first read
}  // namespace TimeConvert

class ExcelParser : public Component {};
