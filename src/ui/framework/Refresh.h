#pragma once
#include "core/Hook.h"
#include "engine/Precompiled.h"

// After a change of the player's things, one call brings up to date whatever shows them: the screens through their
// hooks (UICon::OnItemsChanged and its neighbours), and the main screen.
namespace UIManager {
void UpdateItem();         // where the operator wants it so, all calls of a frame make one refresh in the next
void UpdateItemProcess();  // at once
void UpdateSkill(bool NeedReSetList);
void UpdateWeightUI();
void Update_Tax();
extern State<int> UpdateItemRequestCount;  // since the last refresh
}  // namespace UIManager

namespace hud {
void SetMainPotion();  // another potion serves; closes the item detail
}  // namespace hud
