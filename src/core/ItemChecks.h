#pragma once
#include "core/Items.h"

// What stands against using an item: its cool-down, the player's level and job, the place.
namespace GameMain {
// When they end, in seconds of play: of a group of items, and of single ones without a group.
extern State<OrderedMap<int, double>> ItemTypeCoolTimeDic, SingleItemTypeCoolTimeDic;
struct CoolDown {  // seconds left; 0: over
  float own = 0, share = 0;
};
CoolDown coolDownOf(int idx);
bool ItemCoolCheck(int idx);   // may it be used?
void ItemCoolRegist(int idx);  // it was used

bool canBeUsedNow(const _TextData_ItemInfo_New& item);  // as far as his level and the place go
bool ItemAutoUse_VillageCheck(int idx);                 // may it be used here by itself?
// These tell the player why not.
bool CheckItemUseLevel(int id);
bool CheckItemRegistLevel(int id);  // for the potion slots
bool CheckItemJob_New(int id);

void OpenCashShopFromContents(int cashID);  // on this product
}  // namespace GameMain
