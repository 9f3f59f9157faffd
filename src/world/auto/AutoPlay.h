#pragma once
#include <cstdint>

#include "data/PlayerEnums.h"
#include "engine/base/State.h"
#include "net/Unique.h"

class Clickable;

// The player's character hunts by itself: it chooses a target, attacks it or picks it up, and walks about where there
// is none. It only gives the orders that a player would give with taps.
namespace AutoPlay {
extern State<bool> autoPlaytoggle;  // it hunts
extern State<bool> manner;          // monsters with whom others fight are left alone
extern State<bool> pickUpItem;
extern State<float> _Tooktime;  // seconds since the last blow: after three minutes it begins anew
bool StartAutoPlay();
bool StopAutoPlay();
void comeToMap();  // there the hunt ends

bool FindTarget_New(bool ClearAction);
// The one after `preClick` in the order in which they are worth it; `bFromStick`: the player asks for it.
bool AppointNextTarget(const Clickable* preClick, bool bFromStick);
bool AppointItem();  // the nearest that he may take

void PathFailed();  // no way leads to the target: it is left out for a while
void RemovePathFailed(FieldId unique);
bool isUnreachable(FieldId unique);
void forgetUnreachable(size_t candidates);  // when hardly another one is left

// How far from `vecSavePos` he hunts, in tiles; below 0: as far as he likes.
int area();
bool isInArea(const Clickable& one, CharacterType as);  // players and items may lie further off
int SkillCheck();                                       // the skill that the next blow becomes; 0: none
}  // namespace AutoPlay
