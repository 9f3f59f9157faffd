#pragma once
#include "engine/base/State.h"

namespace GameMain {
extern State<int> _CurrentEpisode;  // how far the chosen character's story has come; loading pictures follow it
}
