#pragma once
#include "net/packets/Dungeons.h"

// The tower that is climbed floor by floor. What was climbed once can be swept without a fight.
namespace NetworkMain {
enum TowerEntry { GoIn = 0, Leave = 1, NextByResult = 2, GoOn = 3 };
void SetTowerInfo();                       // and lead him to his floor
void TowerEnter(int iFloor, int iResult);  // a TowerEntry
void ClickSkip(int iFloor, int iCount);
}  // namespace NetworkMain

namespace NetworkProcess {
void ReceiveInfinityTowerInfo(const SP_INFINITYTOWER_INFO& info);
void ReceiveInfinityTowerEnter(const SP_INFINITYTOWER_ENTER& reply);
void ReceiveInfinityTowerNpcCount(const SP_INFINITYTOWER_NPC_COUNT& news);
void ReceiveInfinityTowerResult(const SP_INFINITYTOWER_RESULT& result);
void ReceiveInfinityTowerTimeStart(const SP_INFINITYTOWER_TIME_START& news);
void ReceiveInfinityTowerSkip(const SP_INFINITYTOWER_SKIP& reply);
void ReceiveInstanceMapTimeDel(const SP_INSTANCEMAP_TIME_DEL&);
}  // namespace NetworkProcess

namespace dungeons {
// Who keeps going hunts by himself on each floor, and is taken on to the next. The device remembers the choice.
bool keepsGoing();
void keepGoing(bool on);
extern State<bool> towerCleared;  // the floor that the player is on
bool mayClimbOn();                // there is a next floor for him
}  // namespace dungeons
