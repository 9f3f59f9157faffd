#pragma once
#include "sandbox/art/sound/Wave.h"

// What is heard with the films: as long as their pictures, to the moment of each blow.
Stereo openingScore(float seconds);
Stereo downloadScore();  // goes round
