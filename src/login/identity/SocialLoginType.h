#pragma once
#include "engine/base/NamedEnum.h"

// How the player signs in; remembered on the device and told to the operator by name. Guest is the developers' entry.
NAMED_ENUM(SocialLoginType, int, None = 0, Google = 1, FaceBook = 2, Apple = 3, Guest = 4)

// Why the device is to be certified.
NAMED_ENUM(SecurityType, int, LoginBefore = 0, LoginAfter = 1, GameScene = 2)
