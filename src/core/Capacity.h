#pragma once
#include "engine/Precompiled.h"

struct _TextData_ItemInfo_New;

// What still fits into the inventory, by slots and by weight, and what of it auto-play is to pick up. The server holds
// the real limits: these only keep the client from asking in vain.
namespace GameMain {
void SetInventoryLimitWeight();  // from the slots and the character's strength, after either has changed
int GetInvenTotalWeight();
float GetInvenWeight(int AdjustWeight = 0);  // how full it is; 1 at the limit
bool CheckInvenWeight(int addWeight = 0);    // may the player fight, or carry so much more? Tells him
bool CheckInvenCnt();                        // is a slot free? Tells him, and hunting goes on when there is one again
bool CheckItemUseInventoryCnt_New(int id, int _Count);  // is there room for so many new ones?
// How many of such an item can be carried beside `extraWeight`; `ConsiderMaxWeightPer`: without being overloaded.
int GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer);

// --- as the player's settings say
bool InvenWeightCheck();    // is there room enough for auto-play to pick things up?
bool ItemFirst_GetCheck();  // things on the ground before the next monster
bool ItemGetRankCheck(int rank, int baseType);
bool ItemConsum_GetCheck(const _TextData_ItemInfo_New& info);
bool ItemETC_GetCheck(const _TextData_ItemInfo_New& info);
bool isMissingInBook(int item);  // and picked up for it, whatever the others say
}  // namespace GameMain

namespace NetworkMain {
void WeightCheck_Loop();  // automatic hunting starts again once the full inventory has room
}
