#pragma once
#include <string_view>

#include "sandbox/art/sound/Wave.h"

// How loud a sound's loudest moment is, in decibels below full: what is heard often stays in the background.
enum class Loudness { Step = -32, Touch = -25, Around = -30, Thing = -22, Fight = -20, Result = -18, Call = -17 };

struct Effect {
  std::string_view names;  // with spaces between
  Loudness loudness;
  Wave (*make)(Chance& chance);
  bool goesOn = false;  // begins again where it ends
};
extern const std::vector<Effect> sampleEffects;

Wave finished(const Effect& effect);
