#pragma once
#include "engine/base/NamedEnum.h"

// Where an attacker faces, by the hours of a clock.
NAMED_ENUM(AttackDir, int, _12 = 0, _1 = 1, _3 = 2, _5 = 3, _6 = 4, _7 = 5, _9 = 6, _10 = 7, _None = 8)
