#pragma once
#include <optional>

#include "core/Hook.h"
#include "engine/base/Listeners.h"
#include "engine/world/TileMap.h"

struct InnerMapInfo;

// Where on the map the player is. Each part of a map has its own name, music and rules.
namespace GameMain {
Cell myTile();
const InnerMapInfo* myMapPart();    // none: no such part
extern Listeners<> mapPartChanged;  // he has come into another one, or onto another map
void cameTo(Cell tile);
}  // namespace GameMain

// What journeys ask of the player's character and of who steers him.
namespace traveller {
inline Hook<std::optional<Cell>()> tile{"Clickable.finaltilexy"};
inline Hook<bool()> isDead{"Clickable.deadOrAlive"};
inline Hook<bool()> isHeld{"PlayerControl.IsMoveStun"};
inline Hook<void()> dropOrders{"PlayerControl.ClearAllAction"};
int level();
}  // namespace traveller
