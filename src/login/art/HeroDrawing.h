#pragma once
#include "login/art/InkSheet.h"

// The ten characters that a player can begin with, in ink and colour.
InkSheet drawHero(int job, bool woman, int width, int height);
