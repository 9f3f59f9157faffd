#pragma once
#include "net/packets/Inventory.h"

// The HUD's quick slots hold owned items. They follow when a stack is used up, goes, or comes anew.
namespace NetworkProcess {
void QuickSlotDelete(uint64_t unique);
// A slot whose stack is gone takes up this new one of the same item. Each is offered once, until the server puts it in.
void QuickSlotCheck(uint64_t unique);
void QuickSlotTaken(int slot, uint64_t unique);
void SendRegistQuickSlot(int index, int slot, uint64_t unique, int type);

void ReceiveQuickSlotAuto(const SP_QuickSlot_Auto& QuickSlotAuto);
void QuickSlotAutoResult(int iResult, int iType, int iQuickSlotIndex);
void ReceivePosionRegist(const SP_Posion_Regist& PosionRegist);
}  // namespace NetworkProcess

namespace GameMain {
// The HUD's potions as the server has them; it knows nothing of one that the older main screen has put there.
extern State<Array<int32_t, 2>> registeredPotions;
void takePotions(const Array<int32_t, 2>& registered);
}  // namespace GameMain

namespace NetworkMain {
void QuickSlotAuto(int iType, int iQuickSlotIndex);  // 1: the slot is used by itself, 0: no longer
}
