#pragma once
#include "engine/Precompiled.h"

namespace GameMain {
extern State<bool> _IsReviewEvent;  // who reviews the game in the store is rewarded
}
