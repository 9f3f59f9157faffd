#include "core/Restores.h"

#include "core/PlayerState.h"

State<OrderedMap<uint32_t, RestoreExpData>> GameMain::dicRestoreExp = fresh;
State<OrderedMap<uint64_t, RestoreItemData>> GameMain::dicRestoreItem = fresh;
State<int> GameMain::freeRestoreExpCnt = fresh, GameMain::chargeFreeRestoreExpCnt = fresh;
bool GameMain::hasLosses() { return restore || !dicRestoreExp.empty() || !dicRestoreItem.empty(); }
