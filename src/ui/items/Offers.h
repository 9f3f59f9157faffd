#pragma once
#include "core/Hook.h"

// The item of the bag that the player looks at: a tap on a quick slot of the main screen puts it there, and a potion
// could serve in one of its two places. 0: none.
namespace hud {
inline Hook<void(uint64_t unique)> SetSlotStatus{"BaseScreenUI.SetSlotStatus"};
inline Hook<void(uint64_t unique)> SetMainPotionState{"BaseScreenUI.SetMainPotionState"};
}  // namespace hud
