#pragma once
#include "engine/draw/InkSheet.h"

// The ten characters that a player can begin with, in ink and colour.
InkSheet drawHero(int job, bool woman, int width, int height);

// What they may become: Ho, Pae, Gang, Hwan, and on the last step Cheonshin or Gwishin.
constexpr int promotions = 6;
InkSheet drawPromoted(int way, bool woman, int width, int height);
