#pragma once
#include <string_view>

#include "sandbox/art/sound/Wave.h"

// How loud a sound's loudest moment is, in decibels below full: what is heard often stays in the background.
enum class Loudness { Step = -34, Touch = -28, Around = -31, Thing = -25, Fight = -22, Result = -21, Call = -20 };

struct Effect {
  std::string_view names;  // with spaces between
  Loudness loudness;
  Wave (*make)(Chance& chance);
  bool goesOn = false;  // begins again where it ends
};
extern const std::vector<Effect> sampleEffects;

Wave finished(const Effect& effect);
