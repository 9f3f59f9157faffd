#pragma once
#include "engine/scene/Component.h"

// What the parts of the player's control ask of one another.
namespace control {
Component& host();     // of delayed calls
bool steered();        // the stick leads him
bool stepWithStick();  // true: it took this frame's chance
void arrived(bool failed);
}  // namespace control
