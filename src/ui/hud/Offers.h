#pragma once
#include <cstdint>

// What the player looks at can be put on the main screen: the next tap on a quick slot puts it there, and a potion
// could serve in one of its two places. 0: nothing any more.
namespace BaseScreenUI {
void SetSlotStatus(uint64_t unique);  // an item of his bag
void SetSlotStatus_Skill(int skill);
bool offersItem();  // until it lies in a slot
void SetMainPotionState(uint64_t unique);
}  // namespace BaseScreenUI
