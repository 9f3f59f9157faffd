#pragma once
#include "data/PlayerEnums.h"
#include "engine/base/NamedEnum.h"

class Clickable;

NAMED_ENUM(CampRules, int, CampJoinAndChange = 0, DisputeZone = 1, Calculate = 2, Contribution = 3, Contents = 4)
NAMED_ENUM(DisputeZoneType, int, Pk = 0, Party = 1)

// What the camps allow the player. `camp`: the one that is wanted, or his own against the target's.
namespace CampRulesCheck {
bool RulesCheck(CampRules ruleType, DisputeZoneType DisputeType, PCPartisan_4725K camp, const Clickable* target);
bool DisputeZoneSameCampPK(PCPartisan_4725K camp, const Clickable* target);  // on disputed ground nobody kills his own
bool DisputeZoneCampParty(PCPartisan_4725K camp, const Clickable* target);   // and has a party with nobody else
}  // namespace CampRulesCheck
