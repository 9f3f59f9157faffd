#pragma once
#include "engine/base/Math.h"
#include "engine/scene/Routine.h"

// Fixed values that rooms share. The delays are waited for as they stand: co_await DEFINE::RunStopDeley;
namespace DEFINE {
inline constexpr Color GrayColor{0.4f, 0.4f, 0.4f, 1};
inline constexpr Color CaveAlphaColor{0, 0, 0, 0}, CaveBlackColor{0.4f, 0.4f, 0.4f, 0.4f};
inline constexpr Color CaveCurrentColor{4 / 255.f, 81 / 255.f, 157 / 255.f, 0.4f};

inline constexpr const char* NumberFormat = "#,##0.###";  // what formatNumber() writes
inline constexpr int SKILL_LV_CAN_PASSIVLIZE = 10;        // from this level a skill can be made passive
inline constexpr int SKILL_LV_Need_Item = 10;             // from this one a level-up takes an item
inline constexpr int MAX_ELEMENT_ENCHANT = 10;
inline constexpr float CameraSize = 4.5f;  // of the canvas camera on the field
inline constexpr int MaxItemRank = 5;
inline constexpr float WeightLimit = 87;  // per cent of the carrying limit from which the player is overloaded

inline constexpr Wait RunStopDeley = seconds(0.2);
inline constexpr Wait SpriteRemoveDelay = seconds(60), UnloadSoundDelay = seconds(300);
inline constexpr Wait UnloadResourceDelay = seconds(60), ModelRemoveDelay = seconds(10);
inline constexpr Wait EffectRemoveDelay = seconds(10), SpineRemoveDelay = seconds(10);
inline constexpr Wait UnloadMapObjectDelay = seconds(10), PlayerTargetDelay = seconds(2);

// Follows the scenes' layers by name.
class LayerMask {
 public:
  constexpr explicit LayerMask(const char* layer) : layer_(layer) {}
  operator int() const;

 private:
  const char* layer_;
};
inline constexpr LayerMask LAYERMASK_TERRAIN{"Terrain"}, LAYERMASK_NPC{"NPC"};
}  // namespace DEFINE
