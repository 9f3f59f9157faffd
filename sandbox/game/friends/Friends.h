#pragma once
#include "sandbox/game/Player.h"

namespace sandbox {
bool hasBlocked(Character& who, const Character& speaker);
void tellOfArrival(World& world, const Character& who, bool comes);  // or that he leaves: friends hear it
void loseFriends(World& world, Character& who);                      // and they him
bool together(World& world, Number one, Number other);               // in one party
bool sharesLoot(World& world, Number one, Number other);             // in one whose members pick up for each other
bool follows(World& world, Number who);                              // in a party that somebody else leads
void leaveParty(World& world, Number who);
std::vector<Number> partyOf(World& world, Number who);  // who leads first; none: he is in no party
}  // namespace sandbox
