#include "core/Restores.h"

State<OrderedMap<uint32_t, RestoreExpData>> GameMain::dicRestoreExp = fresh;
State<OrderedMap<uint64_t, RestoreItemData>> GameMain::dicRestoreItem = fresh;
State<int> GameMain::freeRestoreExpCnt = fresh, GameMain::chargeFreeRestoreExpCnt = fresh;
