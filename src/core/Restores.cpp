#include "core/Restores.h"

State<OrderedMap<uint32_t, RestoreExpData>> GameMain::DicRestoreExp = fresh, GameMain::dicRestoreExp = DicRestoreExp;
State<OrderedMap<uint64_t, RestoreItemData>> GameMain::DicRestoreItem = fresh,
                                             GameMain::dicRestoreItem = DicRestoreItem;
State<int> GameMain::FreeRestoreExpCnt = fresh, GameMain::freeRestoreExpCnt = FreeRestoreExpCnt,
           GameMain::ChargeFreeRestoreExpCnt = fresh, GameMain::chargeFreeRestoreExpCnt = ChargeFreeRestoreExpCnt;
