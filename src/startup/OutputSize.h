#pragma once
#include "engine/base/Math.h"

// What the game draws for a screen of this size: its shape, but no more than 1920 by 1080.
Vec2 outputSize(Vec2 screen);
