#pragma once
#include <string>

#include "data/PlayerEnums.h"

struct MunpaInfo;

// Who the player's character is and how it fares, for all who only ask. Whoever changes or moves it takes the character
// itself (world/characters/PC.h); where it stands says world/map/MyPlace.h. Before it has come it is nobody: without
// name, level, job or guild, neither alive nor dead.
namespace player {
bool isHere();
const std::string& name();
int level();
JOB_TYPE job();
int jobBit();        // as tables name several; 0: none
size_t jobColumn();  // in tables that have one for each job
bool isWoman();
int title();
PCPartisan_4725K camp();
const MunpaInfo& guild();  // core/Guild.h
int siegeSide();           // 1 attacks, 2 defends, 0: neither
bool hasSiegeBuff();       // of a sacred beast

int beast();      // that walks beside him; 0: none
int otherBody();  // that he has taken; 0: his own

bool isAlive();
bool isDead();
bool rides();
int64_t hp();
int64_t shield();
int64_t mp();
}  // namespace player
