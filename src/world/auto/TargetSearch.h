#pragma once
class Clickable;

// Whom the player looks for: up to eight players and monsters nearby, the nearest first, listed beside the quests
// (FieldObjectManage::list_Research) and marked on the field.
namespace Npc_Reserch {
void ClickReserch(bool bAuto);  // at most every three seconds
void AutoReserch();             // again and again, while the player's settings say so
void CancelReserch();
void forget(const Clickable& one);  // it has left, or can't be chosen
}  // namespace Npc_Reserch
