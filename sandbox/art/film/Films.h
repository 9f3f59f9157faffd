#pragma once
#include <functional>

#include "sandbox/art/film/Scenery.h"
#include "sandbox/art/sound/Wave.h"

struct Film {
  float seconds;
  std::function<void(InkSheet& picture, float at)> paint;  // by several threads at once
  Stereo sound;                                            // as long as its pictures
};
Film opening();
Film download();
