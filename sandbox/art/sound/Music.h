#pragma once
#include <string_view>

#include "sandbox/art/sound/Wave.h"

struct Music {
  std::string_view names;  // with spaces between
  Stereo (*make)();
};
extern const std::vector<Music> sampleMusic;
