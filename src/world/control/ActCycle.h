#pragma once
#include "engine/base/State.h"
#include "engine/scene/Component.h"
#include "engine/world/TileMap.h"

class Clickable;

// What the parts of the player's control ask of one another.
namespace control {
Component& host();          // of delayed calls
extern State<bool> steers;  // the stick leads him
bool stepWithStick();       // true: it leads him, though his step may have to wait
void arrived(bool failed);
int reachOf(const Clickable& target);  // from how many tiles he strikes it or picks it up
extern State<std::vector<Cell>> way;   // the last one that was found, its end first; for developers
}  // namespace control
