#pragma once
#include "engine/base/Math.h"

// What a job wears: the same person in the portraits of the login and on the map.
struct Clothes {
  Color robe, shade, inner, trim;
};
const Clothes& clothesOf(int job);         // 1 to 5; 0: a villager's
Clothes inDaylight(const Clothes& dusky);  // the portraits stand in the evening
